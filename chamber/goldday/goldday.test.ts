/** @jest-environment node */
import { HOUR, testChamber } from '../test-chamber';

const { chamber } = testChamber();
const DAY = 24 * HOUR;

const uyeler = ['a', 'b', 'c'].map((id) => ({ id, ad: id }));
/**
 * The chamber's clock starts on 10 December 2026, so the turn of a is ten days off, and the weekly
 * turns of b and c fall on 27 December and 3 January.
 */
const grup = {
  ad: '<Gün>',
  birim: 'TL',
  miktar: 5,
  baslangic: '2026-12-20',
  siklik: 'hafta',
  uyeler,
  getirenler: {},
};

async function send(method: string, path: string, body?: object, key?: string) {
  // No key leaves the header out, while an empty key still sends it; the mark route tells a
  // participant from the owner by that difference.
  const headers: Record<string, string> = key === undefined ? {} : { 'X-Gun-Anahtar': key };
  const response = await fetch(`${chamber.url}/api/gun${path}`, {
    method,
    headers,
    body: JSON.stringify(body),
  });
  return { http: response.status, ...(await response.json()) };
}

async function create(more = {}) {
  const { kod, anahtar, guncelleme } = await send('POST', '', { grup: { ...grup, ...more } });
  return { path: `/${kod}`, anahtar, guncelleme };
}

test('a copy keeps the known fields alone, and gives no key to its readers', async () => {
  const { path, guncelleme } = await create({
    gizli: 1,
    uyeler: uyeler.map((uye) => ({ ...uye, tel: '05' })),
  });
  expect(path).toMatch(/^\/[a-z2-9]{8}$/);
  // The exact match fails if gizli, tel or anahtar is in the answer.
  expect(await send('GET', path)).toEqual({ http: 200, status: true, grup, guncelleme });
  expect(await (await fetch(`${chamber.url}/gun${path}`)).text()).toContain('&#60;Gün&#62;');
  expect((await fetch(`${chamber.url}/gun/yokyokyo`)).status).toBe(404);
});

test.each([
  { ad: ' ' },
  { miktar: 0 },
  { birim: 'X' },
  { siklik: 'yil' },
  { uyeler: [uyeler[0], uyeler[0]] },
])('%j is refused', async (more) =>
  expect((await send('POST', '', { grup: { ...grup, ...more } })).http).toBe(400),
);

test('only the key changes or deletes it', async () => {
  const { path, anahtar } = await create();
  for (const key of [undefined, '', 'yanlis']) {
    expect((await send('PUT', path, { grup }, key)).http).toBe(403);
    expect((await send('DELETE', path, undefined, key)).http).toBe(403);
  }
  expect((await send('DELETE', path, undefined, anahtar)).http).toBe(200);
  expect((await send('GET', path)).http).toBe(404);
});

test('a plain update keeps the marks of those who stay, a whole one replaces them', async () => {
  const { path, anahtar, guncelleme } = await create({ getirenler: { a: ['b', 'c'], c: ['a'] } });
  const fewer = { ...grup, uyeler: uyeler.slice(0, 2), getirenler: { b: ['a'] } };
  const plain = await send('PUT', path, { grup: fewer }, anahtar);
  const whole = await send('PUT', path, { grup: fewer, isaretlerDahil: true }, anahtar);
  // The plain update ignores the sent b: [a] and drops the old marks by or for c, who has left, so
  // a: [b, c] becomes a: [b]. The whole one stores what was sent.
  expect([plain.getirenler, whole.getirenler]).toEqual([{ a: ['b'] }, { b: ['a'] }]);
  expect(new Set([guncelleme, plain.guncelleme, whole.guncelleme]).size).toBe(3);
});

test('a participant marks only around the turn; the owner always', async () => {
  const { path, anahtar } = await create();
  const start = chamber.now;
  const mark = async (day: number, key?: string, uye = 'b') => {
    chamber.now = start + day * DAY;
    return (await send('POST', `${path}/isaret`, { alan: 'a', uye, getirdi: true }, key)).http;
  };
  // The turn on 20 December is day 10: marking opens two days before it and ends after the eighth
  // day past it.
  expect([await mark(7), await mark(8), await mark(18), await mark(19)]).toEqual([403, 200, 200, 403]);
  // A wrong key is refused even on day 10, when the same mark without a key would pass.
  expect([await mark(0, anahtar), await mark(10, 'yanlis')]).toEqual([200, 403]);
  expect([await mark(10, anahtar, 'a'), await mark(10, anahtar, 'x')]).toEqual([400, 400]);
});

test.each([
  ['2026-12-20', 85],
  ['2020-01-01', 60],
])('a copy that begins on %s is gone after %i days', async (baslangic, days) => {
  const { path } = await create({ baslangic });
  // In the first case the last good day is 84, which is 60 days after the last turn on 3 January
  // (day 24). With a start long past, the copy is still there on day 59 after its creation.
  chamber.now += (days - 1) * DAY;
  expect((await send('GET', path)).http).toBe(200);
  chamber.now += DAY;
  expect((await send('GET', path)).http).toBe(404);
});
