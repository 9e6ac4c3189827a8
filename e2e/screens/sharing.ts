import type { Screen } from '../screen-list';
import { kuyumcuOturumu } from '../world';

export const screens: Screen[] = [
  {
    name: 'paylas-dugme',
    path: '/',
    shows: 'ATA LİRA',
    after: ({ page }) => page.waitForTimeout(4000),
  },
  {
    name: 'paylas-sablon',
    path: '/',
    shows: 'ATA LİRA',
    before: ({ chamber, page }) => kuyumcuOturumu(page, chamber),
    storage: { 'telefon:izin': 'acik' },
    after: async ({ page }) => {
      await page.getByRole('button', { name: 'Fiyat listesini paylaş' }).click();
      await page.getByLabel(/^Paylaşılacak kartın önizlemesi/).waitFor();
    },
  },
  {
    name: 'paylas-resim',
    path: '/',
    shows: 'ATA LİRA',
    shares: ({ page }) => page.getByRole('button', { name: 'Fiyat listesini paylaş' }).click(),
  },
];
