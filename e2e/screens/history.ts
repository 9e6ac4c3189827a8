import type { Page } from '@playwright/test';
import { logoluKuyumcu } from '../logo';
import type { Screen } from '../screen-list';
import { kuyumcuOturumu } from '../world';

const RANGE = '/api/prices/history/range';
const FAILS = { tur: 'durum', durum: 500 } as const;
const PAST = { path: '/gecmis', shows: 'Renkli etiket' };
const PRODUCT = { path: '/urun/CEYREK', shows: 'günün kapanış fiyatları' };

const share = ({ page }: { page: Page }) => page.getByRole('button', { name: / paylaş$/ }).click();

export const screens: Screen[] = [
  { name: 'gecmis-kapanis', ...PAST },
  {
    name: 'gecmis-tarih-sec',
    ...PAST,
    after: async ({ page }) => {
      await page.getByRole('button', { name: 'Daha eski bir tarih seç' }).click();
      await page.getByRole('dialog').getByRole('button', { name: /^\d/ }).nth(2).click();
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await page.getByRole('button', { name: /başka tarih seç$/ }).click();
      await page.getByText('✓').waitFor();
    },
  },
  {
    name: 'gecmis-saatler',
    path: '/gecmis',
    shows: 'Bu gün fiyat',
    before: ({ page, chamber }) => kuyumcuOturumu(page, chamber),
    after: async ({ page }) => {
      await page.getByRole('tab').nth(2).click();
      await page.getByRole('button', { name: 'Saat 18:30, kapanış' }).waitFor();
    },
  },
  {
    name: 'gecmis-saatler-bos',
    path: '/gecmis',
    shows: 'Bu gün için kayıtlı fiyat yok.',
    before: async ({ page, chamber }) => {
      chamber.world.history.empty = true;
      await kuyumcuOturumu(page, chamber);
    },
  },
  {
    name: 'gecmis-bos',
    path: '/gecmis',
    shows: 'Henüz geçmiş kayıt yok.',
    before: ({ chamber }) => {
      chamber.world.history.empty = true;
    },
  },
  {
    name: 'gecmis-hata',
    path: '/gecmis',
    shows: 'Geçmiş fiyatlar alınamadı',
    before: ({ chamber }) => chamber.world.ariza(RANGE, { tur: 'html' }),
  },
  { name: 'gecmis-resim', ...PAST, shares: share },
  {
    name: 'gecmis-resim-kuyumcu',
    path: '/gecmis',
    shows: 'Bu gün fiyat',
    before: ({ page, chamber }) => logoluKuyumcu(page, chamber),
    shares: share,
  },

  { name: 'gecmis-urun', ...PRODUCT },
  {
    name: 'gecmis-urun-kapali',
    ...PRODUCT,
    path: '/urun/24_AYAR',
    before: ({ chamber }) => chamber.world.prices.yayinKapat(),
    after: async ({ page }) => {
      await page.getByRole('tab', { name: '1 Yıl' }).click();
      await page.getByText(/günün haftalık kapanış/).waitFor();
    },
  },
  {
    name: 'gecmis-urun-hata',
    path: PRODUCT.path,
    shows: 'Fiyat geçmişi alınamadı',
    before: ({ chamber }) => chamber.world.ariza(RANGE, FAILS),
  },
  { name: 'gecmis-urun-yok', path: '/urun/RESAT', shows: 'Bu ürün şu an fiyat tahtasında yok' },
  { name: 'gecmis-urun-resim', ...PRODUCT, shares: share },
  {
    name: 'gecmis-urun-resim-kuyumcu',
    ...PRODUCT,
    before: async ({ page, chamber }) => {
      chamber.world.prices.yayinKapat();
      await logoluKuyumcu(page, chamber);
    },
    shares: share,
  },

  { name: 'gecmis-doviz', path: '/doviz/EURTRY', shows: '+ güncel fiyat' },
  {
    name: 'gecmis-doviz-kapali',
    path: '/doviz/AUDTRY',
    shows: 'başladı',
    before: ({ chamber }) => {
      chamber.world.prices.yayinKapat();
      chamber.world.rates.elleGir({ AUDTRY: 4 });
    },
  },
  { name: 'gecmis-doviz-bos', path: '/doviz/ONS', shows: 'henüz birikmedi' },
  {
    name: 'gecmis-doviz-hata',
    path: '/doviz/GUMUSTRY',
    shows: 'Fiyat geçmişi şu an alınamadı.',
    before: ({ chamber }) => chamber.world.ariza('/api/doviz/history', FAILS),
  },
  { name: 'gecmis-doviz-yok', path: '/doviz/XYZ', shows: 'Bu kur listede yok' },
];
