import type { FiyatUrunu } from '@/core/feed/types';
import { hesapTL } from './amounts';
import { odemeKalemi, ozetHesapla, urunKalemi } from './bill';
import {
  ikramNotu,
  kalemMetni,
  makbuzBasligi,
  makbuzEtiketi,
  makbuzMetni,
  miktarMetni,
  netEtiketi,
  netYazisi,
} from './receipt';
import type { HesapKalemi, Yon } from './types';

const satir = (
  code: string,
  name: string,
  yon: Yon,
  miktar: number,
  birim: number,
  ek: Partial<FiyatUrunu> = {},
): HesapKalemi =>
  urunKalemi({
    id: name,
    urun: { code, name, alis: birim, satis: birim, unit: 'gram', note: null, ...ek },
    yon,
    miktar,
    birim,
    ikramAcik: false,
    ikramListe: null,
  });
const nakit = (tutar: number, yon: Yon = 'alis') => odemeKalemi({ id: 'n', tur: 'Nakit', tutar, yon });
const ortak = { tl: hesapTL, zaman: '8 Nisan 2026 · 12:00' };

const SATIS = satir('22_AYAR', '22 AYAR', 'satis', 10, 2900);
const ALIS = satir('CEYREK', 'ÇEYREK', 'alis', 2, 4700, { unit: 'adet' });

test('a receipt lists the lines oldest first and ends with what is left to pay', () => {
  const kalemler = [nakit(10000), ALIS, SATIS];
  expect(makbuzMetni({ ...ortak, kalemler, baslik: makbuzBasligi('Deniz Kuyumcu', 7), imza: 'tolvaz' })).toBe(
    `Deniz Kuyumcu · Makbuz No 0007

10 gr 22 AYAR = 29.000,00 ₺
− 2 adet ÇEYREK = 9.400,00 ₺
− Nakit ile alınan = 10.000,00 ₺

KALAN: 9.600,00 ₺

8 Nisan 2026 · 12:00 itibarıyladır.
Altın fiyatları anlık değişir; bu hesap bilgi amaçlıdır, bağlayıcı değildir.
tolvaz`,
  );
});

test.each([
  [[ALIS, SATIS], 'ÖDENECEK: 19.600,00 ₺', 'ÖDENECEK', 'MÜŞTERİ ÖDEYECEK', 'Müşteri ödeyecek'],
  [[nakit(19600), ALIS, SATIS], 'HESAP KAPANDI', 'HESAP KAPANDI', '✓ HESAP KAPANDI', 'Hesap kapandı'],
  [
    [nakit(1), ALIS, SATIS],
    'KALAN: 19.599,00 ₺',
    'KALAN',
    'KALAN · MÜŞTERİ ÖDEYECEK',
    'Kalan · müşteri ödeyecek',
  ],
  [
    [ALIS],
    'MÜŞTERİYE ÖDENECEK: 9.400,00 ₺',
    'MÜŞTERİYE ÖDENECEK',
    'MÜŞTERİYE ÖDENECEK',
    'Müşteriye ödenecek',
  ],
  [[], 'HESAP KAPANDI', 'HESAP KAPANDI', 'HESAP', 'Hesap kapandı'],
])('balance %#', (kalemler, bakiye, makbuz, ekran, kart) => {
  const ozet = ozetHesapla(kalemler);
  expect(makbuzMetni({ ...ortak, kalemler }).split('\n')).toContain(bakiye);
  expect([makbuzEtiketi(ozet, kalemler.length), netEtiketi(ozet, kalemler.length), netYazisi(ozet)]).toEqual([
    makbuz,
    ekran,
    kart,
  ]);
});

test('business prices are told once, or marked line by line when mixed', () => {
  const isletme = satir('24_AYAR', '24 AYAR', 'satis', 1, 3000, { taban: 'isletme' });
  const dolar = satir('USDTRY', 'Dolar', 'satis', 5, 43.2, { unit: 'adet' });
  const tumu = makbuzMetni({ ...ortak, kalemler: [dolar, isletme] });
  expect(tumu).toContain('1 gr 24 AYAR = ');
  expect(tumu).toContain('itibarıyladır.\nAltın fiyatları işletme fiyatıdır (fiyat saatleri dışı).\nAltın');
  const karisik = makbuzMetni({ ...ortak, kalemler: [SATIS, isletme] });
  expect(karisik).toContain('1 gr 24 AYAR * = 3.000,00 ₺\n10 gr 22 AYAR = ');
  expect(karisik).toContain('\n* işaretli altın fiyatları işletme fiyatıdır (fiyat saatleri dışı).\n');
});

test('treats stand beside their lines and in one sum', () => {
  const ikramli: HesapKalemi = { ...SATIS, ikram: -50 };
  expect(ikramNotu(ikramli)).toBe('ikram −50 ₺/gr');
  expect(ikramNotu({ ...ikramli, birimAd: '', ikram: 0.015 })).toBe('ikram +0,015 ₺');
  expect(ikramNotu(SATIS)).toBe('');
  const metin = makbuzMetni({ ...ortak, kalemler: [ikramli] });
  expect(metin).toContain('29.000,00 ₺ (ikram −500 ₺)\n\nİKRAM (fiyatlara dahil): 500,00 ₺\n\nÖDENECEK');
  const ozet = { ...ozetHesapla([SATIS]), ikramToplam: -0.01 };
  expect(makbuzMetni({ ...ortak, kalemler: [SATIS], ozet })).toContain('(fiyatlara dahil): −0,01 ₺');
  expect(makbuzMetni({ ...ortak, kalemler: [SATIS] })).not.toContain('İKRAM');
});

test('a stored bill without lines prints its summary and the totals it has', () => {
  const ozet = ozetHesapla([nakit(10000), ALIS, SATIS, nakit(100, 'satis')]);
  const yaz = (o: typeof ozet) => makbuzMetni({ ...ortak, kalemler: [], ozet: o, ozetSatiri: '4 kalem' });
  expect(yaz(ozet)).toMatch(
    /^4 kalem\nSatış toplamı = 29\.000,00 ₺\n− Alış \(bozdurma\) toplamı = 9\.400,00 ₺\n− Alınan ödeme = 10\.000,00 ₺\nMüşteriye verilen ödeme = 100,00 ₺\n\nKALAN: 9\.700,00 ₺\n\n/,
  );
  expect(yaz(ozetHesapla([ALIS]))).toMatch(/^4 kalem\n− Alış \(bozdurma\) toplamı = 9\.400,00 ₺\n\n/);
});

test('titles, quantities and payments in words', () => {
  expect([
    makbuzBasligi('A', 0),
    makbuzBasligi('A', '7'),
    makbuzBasligi('', 7),
    makbuzBasligi('A', 12345),
  ]).toEqual(['A', 'A', undefined, 'A · Makbuz No 12345']);
  expect([2.5, 10, 1.23456, 0.0625, 12500].map(miktarMetni)).toEqual([
    '2,5',
    '10',
    '1,235',
    '0,063',
    '12500',
  ]);
  expect(kalemMetni({ ...nakit(5, 'satis'), ad: 'KREDİ KARTI' })).toBe('Müşteriye verilen (kredi kartı)');
});
