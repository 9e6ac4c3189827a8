/** @jest-environment node */
import { parseJson, readRecord } from '@/core/base/readers';
import type { Subject } from '../base/subject';
import { DEMO_CODE } from '../goldday/demo';
import * as subjects from '../subjects';
import { testChamber } from '../test-chamber';
import { tokenOf } from '../test-tokens';
import { type Caller, LOGINS, RIGHTS, STRANGERS } from './table';

const { chamber, call } = testChamber();

const ALL_PERMISSIONS = { doviz: true, altinFiyat: true, kapaliMakas: true, tvDuyuru: true };
/**
 * The same value for all five sections; tests then override a single one by spreading over the
 * result.
 */
const sections = (on: boolean) => ({ vitrin: on, magaza: on, istatistik: on, doviz: on, kapaliMakas: on });
/**
 * The ids of the shops behind the logins isiklar, cinaralti, ustaoglu and fiyatmasasi.
 */
const [SHOP, OTHER_SHOP, NEW_SHOP, DESK] = [1, 2, 9, 17];

const shop = (id: number) => chamber.world.members.jewelers.get(id)!;
const employee = () =>
  chamber.world.accounts.jewelerUsers.find(({ username }) => username === 'isiklarayse')!;
const token = (name: string) => tokenOf(chamber.world, name);
const proxy = async (id: number, admin = token('yonetici')): Promise<string> =>
  (await call(`/api/admin/jewelers/${id}/vekil`, admin, {})).token;

/**
 * Returns the token that it has just ended, so that a test can go on to present it.
 */
function revoked(session: string) {
  chamber.world.accounts.jetonIptal(session);
  return session;
}

/**
 * Writes to the one employee record that trustedEmployee and bareEmployee share, so the grants
 * hold until the next call sets them again.
 */
function employeeWith(perms: ReturnType<typeof sections>) {
  employee().perms = perms;
  return token('isiklarayse');
}

// OTHER_SHOP is left out on purpose of this list: the table counts on a shop without permissions.
// Fresh copies keep one test's change from reaching ALL_PERMISSIONS.
beforeEach(() => {
  for (const id of [SHOP, NEW_SHOP, DESK]) shop(id).yetkiler = { ...ALL_PERMISSIONS };
});

/** Asked anew for each request, since some endpoints end sessions. */
const TOKENS: Record<Caller, () => string | null | Promise<string>> = {
  noToken: () => null,
  // Header and payload of the admin's token with the signature of the jeweler's: each part is
  // genuine, but they don't belong together.
  forged: () => token('yonetici').replace(/[^.]+$/, token('isiklar').split('.')[2]!),
  revokedOwner: () => revoked(token('isiklar')),
  revokedAdmin: () => revoked(token('yonetici')),
  // The admin's token is kept in a variable because the session that opened the proxy must be the
  // very one that is ended. The proxy's token itself is never revoked; it has to fall with its
  // parent.
  async lapsedProxy() {
    const admin = token('yonetici');
    const session = await proxy(SHOP, admin);
    revoked(admin);
    return session;
  },
  owner: () => token('isiklar'),
  trustedEmployee: () => employeeWith(sections(true)),
  bareEmployee: () => employeeWith(sections(false)),
  proxy: () => proxy(SHOP),
  otherShop: () => token('cinaralti'),
  management: () => token('fiyatmasasi'),
  newcomer: () => token('ustaoglu'),
  secondAdmin: () => token('sekreter'),
  superAdmin: () => token('yonetici'),
};

/**
 * The table opens both login doors to everyone, and the walk reads a 401 as a closed door. So
 * these two get a login that works instead of an empty body.
 */
const CREDENTIALS: Record<string, object> = {
  'POST /api/jeweler/login': { username: 'oztasli', password: 'altin-gun' },
  'POST /api/admin/login': { username: 'sekreter', password: 'oda-baskani', from: 'admin' },
};

/** An empty request for a record that doesn't exist: whoever is told that much has been let in. */
async function knock(door: string, session: string | null) {
  // "islem durum" becomes POST /yonetim with the body {"islem":"durum"}. A door such as "PUT
  // /api/jeweler/profile" is split at the space, and its body is {} because JSON.stringify drops
  // the undefined `islem`.
  const islem = /^islem (.+)/.exec(door)?.[1];
  const [method, route = ''] = islem ? ['POST', '/yonetim'] : door.split(' ');
  const ownId = chamber.world.accounts.sessions.read(session ?? '')?.id;
  // The special cases must come before the general replacement by 0. The gold day has to be a real
  // one, since the table expects its PUT and DELETE to be refused and not to end in a 404; the
  // password route takes the caller's own id, as an admin may change no other.
  const path = route
    .replace('/gun/:kod', `/gun/${DEMO_CODE}`)
    .replace('/users/:id/password', `/users/${ownId}/password`)
    .replace(/:\w+/g, '0');
  const response = await fetch(chamber.url + path, {
    method,
    headers: session ? { Authorization: `Bearer ${session}` } : {},
    body: method === 'GET' ? undefined : JSON.stringify(CREDENTIALS[door] ?? { islem }),
  });
  return { http: response.status, message: readRecord(parseJson(await response.text())).message };
}

