import { expect, priceRow, test } from './world';

test('a version below the minimum is blocked over every screen, until the chamber lets it in again', async ({
  page,
  chamber,
}) => {
  await page.goto('/urun/CEYREK');
  await expect(page.getByText('FİYAT ALARMI')).toBeVisible();
  // Far longer than the screen: what leads to the store must stay on it.
  chamber.world.versions.surumAyari({
    minVersion: '2.0.1',
    guncellemeNotu: 'Fiyatların doğru görünmesi için gerekiyor. '.repeat(60),
  });
  const engel = page.getByRole('alertdialog');
  await expect(engel.getByText('Güncelleme gerekli')).toBeInViewport({ ratio: 1 });
  await expect(engel.getByRole('button', { name: 'Mağazadan Güncelle' })).toBeInViewport({ ratio: 1 });
  await expect(page).toHaveURL('/');

  await page.evaluate(() =>
    window.dispatchEvent(new CustomEvent('bildirime-dokun', { detail: { data: { yol: '/magaza/1' } } })),
  );
  await page.waitForTimeout(500);
  await expect(page).toHaveURL('/');
  await expect(engel).toBeVisible();
  chamber.world.versions.surumAyari({ minVersion: '2.0.0' });
  await expect(engel).toHaveCount(0);
  await priceRow(page, 'ÇEYREK ALTIN').click({ trial: true });
});

test('a newer version is offered once in a run', async ({ page, chamber }) => {
  chamber.world.versions.surumAyari({ latestVersion: '2.1' });
  await page.goto('/');
  const teklif = page.getByRole('dialog').filter({ hasText: 'Yeni sürüm var' });
  await teklif.getByRole('button', { name: 'Sonra' }).click();
  await expect(teklif).toHaveCount(0);
  chamber.world.versions.surumAyari({ latestVersion: '2.2', guncellemeNotu: 'Daha da yeni.' });
  // Documents arrive in the order of their changes: with the price, the version is there too.
  chamber.world.prices.fiyatYayinla({ ATA: { sell: 50_500 } });
  await expect(priceRow(page, 'ATA LİRA')).toContainText('50.500 ₺');
  await expect(teklif).toHaveCount(0);
  await page.reload();
  await expect(teklif.getByText('Daha da yeni.')).toBeVisible();
});
