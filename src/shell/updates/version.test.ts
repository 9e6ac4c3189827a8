import { surumKucukMu } from './version';

test('versions compare part by part, as numbers', () => {
  const kucuk = [
    ['1.9', '1.10'],
    ['2.0.1-beta', '2.0.2'],
    ['2', '2.0.1'],
  ] as const;
  const degil = [
    ['2.0', '2'],
    ['2', '2.0'],
    ['2.0.1-beta', '2.0.1'],
    ['10', '9.9'],
  ] as const;
  expect(kucuk.filter(([a, b]) => !surumKucukMu(a, b))).toEqual([]);
  expect(degil.filter(([a, b]) => surumKucukMu(a, b))).toEqual([]);
});
