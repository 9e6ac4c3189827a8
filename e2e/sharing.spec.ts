import type { Page } from '@playwright/test';
import { expect, kuyumcuOturumu, priceRow, sharedPicture, test } from './world';

const dugme = (page: Page, ad = 'Fiyat listesini paylaş') =>
  page.getByRole('button', { name: ad, exact: true });

test('a jeweler chooses a card, shares it, and finds it chosen after a restart', async ({
  page,
  chamber,
}) => {
  await kuyumcuOturumu(page, chamber);
  await page.goto('/');
  await dugme(page).click();
  await page.getByRole('radio', { name: 'Katalog' }).click();
  await expect(page.getByLabel('Paylaşılacak kartın önizlemesi, Katalog şablonu')).toBeVisible();

  const { width, height } = await sharedPicture(page, () => dugme(page, 'Paylaş').click());
  expect(width).toBe(3 * 420);
  expect(height).toBeGreaterThan(3 * 500);
  await expect(page.getByText('Fiyatları paylaş', { exact: true })).toHaveCount(0);

  await page.reload();
  await dugme(page).click();
  await expect(page.getByRole('radio', { name: 'Katalog' })).toBeChecked();
  await expect(page.getByRole('radio', { name: 'Katalog' })).toBeInViewport({ ratio: 1 });
});

test('prices that are stopped while they are being shared go nowhere', async ({ page, chamber }) => {
  let paylasilan = 0;
  page.on('download', () => paylasilan++);
  await kuyumcuOturumu(page, chamber);
  await page.goto('/');
  await dugme(page).click();
  await dugme(page, 'Paylaş').click();
  chamber.world.prices.yayinDurdur();
  await expect(page.getByText('Kısa Bir Ara')).toBeVisible();
  await page.waitForTimeout(1200);
  expect(paylasilan).toBe(0);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(dugme(page)).toHaveCount(0);
});

test('a customer shares the gold board and the currency rates without further questions', async ({
  page,
}) => {
  await page.goto('/');
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
  for (const ad of ['Fiyat listesini paylaş', 'Döviz fiyatlarını paylaş']) {
    const { width } = await sharedPicture(page, () => dugme(page, ad).click());
    expect(width).toBe(3 * 420);
    await page.getByRole('tab', { name: 'Döviz' }).click();
  }
});
