/** @jest-environment node */
import { once } from 'node:events';
import { request } from 'node:http';
import { json } from 'node:stream/consumers';
import { testChamber } from '../test-chamber';
import { hashPasswordNow } from './passwords';

const { chamber, call, login, adminLogin } = testChamber();

const REVOKED = { http: 401, code: 'SESSION_REVOKED' };
const SETUP = { newPassword: 'yeni-sifre', consents: { kvkk: true, terms: true } };

function userNamed(name: string) {
  const { jewelerUsers, admins } = chamber.world.accounts;
  const user = [...jewelerUsers.all(), ...admins.all()].find(({ username }) => username === name);
  if (!user) throw new Error(`No login is named ${name}`);
  return user;
}

/** Holds the body back until the endpoint waits for it and `meanwhile` has happened. */
async function withLateBody(route: string, token: string, body: object, meanwhile: () => void) {
  const [method, path] = route.split(' ');
  const headers = { Authorization: `Bearer ${token}`, Expect: '100-continue' };
  const sending = request(chamber.url + path, { method, headers });
  await once(sending, 'continue');
  meanwhile();
  const [response] = await once(sending.end(JSON.stringify(body)), 'response');
  return { http: response.statusCode, ...((await json(response)) as object) };
}

/** Lets `meanwhile` happen once an endpoint has looked at this field, and has begun its next wait. */
function afterLookAt(record: object, field: string, meanwhile: () => void) {
  const value = Reflect.get(record, field);
  Object.defineProperty(record, field, {
    get() {
      Object.defineProperty(record, field, { value, writable: true });
      queueMicrotask(meanwhile);
      return value;
    },
  });
}

test.each([
  ['POST /api/jeweler/complete-setup', 'ustaoglu', SETUP],
  [
    'POST /api/jeweler/change-password',
    'isiklar',
    { currentPassword: 'altin-gun', newPassword: 'yeni-sifre' },
  ],
  ['PUT /api/admin/users/1/password', 'yonetici', { currentPassword: 'oda-baskani', password: 'yeni-sifre' }],
])('%s does nothing for a token revoked while the body is on its way', async (route, name, body) => {
  const token = await (name === 'yonetici' ? adminLogin() : login(name));
  const before = { ...userNamed(name) };
  const answer = await withLateBody(route, token, body, () => chamber.world.accounts.jetonIptal(token));
  expect(answer).toMatchObject(REVOKED);
  expect(userNamed(name)).toEqual(before);
});

test('a request ends when its caller’s rights change while the body is on its way', async () => {
  const body = { currentPassword: 'altin-gun', newPassword: 'yeni-sifre' };
  const answer = await withLateBody(
    'POST /api/jeweler/change-password',
    await login('isiklarayse'),
    body,
    () => Object.assign(userNamed('isiklarayse'), { perms: {} }),
  );
  expect(answer).toMatchObject({ http: 403, code: 'YETKI_YOK' });
});

test('a token revoked while the new password is hashed leaves the first login to be set up', async () => {
  const token = await login('ustaoglu');
  const user = userNamed('ustaoglu');
  const before = { ...user };
  afterLookAt(user, 'mustChangePassword', () => chamber.world.accounts.jetonIptal(token));
  expect(await call('/api/jeweler/complete-setup', token, SETUP)).toMatchObject(REVOKED);
  expect(user).toEqual(before);
});

test.each(['isiklar', 'yonetici'])(
  '%s can’t log in with a password that changes during its check',
  async (name) => {
    const user = userNamed(name);
    afterLookAt(user, 'password', () => {
      user.password = hashPasswordNow('yeni-sifre');
      chamber.world.accounts.oturumlariKapat(name);
    });
    expect(await (name === 'yonetici' ? adminLogin() : login(name))).toBeUndefined();
  },
);
