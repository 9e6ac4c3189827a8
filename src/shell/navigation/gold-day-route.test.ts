import { altinGunuPencereMi } from './gold-day-route';

test.each([
  ['', undefined, false],
  ['altin-gunu', undefined, false],
  ['(tabs) altin-gunu', undefined, false],
  ['(tabs) altin-gunu giris altin-gunu', undefined, true],
  ['(tabs) altin-gunu giris altin-gunu', '1', false],
  ['(tabs) giris altin-gunu', 'unknown', false],
])('in "%s" the route of key %p is a window: %p', (names, key, expected) => {
  const routes = names.split(' ').map((name, i) => ({ name, key: String(i) }));
  expect(altinGunuPencereMi(routes, key)).toBe(expected);
});
