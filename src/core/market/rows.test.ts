import { kalemCoz, type PiyasaKalemi } from '@/core/api/market';
import { ayniKalem, degerYaz, degisimBul, gorunum, satirOkunusu, simgeBul, ydMetni } from './rows';

const kalem = (id: string, alanlar: object = {}) =>
  kalemCoz({ id, ad: id, alis: 1, satis: 1, ...alanlar }) as PiyasaKalemi;

test.each<[string, string, string, string, object?]>([
  // id, group, badge, its colour, further fields
  ['HAS', 'altin', 'Au', '#c9a13c'],
  ['xauusd', 'altin', 'oz', '#b8902f'],
  ['KULCE_KG', 'altin', 'Au', '#b8902f'],
  ['USDKG', 'altin', 'kg', '#a07c1f'],
  ['XAUXAG', 'metal', '÷', '#a08a5c'],
  ['XAGPLATIN', 'metal', 'Pt', '#7d8792'],
  ['GUMUSTRY', 'doviz', 'Ag', '#8f9aa8'],
  ['HASGUMUS', 'metal', 'HA', '#9d8a8d'],
  ['22AYAR', 'ayar', '22', '#b8902f'],
  ['18AYAR', 'x', '18', '#b8902f'],
  ['AYAR', 'ayar', 'Ay', '#b8902f'],
  ['ATA5_ESKI', 'sarrafiye', '5', '#a8893a'],
  ['IKIBUCUK', 'sarrafiye', 'İ', '#c9a13c', { ad: ' ikibuçuk' }],
  ['EURUSD', 'doviz', '€$', '#47627d'],
  ['GBPJPY', 'x', '£¥', '#47627d', { birim: 'parite' }],
  ['NZDUSD', 'doviz', 'N$', '#47627d'],
  ['USDTRY', 'x', '$', '#2f5da8'],
  ['CNYTRY', 'doviz', '¥', '#a8432f'],
  ['XYZTRY', 'doviz', 'XYZ', '#56697a'],
  ['USDTRY', 'diger', 'US', '#9d8a8d'],
  ['_-', 'x', '?', '#9d8a8d'],
])('badge of %s in group %s: %s', (id, grup, yazi, renk, alanlar = {}) => {
  expect(simgeBul(kalem(id, alanlar), grup)).toEqual({ yazi, renk });
});

test.each<[string, string, object, object]>([
  ['USDTRY', 'doviz', { ad: 'Dolar', birim: '₺', ondalik: 4 }, { ad: 'USD', alt: 'ABD Doları', hane: 3 }],
  ['USDTRY', 'diger', { ad: 'Dolar', birim: '₺' }, { ad: 'Dolar', alt: 'ABD Doları', hane: 3 }],
  ['KWDTRL', 'doviz', { ad: 'Dinar', birim: '₺', ondalik: 2 }, { ad: 'KWD', alt: 'Dinar', hane: 2 }],
  ['GUMUSTRY', 'metal', { ad: 'Gümüş', birim: '₺/gr', ondalik: 2 }, { hane: 3 }],
  ['GUMUSTRY', 'metal', { ad: 'Gümüş', birim: '₺/gr', ondalik: 4 }, { hane: 4 }],
  ['X', 'altin', { ad: 'Kilit', alt: ' KİLİT ' }, { ad: 'Kilit', alt: '' }],
])('name, subtitle and decimals of %s in group %s', (id, grup, alanlar, beklenen) => {
  expect(gorunum(kalem(id, alanlar), grup)).toMatchObject(beklenen);
});

test('values carry the sign of their unit', () => {
  expect(degerYaz(2345.67, '$/ons', 2, false)).toBe('$2.345,67');
  expect(degerYaz(38.4561, '₺', 3, true)).toBe('38,456 ₺');
  expect(degerYaz(38.1234, '₺', 3, false)).toBe('38,123');
  expect(degerYaz(1.1725, 'parite', 4, true)).toBe('1,1725');
});

test.each([
  [
    { acilis: 100, satis: 100.004 },
    { yon: 0, oran: '0,00' },
  ],
  [
    { acilis: 100, satis: 99 },
    { yon: -1, oran: '1,00' },
  ],
  [
    { acilis: 100, satis: 99, degisimYuzde: 0 },
    { yon: 0, oran: '0,00' },
  ],
  [
    { acilis: 100, degisimYuzde: 0.42 },
    { yon: 1, oran: '0,42' },
  ],
  [{ degisimYuzde: 1.2 }, null],
  [{ acilis: 100, satis: null }, null],
])('change of %j', (alanlar, beklenen) => {
  expect(degisimBul(kalem('X', alanlar))).toEqual(beklenen);
});

test('a row speaks as one sentence', () => {
  const ons = kalem('XAUUSD', {
    ad: 'Ons Altın',
    alt: 'dolar / ons',
    birim: '$/ons',
    alis: null,
    satis: 2345.67,
    acilis: 2300,
    degisimYuzde: 1.98,
    yuksek: 2350,
    dusuk: 2299.5,
  });
  expect(satirOkunusu(ons, 'altin', '6 dk önce')).toBe(
    'Ons Altın, ons başına, dolar: alış yok, satış $2.345,67, günün açılışına göre yüzde 1,98 yükseldi' +
      ', gün içi en yüksek 2.350,00, en düşük 2.299,50, bu kalemin son verisi 6 dk önce',
  );
  const dolar = kalem('USDTRY', {
    ad: 'Dolar',
    birim: '₺',
    alis: 38.1,
    satis: 38.2,
    acilis: 38.2,
    dusuk: 38,
  });
  expect(satirOkunusu(dolar, 'doviz', null)).toBe(
    'USD ABD Doları: alış 38,100 ₺, satış 38,200 ₺, günün açılışına göre değişmedi, gün içi en düşük 38,000',
  );
  expect(ydMetni(ons, 2)).toBe('Y 2.350,00 · D 2.299,50');
  expect(ydMetni(dolar, 3)).toBe('D 38,000');
});

test('an older quote of the same price is the same row, another price is not', () => {
  const has = kalem('HAS', { yasSn: 3, updatedAt: '2025-03-07T11:00:00Z' });
  expect(ayniKalem(has, { ...has, yasSn: 8, updatedAt: '2025-03-07T11:00:05Z' })).toBe(true);
  expect(ayniKalem(has, { ...has, dusuk: 0.9 })).toBe(false);
});
