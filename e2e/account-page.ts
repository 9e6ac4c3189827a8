import type { Page } from '@playwright/test';
import { expect } from './world';

/** From an open panel, a jeweler's or the admin's, to the page that holds its account cards. */
export async function toAccountPage(page: Page): Promise<void> {
  const tab = page.getByRole('tab', { name: /^(Hesap|Ayarlar)$/ }).last();
  const logout = page.getByRole('button', { name: 'Çıkış Yap' });
  await expect(tab.or(logout).first()).toBeVisible();
  if (await tab.isVisible()) await tab.click();
  await expect(logout).toBeVisible();
}
