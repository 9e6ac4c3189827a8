import type { Locator, Page } from '@playwright/test';

export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });

/** Answers the alert that holds this text. */
export const choose = (page: Page, text: string | RegExp, answer = 'Tamam') =>
  button(page.getByRole('alertdialog').filter({ hasText: text }), answer).click();

export async function logIn(page: Page, username: string, password: string) {
  await page.getByPlaceholder('Kullanıcı adı').fill(username);
  await page.getByPlaceholder('Şifre').fill(password);
  await button(page, 'Giriş Yap').click();
}

export const readContract = (page: Page) =>
  page.getByTestId('sozlesme-metni').evaluate((text) => {
    text.scrollTop = text.scrollHeight;
  });
