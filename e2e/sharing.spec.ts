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

/** Holds the app in its next wait of that length. `reached` says that it waits; `release` lets it go on. */
async function holdWait(page: Page, ms: number) {
  const hold = await page.evaluateHandle((length) => {
    const real = window.setTimeout;
    const goOn = new Promise<() => void>((reached) => {
      window.setTimeout = ((work: () => void, delay?: number, ...rest: unknown[]) => {
        if (delay !== length) return real(work, delay, ...rest);
        window.setTimeout = real;
        reached(work);
        return 0;
      }) as typeof real;
    });
    return { goOn };
  }, ms);
  return {
    reached: () => hold.evaluate(async ({ goOn }) => void (await goOn)),
    release: () => hold.evaluate(async ({ goOn }) => (await goOn)()),
  };
}

test('prices that are stopped while they are being shared go nowhere', async ({ page, chamber }) => {
  let downloads = 0;
  page.on('download', () => downloads++);
  await kuyumcuOturumu(page, chamber);
  await page.goto('/');
  await dugme(page).click();
  const sheetClosing = await holdWait(page, 700);
  await dugme(page, 'Paylaş').click();
  await sheetClosing.reached();
  chamber.world.prices.yayinDurdur();
  await expect(page.getByText('Kısa Bir Ara')).toBeVisible();
  await expect(dugme(page)).toHaveCount(0);
  await sheetClosing.release();

  // The sheet opens again only once that share has ended, and the next picture is the first to go out.
  chamber.world.prices.yayinAc();
  await expect(dugme(page, 'Paylaş')).toHaveCount(0);
  await dugme(page).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await sharedPicture(page, () => dugme(page, 'Paylaş').click());
  expect(downloads).toBe(1);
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

test('the share button rests beside the prices of both lists, never on them', async ({ page }) => {
  await page.goto('/');
  for (const [ad, satir] of [
    ['Fiyat listesini paylaş', 'BEŞLİ'],
    ['Döviz fiyatlarını paylaş', 'USD, ABD Doları'],
  ] as const) {
    await expect(dugme(page, ad)).toBeVisible();
    await expect(async () => {
      // Scrolling folds the button at once.
      await page.getByText(/^Fiyatlar bilgilendirme/).scrollIntoViewIfNeeded();
      const alis = (await priceRow(page, satir).getByText(/^\d/).first().boundingBox())!;
      const { x, width } = (await dugme(page, ad).boundingBox())!;
      expect(x + width).toBeLessThan(alis.x);
    }).toPass();
    await page.getByRole('tab', { name: 'Döviz' }).click();
  }
});
