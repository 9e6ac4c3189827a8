import type { Locator, Page } from '@playwright/test';
import { button } from './access';

export const toggle = (within: Page | Locator, name: string) =>
  within.getByRole('switch', { name, exact: true });

/** Finds a member by the search box and opens its card. */
export async function openMember(page: Page, name: string): Promise<Locator> {
  await page.getByPlaceholder('Kuyumcu ara…').fill(name);
  const card = page.getByTestId(/^uye-/).filter({ hasText: name }).last();
  await button(card, /Düzenle ▼/).click();
  return card;
}
