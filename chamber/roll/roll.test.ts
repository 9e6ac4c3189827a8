/** @jest-environment node */
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();
const [JEWELERS, SETTINGS] = ['/api/admin/jewelers', '/api/admin/paket-ayarlari'];
/**
 * Looks a shop up in the public directory, so undefined means that customers don't see it.
 */
const shop = async (id: number) =>
  (await call('/api/jewelers')).jewelers.find((each: { id: number }) => each.id === id);

// The twin is found by name alone, despite the capitals and the empty phone. `force` then creates
// it all the same.
test('a new jeweler starts passive with a login, and a twin needs force', async () => {
  const token = await adminLogin();
  const body = { name: 'IŞIKLAR KUYUMCULUK', phone: '', membership: 'premium' };
  expect(await call(JEWELERS, token, body)).toMatchObject({
    http: 409,
    eslesen: [{ id: 1, nedenler: ['ad'] }],
  });
  const { jeweler, credentials } = await call(JEWELERS, token, { ...body, force: true });
  expect(await shop(jeweler.id)).toBeUndefined();
  expect(credentials.username).toMatch(/^[a-z0-9]+$/);
  expect(await call('/api/jeweler/login', null, credentials)).toMatchObject({ mustChangePassword: true });
  // The password is shown in the answer once and must not stay behind in the activity log.
  expect(JSON.stringify(chamber.world.activity.entries)).not.toContain(credentials.password);
});

test('a reset ends the sessions of owner and staff, a deletion their logins, and time a proxy', async () => {
  const token = await adminLogin();
  // All three sessions are opened before the reset and the deletion, as the test is about tokens
  // that were valid until then.
  const sessions = [await login('isiklar'), await login('isiklarayse'), await login('oztasli')];
  expect(await call(`${JEWELERS}/1/reset-password`, token, {})).toMatchObject({
    calisanlar: [{ username: 'isiklarayse' }],
  });
  await call(`${JEWELERS}/5`, token, undefined, 'DELETE');
  for (const session of sessions) expect((await call('/api/jeweler/me', session)).http).toBe(401);
  expect([await login('isiklar'), await login('oztasli')]).toEqual([undefined, undefined]);

  const proxy = (await call(`${JEWELERS}/2/vekil`, token, {})).token;
  // The two steps bracket the proxy's life: it still works after 1.9 hours and is dead after 2.1.
  chamber.now += 1.9 * HOUR;
  expect((await call('/api/jeweler/me', proxy)).http).toBe(200);
  chamber.now += 0.2 * HOUR;
  expect((await call('/api/jeweler/me', proxy)).http).toBe(401);
});

test('bad values, a sponsor’s change of kind and the other role’s reach are refused', async () => {
  const token = await adminLogin();
  // Issued directly for the second admin, whose role is the ordinary one.
  const clerk = chamber.world.accounts.sessions.issue({ id: 2, username: 'sekreter', role: 'admin' });
  // The last two rows belong together: the clerk may end a highlight but not grant it. The body is
  // repeated in the comparison so that a failure shows its row.
  for (const [by, id, body, http] of [
    [token, 1, { name: 'Başka' }, 400],
    [token, 1, { ekstraVitrin: 201 }, 400],
    [token, 1, { rehberdeGizli: true }, 409],
    [token, 999, { active: true }, 404],
    [clerk, 1, { yetkiler: { doviz: false } }, 403],
    [clerk, 1, { oneCikan: true }, 403],
    [clerk, 1, { oneCikan: false }, 200],
  ] as const)
    expect([body, (await call(`${JEWELERS}/${id}`, by, body, 'PUT')).http]).toEqual([body, http]);
  expect((await call(SETTINGS, clerk)).http).toBe(403);
});

test('a member left out of the ranking drops, and nobody outside learns why', async () => {
  const token = await adminLogin();
  await call(SETTINGS, token, { premiumSira: 'takipci' }, 'PUT');
  expect((await shop(2)).rehberSira).toBe(1);
  // Only the flag changes between the two readings, so the fall from first to fifth place is its
  // doing.
  await call(`${JEWELERS}/2`, token, { takipSiraDisi: true }, 'PUT');
  expect((await shop(2)).rehberSira).toBe(5);
  // Both the directory and the shop's own panel are searched for the field's name, since either
  // could give the reason away.
  const seen = [await shop(2), await call('/api/jeweler/me', await login('cinaralti'))];
  expect(JSON.stringify(seen)).not.toContain('takipSiraDisi');
});
