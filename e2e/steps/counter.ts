// A jeweler's hands on the counter calculator.
import type { Locator, Page } from '@playwright/test';

type Scope = Page | Locator;

export const button = (scope: Scope, name: string | RegExp) =>
  scope.getByRole('button', { name, exact: true });

export const press = (scope: Scope, name: string | RegExp) => button(scope, name).last().click();

const SPOKEN: Record<string, string> = { ',': 'Virgül', '⌫': 'Sil' };

export async function type(scope: Scope, keys: string) {
  for (const key of keys) await press(scope, SPOKEN[key] ?? key);
}

export const side = (scope: Scope, name: string) => scope.getByRole('radio', { name }).click();

export async function addLine(page: Page, product: string, keys: string) {
  await press(page, product);
  await type(page, keys);
  await press(page, /^Ekle · /);
}

export const treatSwitch = (page: Page) => page.getByRole('switch', { name: 'İkramlı fiyat' });
