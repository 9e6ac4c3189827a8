import type { Page } from '@playwright/test';
import { expect } from '../world';

/** From an open panel, a jeweler's or the admin's, to the page that holds its account cards. */
export async function toAccountPage(page: Page): Promise<void> {
  await page
    .getByRole('tab', { name: /^(Hesap|Ayarlar)$/ })
    .last()
    .click();
  await expect(page.getByRole('button', { name: 'Çıkış Yap', exact: true })).toBeVisible();
}
