import { playFontScale } from './font-scale';
import { expect, priceRow, remember, test } from './world';

test('a price that the chamber publishes appears without a reload', async ({ page, chamber }) => {
  await page.goto('/');
  await expect(priceRow(page, 'ÇEYREK ALTIN')).toBeVisible();
  chamber.world.prices.fiyatYayinla({ CEYREK: { buy: 12_300, sell: 12_345 } });
  await expect(priceRow(page, 'ÇEYREK ALTIN')).toContainText('12.345 ₺');
  await expect(page.getByText('CANLI').first()).toBeVisible();
});

test('a stopped publication shows the short break in place of prices, and reopens by itself', async ({
  page,
  chamber,
}) => {
  await page.goto('/');
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
  chamber.world.prices.yayinDurdur({ neden: 'oynak' });
  await expect(page.getByText('Kısa Bir Ara')).toBeVisible();
  await expect(page.getByText(/^Piyasada çok sert hareket var/)).toBeVisible();
  await expect(page.getByText('Alarmlar beklemede')).toBeVisible();
  await expect(page.getByText('ARA', { exact: true })).toBeVisible();
  await expect(priceRow(page, 'ATA LİRA')).toHaveCount(0);
  chamber.world.prices.yayinAc();
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
});

test('closed for the day, with the sign and without it', async ({ page, chamber }) => {
  chamber.world.prices.yayinKapat();
  await page.goto('/');
  await expect(page.getByText('Kapalıyız', { exact: true }).first()).toBeVisible();
  await expect(page.getByText(/KAPANIŞ FİYATLARI$/).first()).toBeVisible();
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
  chamber.world.prices.yayinKapat({ tabela: false });
  await expect(page.getByText('Kapalıyız', { exact: true })).toHaveCount(0);
  await expect(page.getByText(/KAPANIŞ FİYATLARI$/)).toBeVisible();
});

test('a stale board says so in the header', async ({ page, chamber }) => {
  chamber.world.prices.eskiYap();
  await page.goto('/');
  await expect(page.getByText('SON FİYAT').first()).toBeVisible();
});

test('with the chamber down the last board stays, and the app recovers by itself', async ({
  page,
  chamber,
  context,
}) => {
  await page.clock.install();
  await page.goto('/');
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
  await context.setOffline(true);
  await page.clock.fastForward('11:00');
  await expect(page.getByText('Bağlantı yok — son bilinen fiyatlar')).toBeVisible();
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
  await context.setOffline(false);
  await page.clock.fastForward('05:30');
  await expect(page.getByText(/^Son güncelleme/)).toBeVisible();
  chamber.world.prices.fiyatYayinla({ ATA: { sell: 50_500 } });
  await page.clock.fastForward('02:30');
  await expect(priceRow(page, 'ATA LİRA')).toContainText('50.500 ₺');
});

test('a restart shows the last board before any answer', async ({ page, chamber }) => {
  await page.goto('/');
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('tavu_fiyat_cache')))
    .toContain('ATA LİRA');
  chamber.world.ariza('/api/', { tur: 'yarim' });
  await page.route(/Firestore|documents-client/, () => undefined);
  await page.reload();
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
});

test('the keyboard opens a product as a long press does, and a plain tap does not', async ({ page }) => {
  await page.goto('/');
  await priceRow(page, 'YARIM ALTIN').click();
  await priceRow(page, 'ATA LİRA').press('Enter');
  await expect(page).toHaveURL(/\/urun\/ATA$/);
});

test('the first start shows prices before the live documents are there', async ({ page }) => {
  await page.route(/Firestore|documents-client/, () => undefined);
  await page.goto('/');
  await expect(priceRow(page, 'ATA LİRA')).toBeVisible();
});

test('in the largest text of an iPhone and of the app no price loses a digit', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 812 });
  await remember(page, { tavu_buyuk_yazi: '1' });
  await playFontScale(page, 3.571);
  for (const path of ['/', '/gecmis', '/urun/BESLI']) {
    await page.goto(path);
    const price = page
      .getByText(/^2\d\d\.\d00 ₺$/)
      .filter({ visible: true })
      .first();
    // The first drawing gives way to a second.
    await expect(async () => {
      await price.scrollIntoViewIfNeeded({ timeout: 500 });
      await expect(price).toBeInViewport({ ratio: 1, timeout: 500 });
    }).toPass();
  }
});
