import type { Page } from '@playwright/test';
import { expect } from '../world';

/** The currency card's controls, in either panel. */
export function currencyCard(page: Page) {
  const alert = page.getByRole('alertdialog');
  return {
    alert,
    row: (name: string) => page.getByTestId(`kur-${name}TRY`),
    box: (name: string) => page.getByLabel(`${name}, Türk lirası`).last(),
    press: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click(),
    choose: (name: string) => page.getByRole('radio', { name }).first().click(),
    async answer(text: string, button = 'Tamam') {
      await expect(alert).toContainText(text);
      await alert.getByRole('button', { name: button, exact: true }).click();
    },
  };
}
