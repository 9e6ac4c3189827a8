/** @jest-environment node */
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();

const USERS = '/api/jeweler/users';
const SETUP = { newPassword: 'yeni-sifre', consents: { kvkk: true, terms: true } };
const tryLogin = (username: string, password: string) =>
  call('/api/jeweler/login', null, { username, password });

test('an employee, a proxy, another shop and an owner before the setup are refused', async () => {
  const proxy = (await call('/api/admin/jewelers/1/vekil', await adminLogin(), {})).token;
  const [employee, newcomer, neighbour, owner] = [
    await login('isiklarayse'),
    await login('ustaoglu'),
    await login('cinaralti'),
    await login('isiklar'),
  ];
  const statuses = async (token: string, routes: string[]) => {
    const seen = new Set<number>();
    for (const [method, path = ''] of routes.map((route) => route.split(' ')))
      seen.add(
        (await call(path, token, method === 'GET' ? undefined : { perms: { vitrin: false } }, method)).http,
      );
    return [...seen];
  };
  const about = (id: number) => [
    `DELETE ${USERS}/${id}`,
    `POST ${USERS}/${id}/reset-password`,
    `PUT ${USERS}/${id}/perms`,
  ];
  const admins = ['GET /api/admin/my-users', 'POST /api/admin/my-users', 'DELETE /api/admin/my-users/1'];
  const owners = [
    `GET ${USERS}`,
    `POST ${USERS}`,
    ...about(2),
    'POST /api/jeweler/sozlesme-onay',
    'GET /api/jeweler/sozlesme',
  ];
  for (const token of [employee, proxy])
    expect(await statuses(token, [...owners, ...admins, 'GET /api/jeweler/sozlesme-metin'])).toEqual([403]);
  expect(await statuses(newcomer, [...owners, 'POST /api/jeweler/change-password'])).toEqual([403]);
  expect(await statuses(neighbour, about(2))).toEqual([404]);
  expect(await statuses(owner, about(1))).toEqual([404]);
  expect(await statuses(employee, ['PUT /api/jeweler/profile'])).toEqual([403]);
  expect(await statuses(proxy, ['PUT /api/jeweler/profile'])).toEqual([200]);
});

test('creates at the same moment stop at the limit, and a right is given only where the shop holds it', async () => {
  const phones: string[] = [];
  for (let i = 0; i < 4; i++) {
    chamber.now += 1000;
    phones.push(await login('oztasli'));
  }
  const made = await Promise.all(phones.map((phone) => call(USERS, phone, {})));
  const [owner = ''] = phones;
  expect(made.map(({ http }) => http).sort()).toEqual([200, 200, 200, 409]);
  const { users } = await call(USERS, owner);
  expect(users.map(({ username }: { username: string }) => username)).toEqual([
    'oztasli',
    'oztasli2',
    'oztasli3',
    'oztasli4',
  ]);
  const give = (perms: object) => call(`${USERS}/${users[1].id}/perms`, owner, { perms }, 'PUT');
  expect(await give({ doviz: true })).toMatchObject({ http: 403 });
  expect(await give({ main: true })).toMatchObject({ http: 400 });
  expect((await give({ vitrin: false })).perms).toEqual({
    vitrin: false,
    magaza: true,
    istatistik: true,
    doviz: false,
    kapaliMakas: false,
  });

  chamber.world.staff.limit = 'sinirsiz';
  expect(await call(USERS, owner)).toMatchObject({ limit: 20, sinirsiz: true });
  chamber.world.staff.limit = null;
  expect(await call(USERS, await login('fiyatmasasi'), {})).toMatchObject({ http: 200 });
});

test('a temporary password lasts a week, and tells why only to who knows it', async () => {
  const { username, password } = (await call(USERS, await login('isiklar'), {})).credentials;
  expect(password).toMatch(/^k\d{6}$/);
  const { token } = await tryLogin(username, password);
  chamber.world.accounts.spoiled = 'withdrawn';
  expect(await tryLogin(username, password)).toMatchObject({ code: 'GECICI_SIFRE_IPTAL' });
  chamber.world.accounts.spoiled = null;

  chamber.now += 7 * 24 * HOUR;
  const expired = { http: 403, code: 'GECICI_SIFRE_SURESI_DOLDU' };
  expect(await tryLogin(username, password)).toMatchObject(expired);
  expect(await call('/api/jeweler/complete-setup', token, SETUP)).toMatchObject(expired);
  expect(await tryLogin(username, 'k12')).toMatchObject({ http: 401 });

  chamber.now -= 1;
  const approvals = chamber.world.contracts.approvals.length;
  await call('/api/jeweler/complete-setup', token, { ...SETUP, newPassword: 'k123456' });
  expect(chamber.world.contracts.approvals).toHaveLength(approvals);
  chamber.now += HOUR;
  expect(await tryLogin(username, 'k123456')).toMatchObject({ mustChangePassword: false });
});

test('a panel user deletes neither the main account nor their own, and is out once deleted', async () => {
  const main = await adminLogin();
  const { credentials } = await call('/api/admin/my-users', main, {});
  const { token, admin } = await call('/api/admin/login', null, { ...credentials, from: 'superadmin' });
  const remove = async (id: number, by: string) =>
    (await call(`/api/admin/my-users/${id}`, by, undefined, 'DELETE')).http;
  expect([await remove(1, token), await remove(admin.id, token), await remove(admin.id, main)]).toEqual([
    404, 403, 200,
  ]);
  expect(await call('/api/admin/my-users', token)).toMatchObject({ http: 401 });
});
