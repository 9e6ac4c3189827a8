import { formatTL, sayiYaz } from './numbers';

test.each([
  [12.3, '12,30 ₺'],
  [999.99, '999,99 ₺'],
  [999.995, '1.000,00 ₺'],
  [1000, '1.000 ₺'],
  [1234.5, '1.235 ₺'],
  [1.005, '1,01 ₺'],
  [12_345_678.4, '12.345.678 ₺'],
  [-1500, '-1.500,00 ₺'],
  [-0.001, '0,00 ₺'],
  [Number.NaN, '—'],
  ['5', '—'],
  [null, '—'],
])('formatTL(%p) is %s', (tutar, metin) => {
  expect(formatTL(tutar)).toBe(metin);
});

test.each([
  [1e21, {}, '1.000.000.000.000.000.000.000'],
  [1.5e-7, { enCok: 8 }, '0,00000015'],
  [1234.5, { enAz: 2, binlik: false }, '1234,50'],
  [2.5, { enCok: 0 }, '3'],
  [-2.5, { enCok: 0 }, '-3'],
  [0.1 + 0.2, { enAz: 0, enCok: 3 }, '0,3'],
  [99.996, { enAz: 0, enCok: 2 }, '100'],
])('sayiYaz(%p, %p) is %s', (sayi, bicim, metin) => {
  expect(sayiYaz(sayi, bicim)).toBe(metin);
});