const routes = () => chamber.world.routes().flatMap((family) => Object.keys(family));

// Both lists are sorted and compared whole, so a new route without a row, a row without a route
// and a door listed twice all fail here.
test('every route and every operation stands in the table, once', () => {
  const operations = Object.values<Subject>(subjects).flatMap((each) => Object.keys(each.operations ?? {}));
  const doors = [...routes(), ...operations.map((name) => `islem ${name}`)];
  expect(RIGHTS.flatMap(({ may }) => may).sort()).toEqual(doors.sort());
});

test.each([...STRANGERS, ...LOGINS])('%s gets what the table gives, and no more', async (caller) => {
  // A 401 logs the app out: a missing right must never look like one.
  const refusals = LOGINS.some((login) => login === caller) ? [403] : [401, 403];
  // Faults are gathered and compared at the end, so one run shows each wrong door of this caller
  // and not just the first.
  const faults: string[] = [];
  for (const { why, who, may } of RIGHTS)
    for (const door of may) {
      const { http, message } = await knock(door, await TOKENS[caller]());
      // Let in means anything but 401, 403 or a server error: a 400 or 404 for the empty request
      // is fine. A refusal must also carry a message.
      const isRight = who.includes(caller)
        ? http !== 401 && http !== 403 && http < 500
        : refusals.includes(http) && !!message;
      if (!isRight) faults.push(`${door}: ${http} ${message ?? ''} (${why})`);
    }
  expect(faults).toEqual([]);
});

test.each([
  ['magaza', 'PUT /api/jeweler/profile'],
  ['vitrin', 'POST /api/jeweler/products'],
  ['doviz', 'PUT /api/jeweler/doviz-fark'],
  ['kapaliMakas', 'PUT /api/kuyumcu/kapali-makas'],
])('no other section stands in for an employee’s %s', async (section, door) => {
  // The later key wins in the spread: for 'magaza' the employee holds the other four sections and
  // lacks just this one.
  expect((await knock(door, employeeWith({ ...sections(true), [section]: false }))).http).toBe(403);
});

test.each([
  ['doviz', 'PUT /api/jeweler/doviz-fark'],
  ['kapaliMakas', 'PUT /api/kuyumcu/kapali-makas'],
  ['altinFiyat', 'POST /api/jeweler/altin-ayar'],
  ['tvDuyuru', 'POST /api/jeweler/tv-duyurular'],
])('no other permission, and no grant, stands in for a shop’s %s', async (permission, door) => {
  shop(SHOP).yetkiler = { ...ALL_PERMISSIONS, [permission]: false };
  // Both callers are tried because the shop's permission comes before the employee's grant: even
  // one with every section is refused.
  for (const caller of ['owner', 'trustedEmployee'] as const)
    expect((await knock(door, await TOKENS[caller]())).http).toBe(403);
});

