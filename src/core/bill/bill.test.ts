import type { FiyatUrunu } from '@/core/feed/types';
import { binde, hesapTL, ikramliBirim, ikramliGecerli, isaretliYaz, kurus, tutarYaz } from './amounts';
import { kalemDuzenle, kalemIkrami, odemeKalemi, ozetHesapla, satilanTurleri, urunKalemi } from './bill';
import { urunleriGrupla } from './products';
import type { HesapKalemi, Yon } from './types';

const urun = (
  code: string,
  alis: number | null,
  satis: number,
  unit: 'gram' | 'adet' = 'gram',
): FiyatUrunu => ({
  code,
  name: code,
  alis,
  satis,
  unit,
  note: null,
});
const AYAR22 = urun('22_AYAR', 2900, 3000);
const DOLAR = urun('USDTRY', 43.2, 43.4567, 'adet');
const IKRAM = { '22_AYAR': { satis: -50, alis: 20 }, USDTRY: { satis: -0.0105, alis: 0 } };

const kalem = (u: FiyatUrunu, yon: Yon, miktar: number, birim: number, ikramAcik = false) =>
  urunKalemi({ id: 'a', urun: u, yon, miktar, birim, ikramAcik, ikramListe: IKRAM });

test.each([
  [0.125, 0.13, '0,13 ₺'],
  [-0.125, -0.12, '−0,12 ₺'],
  [-0.004, 0, '0,00 ₺'],
  [1234.5, 1234.5, '1.234,50 ₺'],
  [-3, -3, '−3,00 ₺'],
])('%p rounds to %p and reads %s', (x, sonuc, metin) => {
  expect(kurus(x)).toBe(sonuc);
  expect(hesapTL(x)).toBe(metin);
});

test('amounts in their other forms', () => {
  expect([binde(-0.0005), binde(0.0005), binde(12.3456)]).toEqual([0, 0.001, 12.346]);
  expect([-50, 0, 12.5, 0.125, 1250 + 1e-10].map(isaretliYaz)).toEqual([
    '−50 ₺',
    '+0 ₺',
    '+12,50 ₺',
    '+0,125 ₺',
    '+1.250 ₺',
  ]);
  expect([hesapTL(Number.NaN), hesapTL(null), tutarYaz(undefined)]).toEqual(['—', '—', '—']);
});

test('a treat rides on the official price, unless nothing would be left of it', () => {
  expect(ikramliBirim('22_AYAR', 3000, -50)).toBe(2950);
  expect(ikramliBirim('USDTRY', 43.4567, 0.01)).toBe(43.467);
  expect(ikramliBirim('USDTRY', 43.4567, 0)).toBe(43.4567);
  expect(ikramliBirim('22_AYAR', 40, -40)).toBe(40);
  expect([-40, -39, 0].map((ikram) => ikramliGecerli('22_AYAR', 40, ikram))).toEqual([false, true, true]);
  expect(ikramliGecerli('22_AYAR', null, -40)).toBe(true);
});

test('a line at the treated official price follows it; any other price is typed', () => {
  expect(kalem(AYAR22, 'satis', 10, 2950, true)).toEqual({
    id: 'a',
    kod: '22_AYAR',
    ad: '22_AYAR',
    miktar: 10,
    birimAd: 'gr',
    yon: 'satis',
    birim: 2950,
    tutar: 29500,
    resmi: 3000,
    karsi: 2900,
    ikram: -50,
    elle: false,
    has: 0.916 * 10,
    kazanc: 500,
  });
  // The plain official price counts as typed while treats are on.
  const resmi = kalem(AYAR22, 'satis', 10, 3000, true);
  expect([resmi.elle, 'ikram' in resmi]).toEqual([true, false]);
  expect(kalem(AYAR22, 'satis', 10, 3000).elle).toBe(false);
});

test('a currency line is priced to the thousandth and paid to the kuruş', () => {
  const satir = kalem(DOLAR, 'satis', 100, 43.446, true);
  expect(satir).toMatchObject({ birimAd: '', doviz: true, elle: false, ikram: -0.011, tutar: 4344.6 });
  expect('has' in satir).toBe(false);
  expect(kalemIkrami(satir)).toBe(1.1);
});

test('without an official price a line is typed and knows the other side only', () => {
  const satir = kalem(urun('14_AYAR', null, 1900), 'alis', 2, 1500, true);
  expect(satir).toMatchObject({ elle: true, karsi: 1900, kazanc: 800 });
  expect('resmi' in satir).toBe(false);
  expect(kalem(urun('14_AYAR', null, 1900), 'satis', 2, 1900)).not.toHaveProperty('kazanc');
});

test("only the side that took the shop's own price says so", () => {
  const closed: FiyatUrunu = { ...urun('14_AYAR', 1700, 1900), taban: 'isletme', odaAlisi: true };
  expect(kalem(closed, 'satis', 1, 1900).taban).toBe('isletme');
  expect(kalem(closed, 'alis', 1, 1700)).not.toHaveProperty('taban');
});

