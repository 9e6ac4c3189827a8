import { urunFormu, urunGovdesi } from './form/values';
import { urunDurumlari, vitrinDoluMu } from './rules';

test.each([
  ['1.250', 'tl', 1250],
  ['-1.250,5', 'tl', -1250.5],
  ['1.250.000 ₺', 'tl', 1_250_000],
  ['1,250', 'tl', 1.25],
  ['12.5', 'tl', 12.5],
  ['0.250', 'tl', 0.25],
  ['1.2500', 'tl', 1.25],
  ['₺1.250', 'tl', 1250],
  ['1 250,5', 'tl', 1250.5],
  ['− 100', 'tl', -100],
  ['1.250', 'yuzde', 1.25],
  ['%10', 'yuzde', 10],
  ['-%2,5', 'yuzde', -2.5],
  ['', 'tl', 0],
  ['1e999', 'tl', 0],
] as const)('the workmanship "%s" in %s is %d, and is saved back unchanged', (iscilik, iscilikTip, value) => {
  const body = urunGovdesi({ ...urunFormu(null), iscilik, iscilikTip });
  expect(body.iscilik).toBe(value);
  expect(urunGovdesi(urunFormu({ id: 1, ...body }))).toEqual(body);
});

test('a workmanship typed as "%10" is ten percent, also while the lira chip is the chosen one', () => {
  expect(urunGovdesi({ ...urunFormu(null), iscilik: '%10' })).toMatchObject({
    iscilik: 10,
    iscilikTip: 'yuzde',
  });
});

test('a lira workmanship with three decimals does not come back a thousand times larger', () => {
  expect(urunGovdesi(urunFormu({ id: 1, name: 'a', iscilik: 1.125 })).iscilik).toBe(1.125);
});

test.each([
  ['8,5', 8.5],
  [' 8 gr', 8],
  ['1.250', 1.25],
  ['0', null],
  ['-2', null],
  ['gr', null],
])('the weight "%s" is %s', (gram, value) =>
  expect(urunGovdesi({ ...urunFormu(null), gram }).gram).toBe(value),
);

test('a hidden product counts against adding, but takes no place in the window', () => {
  const products = [true, false, undefined, true].map((active, id) => ({ id, name: '', active }));
  expect(urunDurumlari({ products, limit: 2, acik: true })).toEqual([
    'yayinda',
    'gizli',
    'yayinda',
    'sinirDisi',
  ]);
  expect(urunDurumlari({ products, limit: 2 })).not.toContain('sinirDisi');
  expect(urunDurumlari({ products, acik: true })).not.toContain('sinirDisi');
  expect([4, 5, undefined].map((limit) => vitrinDoluMu({ products, limit }))).toEqual([true, false, false]);
});
