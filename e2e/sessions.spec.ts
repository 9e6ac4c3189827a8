import type { Page } from '@playwright/test';
import { expect, kuyumcuOturumlari, test } from './world';

const ANAHTAR_UCU = '/api/jeweler/olay-anahtari';

/** The jeweler sessions in the phone's secure storage. */
const sakliJetonlar = (page: Page) =>
  page.evaluate(() =>
    Object.entries(localStorage)
      .filter(([anahtar]) => anahtar.startsWith('guvenli:tavu_jt'))
      .map(([anahtar, deger]) => [anahtar.replace('guvenli:', ''), deger])
      .sort(),
  );

const canliPiyasa = async (page: Page) => {
  await page.getByRole('tab', { name: 'Canlı piyasa, yalnız kuyumcular' }).click();
  await expect(page.getByText('HAS ALTIN')).toBeVisible();
};

test('of two accounts only the one that the chamber revokes leaves, with one word about it', async ({
  page,
  chamber,
}) => {
  const { world } = chamber;
  // Without its event key, the phone asks for it at the next start again.
  world.ariza(ANAHTAR_UCU, { tur: 'durum', durum: 503 });
  const [kalan, dusen] = await kuyumcuOturumlari(page, chamber, 'isiklar', 'cinaralti');
  const sorular: (string | undefined)[] = [];
  page.on('request', (istek) => {
    if (istek.url().endsWith(ANAHTAR_UCU)) sorular.push(istek.headers().authorization?.slice(7));
  });
  await page.goto('/');
  await canliPiyasa(page);
  await expect.poll(() => sorular).toContain(dusen);
  expect(sorular).not.toContain(kalan);

  world.accounts.jetonIptal(dusen!);
  world.ariza(ANAHTAR_UCU, null);
  await page.reload();
  const uyari = page.getByRole('alertdialog', { name: 'Oturum süresi doldu' });
  await expect(uyari).toContainText(
    'Güvenlik için süresi dolan hesaptan (Çınaraltı Altın) çıkış yapıldı; diğer hesabınla devam ediyorsun.',
  );
  await uyari.getByRole('button', { name: 'Tamam' }).click();
  await expect(uyari).toHaveCount(0);
  // The other account is in use now: the chamber answers its token, on the screen and behind it.
  await canliPiyasa(page);
  await expect.poll(() => sorular.at(-1)).toBe(kalan);
  const yalnizKalan = [
    ['tavu_jt', kalan],
    ['tavu_jt_1', kalan],
  ];
  await expect.poll(() => sakliJetonlar(page)).toEqual(yalnizKalan);

  await page.reload();
  await canliPiyasa(page);
  await expect(page.getByRole('button', { name: 'Panelim' })).toBeVisible();
  expect(await sakliJetonlar(page)).toEqual(yalnizKalan);
  await expect(uyari).toHaveCount(0);
});
