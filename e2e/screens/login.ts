import type { Screen } from '../screen-list';
import { kuyumcuOturumlari } from '../world';

export const screens: Screen[] = [
  { name: 'giris', path: '/giris', shows: 'Şifremi unuttum' },
  {
    name: 'hesaplar',
    path: '/giris',
    shows: 'Bu telefondaki hesaplar',
    before: ({ chamber, page }) => kuyumcuOturumlari(page, chamber, 'isiklar', 'cinaralti'),
  },
];
