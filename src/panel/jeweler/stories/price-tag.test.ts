import type { FiyatUrunu } from '@/core/feed/types';
import { gorselFiyatEtiketi } from './price-tag';

const board: FiyatUrunu[] = [
  { code: 'HAS', name: 'HAS ALTIN', alis: null, satis: 4000, unit: 'gram', note: null },
  { code: 'ATA', name: 'ATA LİRA', alis: null, satis: 30_000, unit: 'adet', note: null },
  { code: 'YOK', name: 'YOK', alis: null, satis: 0, unit: 'adet', note: null },
];

test.each([
  [
    { kod: 'HAS', miktar: 2.5 },
    null,
    { ad: '2,5 gr has altın', tutar: '10.000 ₺', not: 'işçilik hariç', zaman: '14:07 fiyatıyla' },
  ],
  [
    { kod: 'HAS', miktar: 1, fark: -150 },
    null,
    { tutar: '3.850 ₺', not: 'gramı 3.850 ₺ · piyasadan 150,00 ₺ ucuz' },
  ],
  [
    { kod: 'ATA', miktar: 2 },
    { ad: 'Son fiyat' },
    { ad: '2 adet ata lira', not: null, zaman: 'Son fiyat · 14:07' },
  ],
])('%j', (etiket, yayin, tag) =>
  expect(gorselFiyatEtiketi(etiket, board, yayin, '14:07')).toMatchObject(tag),
);

test.each([
  [{ kod: 'HAS', miktar: 1 }, null],
  [{ kod: 'HAS', miktar: 0 }, '14:07'],
  [{ kod: 'HAS', miktar: 1, fark: -4000 }, '14:07'],
  [{ kod: 'YOK', miktar: 1, fark: 50 }, '14:07'],
  [{ kod: 'TAM', miktar: 1 }, '14:07'],
])('no tag for %j at %p', (etiket, zaman) =>
  expect(gorselFiyatEtiketi(etiket, board, null, zaman)).toBeNull(),
);
