import { dovizYanitiCoz, fiyatYanitiCoz } from '@/widget/prices';

const GOLD = [
  ['24_AYAR', 6412, 6538],
  ['22_AYAR', 5846, 6184],
  ['14_AYAR', null, 4890],
  ['BESLI', 212_400, 217_850],
  ['ATA', 42_480, 43_570],
  ['YARIM', 20_920, 21_430],
  ['CEYREK', 10_460, 10_715],
  ['GRAM_24', 6412, 6590],
];

export const gold = (more: object = {}) =>
  fiyatYanitiCoz({
    prices: GOLD.map(([id, buy, sell]) => ({ id, buy, sell })),
    updatedAt: new Date().toISOString(),
    ...more,
  });

export const currencies = (more: object = {}) =>
  dovizYanitiCoz({
    kurlar: {
      USDTRY: { alis: 42.615, satis: 42.79 },
      EURTRY: { alis: 49.884, satis: 50.162 },
      GUMUSTRY: { alis: 104.25, satis: 112.875 },
    },
    updatedAt: new Date().toISOString(),
    ...more,
  });
