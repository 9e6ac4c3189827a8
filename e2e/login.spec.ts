import type { Page } from '@playwright/test';
import { button, knockOnSeal, logIn } from './steps/access';
import { toAccountPage } from './steps/account';
import { expect, kuyumcuOturumu, priceRow, test, yoneticiOturumu } from './world';

const tamam = (page: Page) => page.getByRole('button', { name: 'Tamam' }).click();

test('two accounts log in behind the seal, change places without a password, and leave one by one', async ({
  page,
  chamber,
}) => {
  const sifre = chamber.world.accounts.passwords.kuyumcu;
  await page.goto('/');
  await knockOnSeal(page);

  await logIn(page, 'isiklar', 'yanlis');
  await expect(page.getByText('Giriş başarısız', { exact: true })).toBeVisible();
  await tamam(page);
  await logIn(page, 'isiklar', sifre);
  await expect(page.getByText('Işıklar Kuyumculuk hesabıyla giriş yapıldı.')).toBeVisible();
  await tamam(page);

  await toAccountPage(page);
  await page.getByRole('button', { name: /Başka bir hesap ekle/ }).click();
  await logIn(page, 'cinaralti', sifre);
  await expect(page.getByText(/hesabı bu telefona eklendi/)).toBeVisible();
  await tamam(page);
  await toAccountPage(page);
  await expect(page.getByText('Şu an açık · Kuyumcu hesabı · cinaralti')).toBeVisible();

  await page.getByRole('button', { name: 'Işıklar Kuyumculuk hesabına geç' }).click();
  await toAccountPage(page);
  await expect(page.getByText('Şu an açık · Kuyumcu hesabı · isiklar')).toBeVisible();
  await page.reload();
  await toAccountPage(page);
  await expect(page.getByText('Şu an açık · Kuyumcu hesabı · isiklar')).toBeVisible();

  await button(page, 'Çıkış Yap').click();
  await page.getByRole('button', { name: 'Sadece bu hesaptan çık' }).click();
  await toAccountPage(page);
  await expect(page.getByRole('button', { name: /Başka bir hesap ekle/ })).toBeVisible();
  await button(page, 'Çıkış Yap').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Çıkış Yap' }).click();
  await expect(page.getByPlaceholder('Kullanıcı adı')).toBeVisible();
});

test('an admin and a jeweler share one phone, and another phone knows of neither', async ({
  page,
  chamber,
  newPhone,
}) => {
  await kuyumcuOturumu(page, chamber);
  await yoneticiOturumu(page, chamber);
  await page.goto('/giris');
  await toAccountPage(page);
  await expect(page.getByRole('button', { name: 'Işıklar Kuyumculuk hesabına geç' })).toBeVisible();

  const other = await newPhone();
  expect(other.viewportSize()).toEqual(page.viewportSize());
  await other.goto('/giris');
  await expect(other.getByPlaceholder('Kullanıcı adı')).toBeVisible();
  chamber.world.prices.fiyatYayinla({ ATA: { sell: 50_500 } });
  await other.goto('/');
  await expect(priceRow(other, 'ATA LİRA')).toContainText('50.500 ₺');
});
