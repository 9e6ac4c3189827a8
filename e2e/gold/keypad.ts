// The gold tool's keypad sheet, as the browser's tests work it.
import type { Page } from '@playwright/test';
import { press, type } from '../steps/counter';

export const keypad = (page: Page) => page.getByRole('dialog', { name: /tuş takımıyla düzenle$/ });

/** From the product's card, or a bound coin's row. */
export const openKeypad = (page: Page, product: string) =>
  press(page, new RegExp(`^${product} alışı .*tuş takımıyla düzenle$`));

/** Types the buy price that stands there, moved by so many lira. Gives what it typed. */
export async function typeBuyMovedBy(page: Page, lira: number): Promise<number> {
  const sheet = keypad(page);
  const shown = await sheet.getByRole('button', { name: /^Alış \d/ }).getAttribute('aria-label');
  const price = Number(shown?.replace(/\D/g, '')) + lira;
  await type(sheet, String(price));
  return price;
}
