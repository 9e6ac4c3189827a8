import { expect } from '@playwright/test';
import { test } from './projects';

test('the app asks to read the contacts, and not to write them', ({ projects }) => {
  expect(projects.manifest).toMatch(/"android.permission.READ_CONTACTS"\s*\/>/);
  expect(projects.manifest).toMatch(/"android.permission.WRITE_CONTACTS" tools:node="remove"/);
  expect(projects.plist).toContain('NSContactsUsageDescription');
});
