import { esikSatiri, esikTutari } from './threshold';

test.each([
  [0.75, 1, '0,75'],
  [0.75, 5, '3,75'],
  [0.75, 10, '7,5'],
  [1, 10, '10'],
])('%s of the step %s is %s', (oran, adim, text) => expect(esikTutari(oran, adim)).toBe(text));

test.each([
  [-1, 5],
  [null, 5],
  [Number.NaN, 5],
  [1, 0],
])('no row for the ratio %s and the step %s', (oran, adim) => expect(esikSatiri(oran, adim)).toBeNull());

test('the ratio being sent is the one shown, also when it is "off"', () => {
  const on = esikSatiri(0, 5, { bekleyen: 0.75, taslakAdim: 10 });
  expect(on).toMatchObject({
    yazi: 'Değişim eşiği: 3,75 ₺',
    gonderiliyor: true,
    taslakNotu: 'Taslaktaki adım (10 ₺) yayına alınınca eşik 7,5 ₺ olur',
  });
  expect(on?.cipler.map((cip) => cip.secili)).toEqual([false, true, false]);
  expect(esikSatiri(1, 5, { bekleyen: 0, taslakAdim: 10 })).toMatchObject({
    yazi: 'Değişim eşiği: Kapalı',
    gonderiliyor: true,
    taslakNotu: '',
  });
});
