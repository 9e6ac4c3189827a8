import {
  bildirimKaydiYenilenmeli,
  olayAnahtariOnbellegi,
  olayAnahtariYanitiSinifla,
  olayDususuEtkinHesabinMi,
} from './event-key';

const DESEN = /^[0-9a-f]{32}$/;
const ANAHTAR = 'a1'.repeat(16);
const DAKIKA = 60_000;
const SIMDI = 1_700_000_000_000;

test.each([
  ['fresh', ANAHTAR, 59, [true, ANAHTAR, ANAHTAR]],
  ['only a fallback', ANAHTAR, 61, [false, null, ANAHTAR]],
  ['gone', ANAHTAR, 25 * 60, [false, null, null]],
  ['no key, trusted', null, 5 * 60, [true, null, null]],
  ['no key, asked again', null, 7 * 60, [false, null, null]],
  ['from the future', ANAHTAR, -1, [false, null, null]],
  ['malformed', 'A1', 1, [false, null, null]],
])('a kept event key is %s', (_, anahtar, dakika, beklenen) => {
  const kayit = { jid: 12, anahtar, at: SIMDI - dakika * DAKIKA };
  const sinirlar = { yoklama: 3_600_000, gecerlilik: 86_400_000, yok: 21_600_000 };
  expect(Object.values(olayAnahtariOnbellegi(kayit, 12, SIMDI, DESEN, sinirlar))).toEqual(beklenen);
  expect(olayAnahtariOnbellegi(kayit, 13, SIMDI, DESEN, sinirlar).yedek).toBeNull();
});

test.each([
  [200, { anahtar: ANAHTAR }, 'anahtar'],
  [200, {}, 'yok'],
  [401, null, 'oturumDustu'],
  [403, { code: 'KURULUM_GEREKLI' }, 'gecici'],
  [403, {}, 'yok'],
  [404, {}, 'yok'],
  [500, {}, 'gecici'],
])('the answer %i %j is "%s"', (durum, govde, beklenen) => {
  expect(olayAnahtariYanitiSinifla(durum, govde, DESEN)).toBe(beklenen);
});

test('the registration is renewed for another jeweler, not for the same one', () => {
  expect(bildirimKaydiYenilenmeli(true, 12, true, 13)).toBe(true);
  expect(bildirimKaydiYenilenmeli(true, 12, true, 12)).toBe(false);
  expect(bildirimKaydiYenilenmeli(true, null, true, 13)).toBe(false);
  expect(bildirimKaydiYenilenmeli(false, 12, false, 13)).toBe(false);
  expect(bildirimKaydiYenilenmeli(true, 12, false, null)).toBe(true);
  expect([olayDususuEtkinHesabinMi('a', 'b'), olayDususuEtkinHesabinMi('a', null)]).toEqual([false, true]);
});
