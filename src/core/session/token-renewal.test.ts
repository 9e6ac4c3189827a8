import {
  jetonYenilemeBasladi,
  jetonYenilemeBitti,
  oturumDususuYoksayilsinMi,
  yeniJetonOku,
} from './token-renewal';

test('a token is excused while it is renewed, and afterwards only when it was really replaced', () => {
  jetonYenilemeBasladi('eski.a.b');
  expect(oturumDususuYoksayilsinMi('eski.a.b')).toBe(true);
  jetonYenilemeBitti('eski.a.b');
  expect(oturumDususuYoksayilsinMi('eski.a.b')).toBe(false);
  jetonYenilemeBitti('eski.a.b', 'eski.a.b');
  expect(oturumDususuYoksayilsinMi('eski.a.b')).toBe(false);
  jetonYenilemeBasladi('eski.a.b');
  jetonYenilemeBitti('eski.a.b', 'yeni.a.b');
  expect(oturumDususuYoksayilsinMi('eski.a.b')).toBe(true);
  expect(oturumDususuYoksayilsinMi('yeni.a.b')).toBe(false);
  expect(oturumDususuYoksayilsinMi(null)).toBe(false);
});

test('only the last 20 replaced tokens are remembered, and a repeated one takes no second place', () => {
  for (let i = 1; i <= 20; i++) jetonYenilemeBitti(`t${i}`, 'cikis');
  jetonYenilemeBitti('t1', 'cikis');
  expect(oturumDususuYoksayilsinMi('t1')).toBe(true);
  jetonYenilemeBitti('t21', 'cikis');
  expect(oturumDususuYoksayilsinMi('t1')).toBe(false);
  expect(oturumDususuYoksayilsinMi('t2')).toBe(true);
  expect(oturumDususuYoksayilsinMi('t21')).toBe(true);
});

test.each([
  [{ token: 'a.b-_.9' }, 'a.b-_.9'],
  [{ token: `${'a'.repeat(4091)}.b.c` }, `${'a'.repeat(4091)}.b.c`],
  [{ token: `${'a'.repeat(4092)}.b.c` }, null],
  [{ token: 'a..c' }, null],
  [{ token: 'a.b.c\n' }, null],
  [{ token: 5 }, null],
  [{}, null],
  [null, null],
])('the new token of a reply %#', (yanit, beklenen) => {
  expect(yeniJetonOku(yanit)).toBe(beklenen);
});
