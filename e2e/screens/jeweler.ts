import type { Page } from '@playwright/test';
import type { Screen } from '../screen-list';
import { expect, kuyumcuOturumu } from '../world';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();
const toTop = (page: Page, text: string) =>
  page
    .getByText(text, { exact: true })
    .first()
    .evaluate((element) => element.scrollIntoView());

/** A tab of a login's panel, once `ready` shows in it. */
const tab = (
  name: string,
  username: string,
  label: string,
  ready: string,
  more: Partial<Screen> = {},
): Screen => ({
  name: `panel-${name}`,
  path: '/giris',
  shows: 'Hesap',
  ...more,
  before: async (context) => {
    await kuyumcuOturumu(context.page, context.chamber, username);
    await more.before?.(context);
  },
  after: async (context) => {
    await context.page.getByRole('tab', { name: label, exact: true }).click();
    await expect(context.page.getByText(ready).first()).toBeVisible();
    await more.after?.(context);
  },
});

const standardShowcase =
  (vitrin: number): Screen['before'] =>
  ({ chamber: { world } }) => {
    const { members } = world;
    members.packageLimits = {
      ...members.packageLimits,
      standart: { ...members.packageLimits.standart, vitrin },
    };
    members.jewelers.get(5)!.products = members.jewelers.get(1)!.products;
  };

const editing = (name: string, from: string) =>
  tab(name, 'isiklar', 'Vitrin', 'Burma Bilezik', {
    after: async ({ page }) => {
      await press(page, 'Düzenle');
      await toTop(page, from);
    },
  });

const sharing = (name: string, more: Partial<Screen> = {}) =>
  tab(name, 'isiklar', 'Vitrin', 'Burma Bilezik', {
    before: ({ chamber: { world } }) => {
      world.members.jewelers.get(1)!.name = world.members.jewelers.get(24)!.name;
    },
    after: async ({ page }) => {
      await press(page, 'Burma Bilezik ürününü paylaş');
      await expect(page.getByText('📤 Paylaş')).toBeVisible();
    },
    ...more,
  });

export const screens: Screen[] = [
  tab('ana', 'oztasli', 'Panel', 'eksik var:', { after: ({ page }) => toTop(page, 'Kartvizit') }),
  tab('vitrin', 'isiklar', 'Vitrin', 'Burma Bilezik'),
  tab('vitrin-bos', 'oztasli', 'Vitrin', 'Vitrinin henüz boş'),
  tab('vitrin-dolu', 'oztasli', 'Vitrin', 'Vitrin sınırına ulaştın', { before: standardShowcase(3) }),
  tab('vitrin-urunler', 'oztasli', 'Vitrin', 'Öne al', {
    before: standardShowcase(3),
    after: ({ page }) => toTop(page, 'Zümrüt Damla Kolye'),
  }),
  tab('vitrin-yok', 'oztasli', 'Vitrin', '★ Premium Üyelik', { before: standardShowcase(0) }),
  editing('urun', 'Ürünü Düzenle'),
  editing('urun-alt', 'Değişiklikleri Kaydet'),
  sharing('urun-paylas'),
  sharing('urun-karti', { shares: ({ page }) => press(page, '📤 Paylaş') }),
  tab('isletme', 'isiklar', 'İşletmem', 'Bilgileri Kaydet'),
  tab('isletme-saatler', 'isiklar', 'İşletmem', 'Bilgileri Kaydet', {
    after: ({ page }) => toTop(page, 'ÇALIŞMA SAATLERİ'),
  }),
  tab('isletme-kapanis', 'isiklar', 'İşletmem', 'Bilgileri Kaydet', {
    after: async ({ page }) => {
      await press(page, 'Tarih seç');
      await page.getByRole('checkbox', { name: '1 hafta' }).click();
      await toTop(page, 'GEÇİCİ KAPANIŞ');
    },
  }),
  tab('yonetim', 'fiyatmasasi', 'Altın', 'Fiyat kurallarını'),
  tab('destek', 'isiklarayse', 'Hesap', 'Teknik ve Uygulama Desteği', {
    after: ({ page }) => toTop(page, 'Teknik ve Uygulama Desteği'),
  }),
  {
    name: 'panel-harita',
    path: '/konum.html?ret=tavumobil://konum&lat=40.503&lng=30.25',
    shows: 'Konumunu işaretle',
  },
];