describe('editing a line', () => {
  const baglam = { urun: AYAR22, ikramAcik: true, ikramListe: IKRAM };
  const ikramli = kalem(AYAR22, 'satis', 10, 2950, true);
  const isletme: HesapKalemi = { ...ikramli, taban: 'isletme' };
  const yokken = { ...baglam, urun: undefined };

  test.each([
    ['quantity', ikramli, { miktar: 2 }, baglam, { birim: 2950, tutar: 5900, ikram: -50, elle: false }],
    [
      'quantity, treats now off',
      ikramli,
      { miktar: 2 },
      { ...baglam, ikramAcik: false },
      { birim: 3000, elle: false },
    ],
    ['typed price', ikramli, { birim: 2800 }, baglam, { birim: 2800, tutar: 28000, elle: true }],
    ['typed official price', ikramli, { birim: 3000 }, baglam, { birim: 3000, elle: true }],
    ['typed treated price', ikramli, { birim: 2950 }, baglam, { ikram: -50, elle: false }],
    [
      'side',
      ikramli,
      { yon: 'alis' },
      baglam,
      { birim: 2920, resmi: 2900, karsi: 3000, ikram: 20, elle: false },
    ],
    [
      'side, product gone',
      isletme,
      { yon: 'alis' },
      yokken,
      { birim: 0, karsi: null, elle: true, taban: 'isletme' },
    ],
    [
      'back to official',
      { ...isletme, birim: 1, elle: true },
      { resmiyeDon: true },
      baglam,
      { birim: 2950, ikram: -50, elle: false },
    ],
    [
      'back, product gone',
      { ...isletme, birim: 1, elle: true },
      { resmiyeDon: true },
      yokken,
      { birim: 2950, ikram: -50, taban: 'isletme' },
    ],
  ] as const)('%s', (_ad, satir, degisiklik, b, beklenen) => {
    const sonuc = kalemDuzenle(satir, degisiklik, b);
    expect(sonuc).toMatchObject(beklenen);
    // Nothing of the earlier line may linger.
    const alanlar = (kayit: object) => ['ikram', 'taban'].filter((alan) => alan in kayit);
    expect(alanlar(sonuc)).toEqual(alanlar(beklenen));
    expect(['resmi' in sonuc, 'kazanc' in sonuc]).toEqual(Array(2).fill(sonuc.karsi !== null));
  });

  test('a payment changes its kind, amount and side only', () => {
    const odeme = odemeKalemi({ id: 'n', tur: 'Nakit', tutar: 100.005, yon: 'alis' });
    expect(odeme).toMatchObject({ kod: '__NAKIT__', birim: 1, tutar: kurus(100.005), nakit: true });
    expect(kalemDuzenle(odeme, { tur: 'Kart', miktar: 250, birim: 9 }, baglam)).toEqual({
      ...odeme,
      ad: 'Kart',
      miktar: 250,
      tutar: 250,
    });
  });
});

test('the totals of a bill', () => {
  const satirlar = [
    kalem(AYAR22, 'satis', 10, 2950, true),
    kalem(AYAR22, 'alis', 2, 2920, true),
    kalem(DOLAR, 'alis', 10, 43.2),
    odemeKalemi({ id: 'n', tur: 'Nakit', tutar: 25000, yon: 'alis' }),
    odemeKalemi({ id: 'k', tur: 'Kart', tutar: 500, yon: 'satis' }),
  ];
  expect(ozetHesapla(satirlar)).toEqual({
    satisToplam: 29500,
    alisToplam: 6272,
    nakitAlinan: 25000,
    nakitVerilen: 500,
    net: -1272,
    hasVer: 0.916 * 10,
    hasAl: 0.916 * 2,
    kazanc: 500 + 160 + kurus((43.4567 - 43.2) * 10),
    ikramToplam: 540,
    ikramliKalem: 2,
  });
  expect(satilanTurleri(satirlar)).toEqual(['altın']);
  expect(ozetHesapla([])).toMatchObject({ net: 0, kazanc: null, ikramToplam: 0 });
});

test('products come in their groups, unknown ones after the gold', () => {
  const gruplar = urunleriGrupla(
    ['CEYREK', 'YENI', 'GUMUSTRY', 'GRAM_24', 'ATA', 'USDTRY', '24_AYAR'].map((code) => ({ code })),
  );
  expect(gruplar.map((grup) => [grup.baslik, ...grup.urunler.map((u) => u.code)])).toEqual([
    ['ALTIN', '24_AYAR', 'GRAM_24', 'YENI'],
    ['SARRAFİYE', 'ATA', 'CEYREK'],
    ['DÖVİZ ve GÜMÜŞ', 'USDTRY', 'GUMUSTRY'],
  ]);
  expect(urunleriGrupla([{ code: 'ATA' }])).toHaveLength(1);
});

test.each([['satis'], ['baska'], [undefined]])('a stored payment whose side is %p was paid out', (yon) => {
  const odeme = { ...odemeKalemi({ id: '1', tur: 'Nakit', tutar: 500, yon: 'alis' }), yon: yon as Yon };
  expect(ozetHesapla([odeme])).toMatchObject({ nakitAlinan: 0, nakitVerilen: 500, net: 500 });
});
