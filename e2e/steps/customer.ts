import { expect, type Page } from '@playwright/test';
import { button } from './access';

/** On a product's page. */
export async function setAlarm(page: Page, price: string) {
  await page.getByLabel('Alarm fiyatı, satış tarafı, lira').fill(price);
  await button(page, 'Alarm kur').click();
  await expect(page.getByText('Alarm kuruldu ✓')).toBeVisible();
}

/** On the savings tab. */
export async function addHolding(page: Page, product: string, amount: string, tab = 'Altın') {
  await button(page, 'Ekle, Altın, döviz, gümüş').click();
  await page.getByRole('dialog').getByRole('tab', { name: tab }).click();
  await button(page, product).click();
  await page.getByLabel(/^Miktar, /).fill(amount);
  await button(page, 'Ekle').click();
  await expect(page.getByRole('dialog')).toBeHidden();
}
