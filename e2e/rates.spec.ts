import { expect, test } from './world';

test('the currency page opens from its link, follows the chamber and keeps its rates without it', async ({
  page,
  chamber,
}) => {
  const { rates } = chamber.world;
  const kur = (ad: string) => page.getByRole('button', { name: new RegExp(`^${ad}, `) });
  const yenile = () => page.clock.fastForward('01:00');
  rates.elleGir({ CADTRY: 11 });
  await page.clock.install();
  await page.goto('/?sekme=doviz');
  await expect(kur('USD')).toContainText(/bugün [▲▼•] %\d,\d\d/);
  await expect(kur('CAD')).toHaveCount(0);
  await expect(page.getByText(/^Son güncelleme \d\d:\d\d\. Piyasa verisidir/)).toBeVisible();

  rates.elleGir({ CHFTRY: 2, AUDTRY: 4, CADTRY: 11 });
  const sordu = page.waitForRequest(/\/api\/doviz\/dunku\?g=[\d-]+&t=\d+$/);
  await yenile();
  await sordu;
  await expect(kur('CHF')).toContainText(/güncelleme \d/);
  await expect(kur('AUD')).toContainText(/son fiyat \d/);
  await expect(page.getByText(/Banka ve döviz bürosu fiyatları farklı olabilir\.$/)).toBeVisible();

  chamber.world.ariza('/api/doviz', { tur: 'kopuk' });
  await yenile();
  await expect(page.getByText(/^Bağlantı kurulamadı; son alınan fiyatlar gösteriliyor\./)).toBeVisible();
  await page.reload();
  await page.getByRole('tab', { name: 'Döviz' }).click();
  await expect(kur('USD')).toBeVisible();
});
