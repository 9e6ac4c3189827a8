import { tahtaEtiketi } from '@/core/text/times';
import { board, daysAgo, held, NOW, PRODUCTS, prices } from '../test-prices';
import { birikimHesabi, dovizHesabi, hesapGirdisi, sayilanBirikim } from './figures';
import { BOS_GIRDI, girdiyiGeriYukle, gramMetni, okunurPara, paraFormatla } from './inputs';
import { kayitEkle, odemeDurumu, odemeIsle } from './records';
import { hesapla, sonrakiZekatTarihi, yilDoldu } from './rules';
import { zekatMetni } from './share-text';

const NOTHING = hesapGirdisi(BOS_GIRDI, 0, 0);
const TEN = board({ '24_AYAR': [10, 11] });
const WORN = {
  ...NOTHING,
  altinlar: [
    { gram: 50, ayar: 22, ziynet: true },
    { gram: -1, ayar: 24 },
  ],
  nakit: 400,
  borc: 50,
};
const BOARD = { yayin: null, degisimAtIso: null, fiyatEski: false };
const near = (value: number) => expect.closeTo(value, 8);

test.each([
  [
    'above the nisab',
    WORN,
    TEN,
    { matrah: near(808), nisapTL: near(801.8), gecti: true, zekatTL: near(20.2), zekatHasGram: near(2.02) },
  ],
  [
    'jewelry left out',
    { ...WORN, ziynetDahil: false },
    TEN,
    { haricZiynetDeger: near(458), matrah: 350, gecti: false, zekatTL: 0 },
  ],
  [
    'no pure gold price',
    { ...WORN, nakit: 1e9 + 50 },
    [],
    { matrah: 1e9, matrahHasGram: null, nisapTL: null, gecti: false },
  ],
  [
    'all that counts, and what is owed',
    { ...NOTHING, portfoyDeger: 1000, nakit: 200, doviz: 30, alacak: 4000, ticaret: 50_000, borc: 6 },
    TEN,
    { matrah: 55_224 },
  ],
  ['debts above all', { ...WORN, borc: 5000 }, TEN, { matrah: 0, gecti: false }],
  ['exactly the nisab', { ...NOTHING, nakit: 801.8 }, TEN, { gecti: true }],
  ['a kuruş below it', { ...NOTHING, nakit: 801.79 }, TEN, { gecti: false }],
  [
    'coins',
    {
      ...NOTHING,
      sarrafiye: [
        { code: 'CEYREK', adet: 2 },
        { code: 'ATA', adet: 9 },
      ],
    },
    PRODUCTS,
    { matrah: 8000 },
  ],
])('%s', (_, girdi, products, expected) => expect(hesapla(girdi, products)).toMatchObject(expected));

test('a lunar year is counted from noon', () => {
  expect(yilDoldu('2024-01-01', new Date(2024, 11, 20, 11))).toEqual({ doldu: false, kalanGun: 1 });
  expect(yilDoldu('2024-01-01', new Date(2024, 11, 20, 12))).toEqual({ doldu: true, kalanGun: 0 });
  expect(yilDoldu('dün')).toEqual({ doldu: true, kalanGun: 0 });
  expect(sonrakiZekatTarihi('2024-01-01')).toEqual(new Date(2024, 11, 20, 12));
});

test('typed texts', () => {
  expect(['₺012.500,50', '12,500.50', '12,500', '1234567890123456', 'a'].map(paraFormatla)).toEqual([
    '12.500',
    '12.500',
    '12.500',
    '123.456.789.012.345',
    '',
  ]);
  expect(['12.5', '1,2,3', '-1234567890'].map(gramMetni)).toEqual(['12,5', '1,23', '123456789']);
  expect([999, 1250, 999_999, 1e9].map(okunurPara)).toEqual(['', '1,3 bin ₺', '1000,0 bin ₺', '1 milyar ₺']);
});

