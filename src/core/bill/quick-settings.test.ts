import type { FiyatUrunu } from '@/core/feed/types';
import {
  hesapAyarCoz,
  hesapAyariTazeMi,
  isletmeFiyatiUygula,
  kapaliFiyatCoz,
  kapaliTabaniBirak,
  ondortAlisOnizle,
} from './quick-settings';

const SATIR = { code: 'ATA', kapanisSatis: 100000, satis: 105000, kapanisAlis: 90000, alis: 85500 };

test.each([
  ['both sides at the limit', {}, true],
  ['sell beyond the limit', { satis: 105001 }, false],
  ['sell below the closing price', { satis: 99999 }, false],
  ['buy beyond the limit', { alis: 85499 }, false],
  ['buy at the closing price', { alis: 90000 }, true],
  ['buy above the closing price', { alis: 90001 }, false],
  ['closing buy not below closing sell', { kapanisAlis: 100000, alis: 99000 }, false],
  ['a limit of whole lira only', { kapanisSatis: 119, satis: 124.5, kapanisAlis: null, alis: null }, false],
  ['no buy price', { kapanisAlis: null, alis: null }, true],
  ['a buy price that is absent, not null', { kapanisAlis: null, alis: undefined }, false],
  ['one buy price only', { kapanisAlis: null }, false],
  ['no product code', { code: 'ata' }, false],
])('a business price with %s', (_ad, degisen, gecerli) => {
  const kapali = kapaliFiyatCoz({ prices: [null, { ...SATIR, ...degisen }], kapanis: 5 });
  expect(kapali === null ? null : Object.keys(kapali.fiyatlar)).toEqual(gecerli ? ['ATA'] : null);
});

test('settings from nothing, from a full record and from older field names', () => {
  const bos = {
    ikram: {},
    ondortAlis: { milyem: null, fiyat: null, guncelleme: null, hasAlis: null, adim: null },
    surum: 0,
    sonDegisiklik: null,
    fiyatTabani: 'oda',
    kapaliFiyat: null,
  };
  expect(hesapAyarCoz('x')).toEqual(bos);
  expect(hesapAyarCoz({ fiyatTabani: 'kapali-makas', kapaliFiyat: { prices: [] } })).toEqual(bos);
  expect(
    hesapAyarCoz({
      ikram: { ATA: { satis: -100, alis: 'x' }, CEYREK: { satis: 0 }, a: { satis: 5 }, BESLI: null },
      ondortAlis: { milyem: 0.585, fiyat: 1460, hasAlis: 2500, adim: 10, guncelleme: 'dün' },
      _surum: 4,
      surum: 3,
      sonDegisiklik: { ad: '', at: '2026-04-08' },
      fiyatTabani: 'kapali-makas',
      kapaliFiyat: { prices: [SATIR], kapanis: '2026-04-07' },
    }),
  ).toMatchObject({
    ikram: { ATA: { satis: -100, alis: 0 } },
    ondortAlis: { milyem: 0.585, fiyat: 1460 },
    surum: 4,
    sonDegisiklik: { ad: 'Süper admin', at: '2026-04-08' },
    fiyatTabani: 'kapali-makas',
    kapaliFiyat: { kapanis: '2026-04-07' },
  });
  expect(
    hesapAyarCoz({
      ondortAlisMilyem: 0.5,
      ondortAlis: { fiyat: 1200 },
      surum: 2,
      guncelleme: { kim: 'Ayşe', zaman: 'dün' },
    }),
  ).toMatchObject({
    ondortAlis: { milyem: 0.5, fiyat: 1200 },
    surum: 2,
    sonDegisiklik: { ad: 'Ayşe', at: 'dün' },
  });
  expect(hesapAyarCoz({ ondortAlis: { milyem: 1, fiyat: 1200 } }).ondortAlis).toEqual(bos.ondortAlis);
  const texts = { milyem: '0.5850', fiyat: '1460.00', hasAlis: '2500.00', adim: '10.00' };
  const numbers = { milyem: 0.585, fiyat: 1460, hasAlis: 2500, adim: 10 };
  expect(hesapAyarCoz({ ondortAlis: texts }).ondortAlis).toMatchObject(numbers);
});

test('business prices cover only products that still show their closing prices, and only while closed', () => {
  const ayar = hesapAyarCoz({
    fiyatTabani: 'kapali-makas',
    kapaliFiyat: {
      prices: [
        SATIR,
        { ...SATIR, code: 'BESLI' },
        { ...SATIR, code: '14_AYAR', kapanisAlis: null, alis: null },
      ],
    },
  });
  const urun = (code: string, alis: number | null, satis = 100000): FiyatUrunu => ({
    code,
    name: code,
    alis,
    satis,
    unit: 'adet',
    note: null,
  });
  const urunler = [urun('ATA', 90000), urun('BESLI', 90001), urun('14_AYAR', null), urun('constructor', 1)];
  expect(isletmeFiyatiUygula(urunler, ayar, 'kapali')).toEqual([
    { ...urunler[0], alis: 85500, satis: 105000, taban: 'isletme' },
    urunler[1],
    { ...urunler[2], satis: 105000, taban: 'isletme' },
    urunler[3],
  ]);
  for (const sonuc of [
    isletmeFiyatiUygula(urunler, ayar, 'acik'),
    isletmeFiyatiUygula(urunler, ayar, 'durduruldu'),
    isletmeFiyatiUygula(urunler, null, 'kapali'),
    isletmeFiyatiUygula(urunler, kapaliTabaniBirak(ayar), 'kapali'),
  ]) {
    expect(sonuc).toEqual(urunler);
  }
});

test('settings serve for three minutes; the 14-karat preview rounds to the step', () => {
  const fresh = (now: number) => hesapAyariTazeMi(1_000_000, now);
  expect([fresh(1_179_999), fresh(1_180_000), hesapAyariTazeMi(null, 5)]).toEqual([true, false, false]);
  expect([ondortAlisOnizle(2500, 0.585), ondortAlisOnizle(2500, 0.5, 100)]).toEqual([1460, 1300]);
});
