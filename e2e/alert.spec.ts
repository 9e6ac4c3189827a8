import { expect, type Page, test } from '@playwright/test';
import { buildSync } from 'esbuild';

// The browser's alert on a page of its own: no screen has to ask anything for this.

const script = buildSync({
  stdin: { contents: "export * from './src/platform/alert.web'", resolveDir: process.cwd(), loader: 'ts' },
  bundle: true,
  write: false,
  format: 'iife',
  globalName: 'uyari',
  define: { 'process.env.NODE_ENV': '"production"', 'process.env.EXPO_OS': '"web"' },
  alias: { 'react-native': 'react-native-web' },
}).outputFiles[0]!.text;

type Alerts = typeof import('../src/platform/alert');
declare const uyari: Alerts;
declare const olanlar: string[];

test.beforeEach(async ({ page }) => {
  await page.setContent('<html lang="tr"><button id="ac">Aç</button><input></html>');
  await page.addScriptTag({ content: `${script};var olanlar = [];` });
  await page.focus('#ac');
});
const olan = (page: Page) => page.evaluate(() => olanlar);

test('asks with the focus inside, gives it back, and shows the next question afterwards', async ({
  page,
}) => {
  await page.evaluate(() => {
    uyari.showAlert('Silinsin mi?', 'Geri alınamaz.', [
      { text: 'Vazgeç', style: 'cancel', onPress: () => olanlar.push('vazgeç') },
      { text: 'Paylaş', onPress: () => olanlar.push('paylaş') },
      { text: 'Yazdır' },
      { text: 'Sil', style: 'destructive', onPress: () => Promise.reject(new Error('x')) },
    ]);
    uyari.showAlert('Olmadı');
  });
  const soru = page.getByRole('alertdialog', { name: 'Silinsin mi?' });
  await expect(soru).toHaveAccessibleDescription('Geri alınamaz.');
  await expect(soru.getByRole('button')).toHaveText(['Vazgeç', 'Paylaş', 'Yazdır', 'Sil']);
  await expect(soru.getByRole('button', { name: 'Vazgeç' })).toBeFocused();
  await page.evaluate(() => document.querySelector('input')?.focus());
  await expect(soru.getByRole('button', { name: 'Vazgeç' })).toBeFocused();

  const hatalar: Error[] = [];
  page.on('pageerror', (hata) => hatalar.push(hata));
  await soru.getByRole('button', { name: 'Sil' }).click();
  const siradaki = page.getByRole('alertdialog', { name: 'Olmadı' });
  await expect(page.getByRole('alertdialog')).toHaveCount(1);
  await siradaki.getByRole('button', { name: 'Tamam' }).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page.locator('#ac')).toBeFocused();
  expect(hatalar).toEqual([]);
});

test('leaves without a choice only where it may', async ({ page }) => {
  const sor = (cancelable: boolean) =>
    page.evaluate((cancelable) => {
      document.onkeyup = () => olanlar.push('arkaya geçti');
      uyari.showAlert('Emin misin?', '', [{ text: 'Evet' }], {
        cancelable,
        onDismiss: () => olanlar.push('çekildi'),
      });
    }, cancelable);
  await sor(false);
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await page.getByRole('button', { name: 'Evet' }).click();
  expect(await olan(page)).toEqual([]);

  await sor(true);
  await page.keyboard.press('Escape');
  await sor(true);
  await page.mouse.click(5, 5);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(await olan(page)).toEqual(['çekildi', 'çekildi']);
});
