/** @jest-environment node */
import '../testing';
import { piyasaBekleSn, piyasaCoz } from '@/core/api/market';
import { readRecord } from '@/core/base/readers';
import { type Chamber, startChamber } from '../server';

const PATH = '/api/jeweler/piyasa';
/** A clock that stands: the age of a quote must not depend on how busy the machine is. */
const NOW = Date.now();
let chamber: Chamber;

// Each test gets a chamber of its own, so a quote set by hand or a fault in one cannot reach the
// next.
beforeEach(async () => {
  chamber = await startChamber({ now: () => NOW, passwords: { kuyumcu: 'altin-gun' } });
});
afterEach(() => chamber.close());

/**
 * Without a username the request carries no Authorization header, which is how a stranger is
 * played. With one, it logs in first and sends the token it was given.
 */
async function market(username?: string) {
  const headers: Record<string, string> = {};
  if (username) {
    const body = JSON.stringify({ username, password: 'altin-gun' });
    const login = await fetch(`${chamber.url}/api/jeweler/login`, { method: 'POST', body });
    headers.Authorization = `Bearer ${(await login.json()).token}`;
  }
  const response = await fetch(chamber.url + PATH, { headers });
  return { response, body: readRecord(await response.json()) };
}

test('the live market answers a jeweler in groups, and follows what is quoted', async () => {
  // Only the selling price is given, so the buying price stays as it was, while the day's high
  // rises to 47.5 and the quote's time becomes now. With the standing clock its age is exactly 0.
  chamber.world.market.kote('USDTRY', { satis: 47.5 });
  const { gruplar, eskiSema } = piyasaCoz((await market('isiklar')).body);
  expect([eskiSema, gruplar.map(({ id }) => id)]).toEqual([
    false,
    ['altin', 'ayar', 'sarrafiye', 'doviz', 'metal', 'diger'],
  ]);
  // Looked up across all groups, so the check does not depend on which group holds the dollar.
  const dollar = gruplar.flatMap(({ kalemler }) => kalemler).find(({ id }) => id === 'USDTRY');
  expect(dollar).toMatchObject({ satis: 47.5, yuksek: 47.5, yasSn: 0 });
  for (const { alis, satis, yuksek, dusuk } of gruplar.flatMap(({ kalemler }) => kalemler)) {
    expect(alis).toBeLessThanOrEqual(satis ?? 0);
    expect(yuksek).toBeGreaterThanOrEqual(satis ?? 0);
    expect(dusuk).toBeLessThanOrEqual(satis ?? 0);
  }
});

test('it is closed to strangers and to the management account, and can ask to be left alone', async () => {
  // The 401 comes from having no login; the 403 comes after a good login, from the route's check
  // for accounts hidden in the directory.
  expect((await market()).response.status).toBe(401);
  expect((await market('fiyatmasasi')).response.status).toBe(403);
  // Uses an account that would otherwise be let in, so the 429 can only come from the fault.
  chamber.world.ariza(PATH, { tur: 'durum', durum: 429, basliklar: { 'ratelimit-reset': '20' } });
  const { response } = await market('isiklar');
  expect([response.status, piyasaBekleSn(response.headers)]).toEqual([429, 20]);
});