test('inputs come back field by field', () => {
  const stored = {
    altinlar: [null, { id: 'a', gram: 'x', ayar: 18 }],
    nakit: 5,
    borc: '7',
    adetler: { ATA: 2 },
    dovizMiktar: { USDTRY: '1', CHFTRY: '2' },
    ziynetDahil: 0,
  };
  expect(girdiyiGeriYukle(BOS_GIRDI, stored)).toEqual({
    ...BOS_GIRDI,
    altinlar: [{ id: 'a', gram: 0, ayar: 18 }],
    borc: '7',
    dovizMiktar: { USDTRY: '1' },
  });
});

test('savings and currencies, with stale and missing rates', () => {
  const fiyatlar = prices({ eski: true, elle: { USDTRY: { at: daysAgo(4), bayat: false } } });
  const list = [
    held('22_AYAR', 2.5, { ad: 'BİLEZİK' }),
    held('USDTRY', 10, { tarih: '2025-12-29' }),
    held('USDTRY', 5),
    held('ATA', 1),
    held('YARIM', 0),
  ];
  const birikim = birikimHesabi(list, fiyatlar, NOW);
  expect(birikim).toMatchObject({
    toplam: near(7470),
    hamlar: [{ ad: 'Dolar', deger: 400, kalanGun: 254 }],
    portfoyIcerik: ['2,5 gr BİLEZİK', '10 Dolar', '5 Dolar'],
    portfoyDisi: ['1 adet ATA'],
    portfoyKurNotlari: ['Dolar son fiyat · 4 Nis'],
  });
  expect([true, false].map((dahil) => sayilanBirikim(birikim, { dahil, hamlarHaric: true }))).toEqual([
    near(7070),
    0,
  ]);
  expect(dovizHesabi({ GBPTRY: '5' }, fiyatlar)).toMatchObject({ toplam: 0, kursuzVar: true, eski: false });
  expect(dovizHesabi({ USDTRY: '1.000' }, fiyatlar)).toMatchObject({
    toplam: 40_000,
    kursuzVar: false,
    eski: true,
  });
});

test('twenty results are kept, and a day keeps one while only the prices move', () => {
  const old = { id: 'a', tarih: '2025-03-05', matrah: 1, zekat: 6250.4 };
  const [saved, later] = [TEN, board({ '24_AYAR': [10.1, 11] })].map((products) => hesapla(WORN, products));
  const list = kayitEkle(Array(25).fill(old), saved!, '2026-04-08', 'inputs', 'new')!;
  expect([list.length, list[0]?.id]).toEqual([20, 'new']);
  expect(kayitEkle(list, later!, '2026-04-08', 'inputs', 'again')).toBeNull();
  expect(kayitEkle(list, later!, '2026-04-08', 'other inputs', 'again')).toHaveLength(20);
  const paid = odemeIsle([old], 'a', 6250);
  expect(odemeDurumu(paid[0]!).tamam).toBe(true);
  expect(odemeIsle(paid, 'a', 0)).toStrictEqual([old]);
});

test('the shared text', () => {
  const an = { etiket: null, iso: null, saat: '', imza: '\n📲 imza' };
  expect(zekatMetni(hesapla(WORN, TEN), [], an, NOW)).toBe(`Zekat Hesabı · 8 Nisan 2026

Zekata esas tutar : 808,00 ₺
Saf altın karşılığı: 80,80 gr
Nisap             : 80,18 gr (801,80 ₺)

ZEKAT: 20,20 ₺  (≈ 2,02 gr saf altın)

Bu hesap bilgilendirme amaçlıdır, dinî hüküm değildir.
Tereddütte müftülüğe, rakamlar için kuyumcunuza danışın.

📲 imza`);
  const iso = new Date(2026, 3, 5, 14, 7).toISOString();
  const etiket = tahtaEtiketi({ ...BOARD, updatedAtIso: iso, priceError: 'offline' }, NOW);
  expect(
    zekatMetni(hesapla(NOTHING, TEN), ['20000 Dolar'], { ...an, etiket, iso, saat: '14:07' }, NOW),
  ).toMatch(
    /Hesaba katılabilen varlık nisabın altında\.\n.* yok: 20000 Dolar\n\nSon fiyat \(5 Nisan 2026 · 14:07\) ile/,
  );
});
