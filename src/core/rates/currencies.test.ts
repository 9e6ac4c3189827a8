import {
  DOVIZ_LISTESI,
  dovizListeSatirlari,
  dovizPaylasimSatirlari,
  elleDurumu,
  elleHaritasiCoz,
  elleHesapNotu,
  elleListeMetni,
  elleOkunanMetni,
  elleYonetimDurumu,
  eskiSunucuSuz,
  hesapKurlari,
} from './currencies';
import { dovizFarkKaydiCoz } from './record';

const SAAT = 3_600_000;
const GUN = 24 * SAAT;
/** 8 April 2026, 12:00 in Turkey. */
const SIMDI = Date.parse('2026-04-08T09:00:00Z');
const once = (ms: number, bayat = false) => ({ at: new Date(SIMDI - ms).toISOString(), bayat });

test.each([
  ['this morning', once(3 * SAAT), 'güncelleme 09:00', 'bugün güncellendi, saat 09:00'],
  ['yesterday', once(GUN), 'güncelleme 7 Nis', "7 Nisan'da güncellendi"],
  ['just under three days', once(3 * GUN - 1), 'güncelleme 5 Nis', "5 Nisan'da güncellendi"],
  ['three days', once(3 * GUN), 'son fiyat 5 Nis', "son fiyat, 5 Nisan'da güncellendi"],
  ['marked stale at once', once(SAAT, true), 'son fiyat 8 Nis', "son fiyat, 8 Nisan'da güncellendi"],
  ['in the future', once(-SAAT), 'güncelleme 13:00', 'bugün güncellendi, saat 13:00'],
  ['ten days', once(10 * GUN), undefined, ''],
  ['no readable time', { at: 'dün', bayat: false }, undefined, ''],
])('a manual rate entered %s', (_ad, kayit, metin, okunan) => {
  expect(elleListeMetni(kayit, SIMDI)?.metin).toBe(metin);
  expect(elleOkunanMetni(kayit, SIMDI)).toBe(okunan);
});

test('the Turkish midnight and the turn of the year decide the date', () => {
  const gece = { at: '2025-12-31T20:50:00Z', bayat: false };
  expect(elleListeMetni(gece, Date.parse('2025-12-31T20:59:00Z'))?.metin).toBe('güncelleme 23:50');
  const yilbasi = Date.parse('2025-12-31T21:00:00Z');
  expect(elleListeMetni(gece, yilbasi)?.metin).toBe('güncelleme 31 Ara 2025');
  expect(elleOkunanMetni({ ...gece, bayat: true }, yilbasi)).toBe(
    'son fiyat, 31 Aralık 2025 tarihinde güncellendi',
  );
});

test.each([
  [undefined, 'yok', false, 'Yayında değil — fiyat girilmedi'],
  [once(2 * SAAT), 'taze', false, 'Yayında · güncelleme bugün 10:00'],
  [once(GUN), 'taze', true, 'Yayında · 24 saattir güncellenmedi (son: 7 Nis 12:00)'],
  [
    once(SAAT, true),
    'bayat',
    true,
    '3 gündür güncellenmedi (son: bugün 11:00) — listede "son fiyat" olarak görünüyor',
  ],
  [once(12 * GUN), 'dustu', true, '12 gündür güncellenmedi (son: 27 Mar 12:00) — listeden kalktı'],
])('the admin reads %p as %s', (kayit, tur, gecikti, metin) => {
  expect(elleYonetimDurumu(kayit, SIMDI)).toEqual({ tur, metin, gecikti });
});

test('stale rates leave shares, dropped ones leave everything', () => {
  const kur = { alis: 1, satis: 2 };
  const kurlar = {
    JPYTRY: kur,
    CHFTRY: kur,
    AUDTRY: kur,
    USDTRY: kur,
    GUMUSTRY: kur,
    EURTRY: { alis: 1 } as never,
    GBPTRY: { alis: 0, satis: 0 },
  };
  const elle = { CHFTRY: once(4 * GUN), AUDTRY: once(10 * GUN), JPYTRY: once(SAAT), EURTRY: once(SAAT) };
  const kodlar = (satirlar: ReturnType<typeof dovizListeSatirlari>) => satirlar.map((satir) => satir.tanim.k);

  expect(kodlar(dovizListeSatirlari(kurlar, elle, SIMDI))).toEqual(['USDTRY', 'CHFTRY', 'JPYTRY']);
  expect(kodlar(dovizPaylasimSatirlari(kurlar, elle, SIMDI))).toEqual(['USDTRY', 'JPYTRY']);
  const { AUDTRY: _dustu, ...kalan } = kurlar;
  expect(hesapKurlari(kurlar, elle, SIMDI)).toEqual(kalan);
  expect(hesapKurlari(kalan, elle, SIMDI)).toBe(kalan);

  expect(elleHesapNotu(elle, 'CHFTRY', SIMDI)?.metin).toBe('son fiyat · 4 Nis');
  expect(['AUDTRY', 'JPYTRY', 'USDTRY', 'constructor'].map((k) => elleHesapNotu(elle, k, SIMDI))).toEqual([
    null,
    null,
    null,
    null,
  ]);
});

test('an answer without a map of manual rates keeps only what an older server sends reliably', () => {
  const kur = { alis: 1, satis: 2 };
  const kurlar = { USDTRY: kur, CHFTRY: kur, ONS: kur };
  expect(eskiSunucuSuz(kurlar, null)).toEqual({ USDTRY: kur, ONS: kur });
  for (const empty of [{}, []]) expect(eskiSunucuSuz(kurlar, empty)).toBe(kurlar);
  expect(eskiSunucuSuz(null, {})).toBeNull();
});

test('a currency can be priced by hand and rounded before the first one is, also where an empty map comes as a list', () => {
  const { kip, elle, yuvarla } = dovizFarkKaydiCoz({ kip: [], elle: [] });
  expect([kip, elle, yuvarla]).toEqual([{}, {}, null]);
});

test('manual entries without a readable time are left out', () => {
  const at = '2026-04-08T09:00:00Z';
  const ham = { USDTRY: { at, bayat: 1 }, EURTRY: { at, bayat: true }, GBPTRY: { at: '' }, SARTRY: null };
  expect(elleHaritasiCoz(ham)).toEqual({ USDTRY: { at, bayat: false }, EURTRY: { at, bayat: true } });
  expect([elleHaritasiCoz(null), elleHaritasiCoz([{ at }])]).toEqual([{}, {}]);
  expect(elleDurumu({ at: '', bayat: false }, SIMDI)).toBe('dustu');
});

test('the list has the eight exchange rates in their order', () => {
  expect(DOVIZ_LISTESI.map((satir) => satir.ad).join(' ')).toBe('USD EUR GBP CHF AUD SAR CAD JPY');
});
