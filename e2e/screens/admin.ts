import { DEMO_WARNINGS } from '../../chamber/gold/source';
import type { Screen } from '../screen-list';
import { toAdminTab } from '../steps/admin';
import { expect, yoneticiOturumu } from '../world';

const entry = (name: string, more: Partial<Screen> = {}): Screen => ({
  name: `yonetim-${name}`,
  path: '/giris',
  shows: 'Fiyat: Oda kaynağı',
  ...more,
  before: async (scene) => {
    await yoneticiOturumu(scene.page, scene.chamber);
    await more.before?.(scene);
  },
});

/** A tab once `ready` shows in it, scrolled to the card of that title. */
const card = (name: string, tab: string, title: string, ready: string) =>
  entry(name, {
    after: async ({ page }) => {
      await toAdminTab(page, tab);
      await expect(page.getByText(ready).first()).toBeVisible();
      await page
        .getByRole('heading', { name: title, exact: true })
        .evaluate((heading) => heading.parentElement?.scrollIntoView());
    },
  });

const v2 = { cihaz: { toplam: 190_000, aktif30g: 128_450, aktif24s: 41_280 }, bildirim: {} };

export const screens: Screen[] = [
  entry('ozet'),
  entry('ozet-uyarilar', {
    storage: {
      tavu_istatistik_son: JSON.stringify({ gecmis: [{ guncellendi: Date.now() - 2 * 86_400_000, v2 }] }),
    },
    before: ({ chamber: { world } }) => {
      world.rates.eskiYap();
      world.rates.lastChange = { ad: 'Işıklar Kuyumculuk', tur: 'kuyumcu', at: new Date().toISOString() };
      world.source.warnings = DEMO_WARNINGS;
    },
  }),
  entry('ozet-hata', {
    shows: 'Sunucuya ulaşılamadı',
    before: ({ chamber }) => chamber.world.ariza('/api/admin/', { tur: 'kopuk' }),
  }),
  entry('ozet-eksik', {
    shows: 'Gelen kutusu alınamadı',
    before: ({ chamber }) => chamber.world.ariza('/api/admin/inquiries', { tur: 'html' }),
  }),
  card('rapor', 'Özet', '📊 Haftalık Kuyumcu Raporu', 'Rapor gönder'),
  entry('uyeler', { after: ({ page }) => toAdminTab(page, 'Üyeler', 'Gelen') }),
  entry('icerik', { after: ({ page }) => toAdminTab(page, 'İçerik') }),
  entry('fiyat', { after: ({ page }) => toAdminTab(page, 'Fiyat', 'Uyarı şeridi') }),
  card('ayarlar', 'Ayarlar', 'Ayarlar', 'Tümünü göster'),
  card('surum-kapisi', 'Ayarlar', '🚧 Sürüm Kapısı', 'Kapıyı Uygula'),
  card('gunluk', 'Ayarlar', 'Son Yönetici İşlemleri', 'Tümünü göster'),
];
