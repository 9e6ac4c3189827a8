import { saatYaz, tahtaAdi, tahtaDamgasi } from './board';
import { bugunEtiketi, saatEtiketi } from './tags';

test.each([
  ['2026-03-02T14:05', '14:05'],
  ['2026-03-02T9:05', '09:05'],
  ['2026-03-02T09:05:59.120', '09:05'],
  ['2026-03-02T21:30:00.000Z', '00:30'],
  ['2026-03-02T14:05:00+0100', '16:05'],
  ['2026-03-02T14:05-05:00', '22:05'],
  ['2026-03-02T25:61', '—'],
  ['2026-03-02Takşam', '—'],
  ['', '—'],
])('%s is %s in Istanbul', (zaman, saat) => expect(saatYaz(zaman)).toBe(saat));

test.each([
  ['18:30', true, '5 Mart kapanış', '5 Mart 2025 Çarşamba · 18:30'],
  ['11:05', false, '5 Mart 11:05', '5 Mart 2025 Çarşamba · 11:05'],
  [null, true, '5 Mart kapanış', '5 Mart 2025 Çarşamba'],
  [null, false, '5 Mart', '5 Mart 2025 Çarşamba'],
])('the name and stamp of a board at %s, closing: %s', (saat, kapanis, ad, damga) => {
  const tahta = { tarih: '2025-03-05', products: [], saat, kapanis };
  expect([tahtaAdi(tahta), tahtaDamgasi(tahta)]).toEqual([ad, damga]);
});

test.each([
  [bugunEtiketi(100, 100), 'Bugün aynı', ', bugün aynı'],
  [bugunEtiketi(100, 1350), 'Bugün ▲ 1.250 ₺', ', bugün 1.250 lira daha yüksek'],
  [bugunEtiketi(100, 99.75), 'Bugün ▼ 0 ₺', ', bugün 0,25 lira daha düşük'],
  [bugunEtiketi(100, undefined), undefined, undefined],
  [saatEtiketi(105, 100), '▲ 5 ₺', ', önceki güncellemeye göre 5,00 lira arttı'],
  [saatEtiketi(95, 100), '▼ 5 ₺', ', önceki güncellemeye göre 5,00 lira azaldı'],
  [saatEtiketi(100, 100), undefined, undefined],
  [saatEtiketi(100, undefined), undefined, undefined],
])('tag %#', (etiket, metin, okunan) => expect([etiket?.metin, etiket?.okunan]).toEqual([metin, okunan]));
