import { buyukler, cokBuyukler, denetle, gecerlilik } from './checks';
import { ORNEK_HAM, ornekKural } from './example';
import { uygula } from './pricing';
import { kuyumcuYuvarlaHatasi, YUVARLA_METNI, yuvarlaSecenekleri } from './rounding-steps';

const published = ornekKural();

test.each([
  ['a22', 'fark', 360, null],
  ['a22', 'fark', 365, '22 Ayar: satış alıştan yüksek olmalı'],
  ['ceyrek', 'milyem', 0, 'Çeyrek: fiyat sıfırdan büyük olmalı'],
  ['besli', 'fark', 0, 'Beşli: satış alıştan yüksek olmalı'],
] as const)('%s with %s %d: %s', (id, alan, deger, message) => {
  expect(gecerlilik(uygula(published, id, alan, deger, ORNEK_HAM), ORNEK_HAM)).toBe(message);
});

// The gram sells for 4400, with a spread of 100.
test.each([
  [144, 'tamam', [], []],
  [145, 'uyari', ['gram'], []],
  [980, 'uyari', ['gram'], []],
  [981, 'hata', ['gram'], ['gram']],
])('exactly 1 %% and 20 %% pass: a spread of %d is %s', (fark, tur, large, tooLarge) => {
  const draft = uygula(published, 'gram', 'fark', fark, ORNEK_HAM);
  expect(denetle(published, draft, 'gram', ORNEK_HAM)).toMatchObject({ tur, da: 0, ds: fark - 100 });
  expect(buyukler(published, draft, ORNEK_HAM)).toEqual(large);
  expect(cokBuyukler(published, draft, ORNEK_HAM)).toEqual(tooLarge);
});

test('a bound coin moves as far as its source', () => {
  const draft = uygula(published, 'ata', 'alis', 29_000, ORNEK_HAM);
  expect(buyukler(published, draft, ORNEK_HAM)).toEqual(['ata', 'besli']);
});

test('a jeweler keeps an odd published step but picks no other', () => {
  expect(yuvarlaSecenekleri('kuyumcu', 'ata', 25, 25)).toEqual([5, 10, 20, 25, 50, 100]);
  expect(yuvarlaSecenekleri('kuyumcu', 'besli', 50, 50)).toEqual([5, 10, 20, 50, 100]);
  expect(yuvarlaSecenekleri('super', 'besli', 25, 50)).toEqual([5, 10, 20, 50, 100, 250]);
  const draft = ornekKural(({ u }) => {
    u.ata.adim = u.gram.adim = 250;
  });
  expect(kuyumcuYuvarlaHatasi(published, published)).toBeNull();
  expect(kuyumcuYuvarlaHatasi(published, draft)).toBe(`Ata, 24 Ayar 1 Gram: ${YUVARLA_METNI}`);
});