describe('what is one shop’s is no other’s', () => {
  const VIEWS = ['me', 'products', 'stories', 'tv-duyurular', 'users', 'kampanyalar'];
  // What the first shop's owner sees in six views. Taken before and after foreign requests, it
  // shows whether any of them left a trace.
  const holdings = () => Promise.all(VIEWS.map((view) => call(`/api/jeweler/${view}`, token('isiklar'))));

  /** Sound requests for the first shop's records, in an order in which its owner can make them all. */
  function requests(): [route: string, id: unknown, body?: object][] {
    // The list is complete before its first request is sent, so the deletions in it can't upset
    // the lookups. A record that isn't found gives an undefined id, which the owner's own round
    // would expose, since it expects 200 throughout.
    const { announcements, stories, invites } = chamber.world;
    const product = shop(SHOP).products[0]?.id;
    const story = stories.live().find(({ jewelerId }) => jewelerId === SHOP)?.id;
    const tv = announcements.all.find(({ olusturan }) => olusturan === SHOP)?.id;
    const pin = invites.campaigns.find(({ baslik }) => baslik === 'Komşunu Çağır')?.winners[0]?.pin;
    return [
      ['PUT /api/jeweler/products/:id', product, { active: false }],
      ['DELETE /api/jeweler/products/:id', product],
      ['DELETE /api/jeweler/stories/:id', story],
      ['PUT /api/jeweler/tv-duyurular/:id', tv, { aktif: false }],
      ['DELETE /api/jeweler/tv-duyurular/:id', tv],
      ['PUT /api/jeweler/users/:id/perms', employee().id, { perms: { magaza: true } }],
      ['POST /api/jeweler/users/:id/reset-password', employee().id],
      ['DELETE /api/jeweler/users/:id', employee().id],
      ['POST /api/jeweler/kampanya/teslim-dogrula', null, { pin }],
      ['POST /api/jeweler/kampanya/teslim', null, { pin }],
    ];
  }

  // ['DELETE /api/jeweler/products/:id', 7] is sent as DELETE /api/jeweler/products/7. The prize
  // routes have no :id, so their null goes nowhere.
  function send([route, id, body]: ReturnType<typeof requests>[number], session: string) {
    const [method, path = ''] = route.split(' ');
    return call(path.replace(':id', String(id)), session, body, method);
  }

  // With every permission in hand, the other shop can be turned away only because the record isn't
  // its own; otherwise a 403 for the missing right would hide that.
  beforeEach(() => {
    shop(OTHER_SHOP).yetkiler = { ...ALL_PERMISSIONS };
  });

  // A new route with a parameter must get a request above. The reverse doesn't hold: the prize
  // routes name their record in the body and are extra.
  test('every jeweler’s route that names a record is tried', () => {
    const naming = routes().filter((route) => /\/api\/(jeweler|kuyumcu)\/.*:/.test(route));
    expect(requests().map(([route]) => route)).toEqual(expect.arrayContaining(naming));
  });

  test('its ids and prize codes are unknown to another shop, and to a proxy in that one', async () => {
    const before = await holdings();
    for (const request of requests()) {
      const [route, id] = request;
      // An id in the path must give 404, a foreign pin in the body 400. The route stands in both
      // arrays so that a failure names it.
      expect([route, (await send(request, token('cinaralti'))).http]).toEqual([route, id ? 404 : 400]);
      // Only `status: false` is asked of the proxy, as some of these routes refuse it before any
      // record is looked up.
      expect([route, (await send(request, await proxy(OTHER_SHOP))).status]).toEqual([route, false]);
    }
    expect(await holdings()).toEqual(before);
    // The owner's success comes last and proves the requests sound: without it, the refusals above
    // could be due to a mistake in them.
    for (const request of requests())
      expect([request[0], (await send(request, token('isiklar'))).http]).toEqual([request[0], 200]);
  });

  test('an id in a body or a query leads to no other shop, and a profile carries no rights', async () => {
    const before = await holdings();
    const other = token('cinaralti');
    const foreign = { id: SHOP, jewelerId: SHOP };
    const sira = shop(SHOP).products.map(({ id }) => id);
    await call('/api/jeweler/products/sira', other, { ...foreign, sira: sira.reverse() }, 'PUT');
    await call('/api/jeweler/products', other, { ...foreign, name: 'Yüzük' });
    await call('/api/jeweler/profile', other, { ...foreign, address: 'İskele' }, 'PUT');
    expect(await holdings()).toEqual(before);

    // The added query must change nothing: the answer has to equal the one to the bare path.
    for (const view of [...VIEWS, 'stats']) {
      const path = `/api/jeweler/${view}`;
      expect(await call(`${path}?id=${SHOP}&jewelerId=${SHOP}`, other)).toEqual(await call(path, other));
    }

    // A copy is needed because shop() hands out the live record, which would always equal itself.
    const plain = structuredClone(shop(5));
    const wishes = { membership: 'premium', yetkiler: ALL_PERMISSIONS, ekstraVitrin: 50, oneCikan: true };
    await call('/api/jeweler/profile', token('oztasli'), wishes, 'PUT');
    expect(shop(5)).toEqual(plain);
  });

  // Each admin aims at the other's id. The current password sent is the one that sekreter logs in
  // with, so in the second request only the id stands in the way.
  test('an admin changes no password but the own', async () => {
    const body = { currentPassword: 'oda-baskani', password: 'baska-sifre' };
    expect((await call('/api/admin/users/1/password', token('sekreter'), body, 'PUT')).http).toBe(403);
    expect((await call('/api/admin/users/2/password', token('yonetici'), body, 'PUT')).http).toBe(403);
  });
});
