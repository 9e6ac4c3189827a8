import { type FiyatUrunu, YAYIN_ACIK, type YayinDurumu } from '@/core/feed/types';
import { paylasimImzasi } from '@/shell/invites/sharing';
import { type AppDegerleri, ILK_DEGERLER } from '@/shell/state/app-state';
import { altinMetni, dovizMetni } from './texts';

jest.mock('@/shell/invites/sharing', () => ({ paylasimImzasi: jest.fn(() => '') }));
const imza = jest.mocked(paylasimImzasi);

const SIMDI = new Date(2025, 2, 5, 15, 0).getTime();
const OGLE = new Date(2025, 2, 5, 14, 7).toISOString();
const urun = (name: string, alis: number | null, satis: number, note: string | null = null): FiyatUrunu => ({
  code: name,
  name,
  alis,
  satis,
  unit: 'adet',
  note,
});
const pano: AppDegerleri = {
  ...ILK_DEGERLER,
  products: [
    urun('ATA LİRA', 49_000, 49_500),
    urun('14 AYAR', null, 4466, 'İşçilik dahil'),
    urun('HAS', null, 6506),
  ],
  updatedAtIso: OGLE,
  lastUpdate: '14:07',
};
const SATIRLAR = [
  'ATA LİRA: Alış 49.000 ₺ / Satış 49.500 ₺',
  '14 AYAR: Alış İşçilik dahil / Satış 4.466 ₺',
  'HAS: Alış — / Satış 6.506 ₺',
];

test('a customer shares the board with an invite link of his own', () => {
  imza.mockReturnValueOnce('\n📲 Uygulama\nhttps://indir');
  expect(altinMetni(pano, SIMDI)?.split('\n')).toEqual([
    'Tolvaz Altın Fiyatları — 5 Mart 2025 · 14:07',
    ...SATIRLAR,
    '',
    '📲 Uygulama',
    'https://indir',
  ]);
  expect(imza).toHaveBeenLastCalledWith(true);
});

test('a jeweler names the source of the chamber’s prices, and closing prices say what they are', () => {
  const kapali: YayinDurumu = { durum: 'kapali', tabela: true, acilis: null, kapanis: OGLE };
  const kuyumcu = { ...pano, role: 'kuyumcu', kuyumcuMu: true, jeweler: {}, mode: 'auto' } as AppDegerleri;
  const odadan = { ...kuyumcu, fiyatKaynagi: 'oda', yayin: kapali } as const;
  expect(altinMetni(odadan, SIMDI)?.split('\n')).toEqual([
    'Tolvaz Altın Fiyatları — Çarşamba kapanış fiyatı (5 Mart 2025 · 14:07)',
    'Kaynak: Tolvaz Kuyumcu Esnafları Odası tavsiye fiyatları',
    ...SATIRLAR,
  ]);
  expect(imza).toHaveBeenLastCalledWith(false);
  expect(altinMetni({ ...odadan, fiyatKaynagi: 'kendi', yayin: YAYIN_ACIK }, SIMDI)).not.toContain('Kaynak');
});

test('there is no text without products, rates or a publication', () => {
  const durdu = { durum: 'durduruldu' } as YayinDurumu;
  expect(altinMetni({ ...pano, yayin: durdu }, SIMDI)).toBeNull();
  expect(altinMetni({ ...pano, products: [] }, SIMDI)).toBeNull();
  const bos = { kurlar: null, elle: {}, saat: '', updatedAt: '', eski: false, duzenlendi: false };
  expect(dovizMetni(bos, null, SIMDI)).toBeNull();
});

test('stale rates say so, and old manual ones are left out', () => {
  const doviz = {
    kurlar: { USDTRY: { alis: 36.4, satis: 36.55 }, CHFTRY: { alis: 41, satis: 41.2 } },
    elle: { CHFTRY: { at: new Date(SIMDI - 4 * 86_400_000).toISOString(), bayat: false } },
    saat: '14:07',
    updatedAt: OGLE,
    eski: true,
    duzenlendi: false,
  };
  expect(dovizMetni(doviz, null, SIMDI)?.split('\n')).toEqual([
    'Tolvaz Altın Fiyatları — Döviz 5 Mart 2025 · 14:07',
    'Döviz fiyatları bir süredir güncellenemedi.',
    'USD: Alış 36,400 ₺ / Satış 36,550 ₺',
  ]);
});
