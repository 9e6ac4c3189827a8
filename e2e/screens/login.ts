import type { Screen } from '../screen-list';
import { kuyumcuOturumlari, kuyumcuOturumu, yoneticiOturumu } from '../world';

export const screens: Screen[] = [
  { name: 'giris', path: '/giris', shows: 'Şifremi unuttum' },
  {
    name: 'hesaplar',
    path: '/giris',
    shows: 'Bu telefondaki hesaplar',
    before: ({ chamber, page }) => kuyumcuOturumlari(page, chamber, 'isiklar', 'cinaralti'),
  },
  {
    name: 'hesaplar-yonetici',
    path: '/giris',
    shows: 'Süper Admin Paneli',
    before: async ({ page, chamber }) => {
      await kuyumcuOturumu(page, chamber);
      await yoneticiOturumu(page, chamber);
    },
  },
];
