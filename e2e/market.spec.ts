import { expect, FAMILIAR, kuyumcuOturumu, test } from './world';

const PIYASA = 'Canlı piyasa, yalnız kuyumcular';

// The owner has allowed notifications: the app then asks the chamber for the shop's event key.
test.use({ storage: { ...FAMILIAR, 'telefon:izin': 'acik' } });

test('a jeweler follows the live market, through a limit and a lost connection', async ({
  page,
  chamber,
}) => {
  await page.clock.install();
  await kuyumcuOturumu(page, chamber);
  await page.goto('/');
  await page.getByRole('tab', { name: PIYASA }).click();
  await expect(page.getByLabel(/^Canlı piyasa, \d\d:\d\d:\d\d$/)).toBeVisible();
  chamber.world.market.kote('USDTRY', { satis: 47.125 });
  await page.clock.fastForward(5000);
  await expect(page.getByLabel(/^USD ABD Doları: .* satış 47,125 ₺/)).toBeVisible();
  chamber.world.ariza('/api/jeweler/piyasa', {
    tur: 'durum',
    durum: 429,
    basliklar: { 'retry-after': '40' },
  });
  await page.clock.fastForward(5000);
  await expect(page.getByText(/^Çok sık yenilendi; (40|3\d) sn sonra yeniden denenecek\.$/)).toBeVisible();
  chamber.world.ariza('/api/jeweler/piyasa', { tur: 'kopuk' });
  await page.clock.fastForward(40_000);
  await expect(page.getByText('Bağlantı kurulamadı; son alınan değerler gösteriliyor.')).toBeVisible();
  chamber.world.ariza('/api/jeweler/piyasa', null);
  await page.clock.fastForward(5000);
  await expect(page.getByText('Canlı', { exact: true })).toBeVisible();
});

test('a session that the chamber ends while the market is open lands on gold', async ({ page, chamber }) => {
  chamber.world.ariza('/api/jeweler/olay-anahtari', { tur: 'durum', durum: 503 });
  await page.clock.install();
  const jeton = await kuyumcuOturumu(page, chamber);
  await page.goto('/');
  await page.getByRole('tab', { name: PIYASA }).click();
  await expect(page.getByText('HAS ALTIN')).toBeVisible();
  chamber.world.accounts.jetonIptal(jeton);
  chamber.world.ariza('/api/jeweler/olay-anahtari', null);
  await page.clock.fastForward(5000);
  await expect(page.getByText('Güvenlik için çıkış yapıldı. Lütfen tekrar giriş yap.')).toBeVisible();
  await expect(page.getByRole('tab', { name: PIYASA })).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Altın', exact: true })).toHaveAttribute(
    'aria-selected',
    'true',
  );
});
