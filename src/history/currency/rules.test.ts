import { dovizDurumu } from '@/core/rates/document';
import { gecmisSatiri, guncelKur, kurGrafigi, kurSatiriOkunan } from './rules';
import { fiyatOkunan, fiyatYaz } from './texts';

const now = Date.parse('2025-10-09T09:00:00Z');
const ago = (days: number) => new Date(now - days * 86_400_000).toISOString();
const kur = { alis: 40, satis: 41 };
const dunku = { bugun: '2025-10-09', date: '2025-10-08', kurlar: { USDTRY: { alis: 39, satis: 40 } } };
const guncel = (fields = {}) =>
  guncelKur(
    'USDTRY',
    dovizDurumu({ kurlar: { USDTRY: kur }, elle: {}, updatedAt: ago(0), ...fields }, now),
    dunku,
    now,
  );

test('a market rate has today’s change, unless it is stale', () => {
  const { degisim, durum } = guncel();
  expect(degisim).toEqual({ yuzde: 2.5, yon: 1, oncekiKapanis: 40 });
  expect(durum?.metin).toMatch(/^Son güncelleme \d\d:\d\d\.$/);
  expect(kurSatiriOkunan('USDTRY', kur, degisim)).toBe(
    'Alış 40,000 lira, satış 41,000 lira, bugün yüzde 2,50 yükseldi',
  );
  expect(guncel({ eski: true, updatedAt: '' })).toEqual({
    kur,
    degisim: null,
    durum: { metin: 'Döviz fiyatları bir süredir güncellenemedi.', bayat: false },
  });
});

test('a manual rate says its age in place of a change', () =>
  expect(guncel({ elle: { USDTRY: { at: ago(4) } } })).toEqual({
    kur,
    degisim: null,
    durum: { metin: 'son fiyat 5 Eki', bayat: true },
  }));

test.each([
  { elle: { USDTRY: { at: ago(11) } } },
  ...[0, null, '41'].map((satis) => ({ kurlar: { USDTRY: { alis: 40, satis } } })),
])('%j is no current rate', (fields) => expect(guncel(fields)).toMatchObject({ kur: null, degisim: null }));

const gecmis = {
  bugun: '2025-10-09',
  baslangic: '2025-09-09',
  gunler: [40, 42, 1].map((satis, i) => ({ date: `2025-10-0${7 + i}`, alis: 1, satis })),
};

test('the chart leaves out the server’s today and ends with the current rate', () => {
  expect(kurGrafigi(gecmis, 41)).toEqual({
    seri: [40, 42, 41],
    uclar: { min: 40, max: 42 },
    donemDegisim: { fark: 1, yuzde: 2.5, ilkTarih: '2025-10-07' },
  });
  expect(kurGrafigi(gecmis, 42)?.seri).toEqual([40, 42]);
  expect(kurGrafigi({ ...gecmis, bugun: '2025-10-08' }, null)).toMatchObject({
    seri: [40, 40],
    donemDegisim: null,
  });
  expect(kurGrafigi(undefined, null)).toBeNull();
});

test.each([
  [{}, 90, 41, "Son 2 günün kapanış fiyatları + güncel fiyat · Kayıtlar 9 Eylül'de başladı"],
  [{}, 7, null, 'Son 2 günün kapanış fiyatları'],
  [{}, 7, 41, 'Son 2 günün kapanış fiyatları + son fiyat', true],
  [{ baslangic: '2025-10-03' }, 7, null, 'Son 2 günün kapanış fiyatları'],
  [
    { gunler: [], baslangic: '2024-12-01' },
    7,
    41,
    'Kayıtlar 1 Aralık 2024 tarihinde başladı; grafik her günün kapanışıyla dolacak.',
  ],
  [
    { gunler: [], baslangic: null },
    7,
    41,
    'Günlük kapanış verisi henüz birikmedi — grafik veri geldikçe dolacak.',
  ],
])('the history line %#', (fields, days, satis, line, old = false) =>
  expect(gecmisSatiri({ gecmis: { ...gecmis, ...fields }, failed: false, days, satis, old }, now)).toBe(line),
);

test.each([
  ['ONS', '$4.361', '4.361 dolar'],
  ['GUMUSTRY', '4.360,500 ₺', '4.360,500 lira'],
])('a price of %s', (kod, written, spoken) =>
  expect([fiyatYaz(4360.5, kod), fiyatOkunan(4360.5, kod)]).toEqual([written, spoken]),
);
