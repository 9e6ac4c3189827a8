/** @jest-environment node */
import { testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();

const REVOKED = { http: 401, status: false, code: 'SESSION_REVOKED' };

test('a jeweler’s new password ends the other sessions of that login only', async () => {
  const [phone, tablet, staff] = [await login('isiklar'), await login('isiklar'), await login('isiklarayse')];
  const renewed = await call('/api/jeweler/change-password', phone, {
    currentPassword: 'altin-gun',
    newPassword: 'yeni-sifre',
  });
  expect(renewed.token).not.toBe(phone);
  expect(await call('/api/jeweler/me', renewed.token)).toMatchObject({
    isMain: true,
    paket: { ad: 'premium' },
  });
  expect(await call('/api/jeweler/me', phone)).toMatchObject(REVOKED);
  expect(await call('/api/jeweler/me', tablet)).toMatchObject(REVOKED);
  expect(await call('/api/jeweler/me', staff)).toMatchObject({ isMain: false, perms: { magaza: false } });
  expect(await login('isiklar')).toBeUndefined();

  chamber.world.accounts.jetonIptal(staff);
  expect(await call('/api/jeweler/me', staff)).toMatchObject(REVOKED);
});

test('the first login is set up once, with the consents it needs', async () => {
  const token = await login('ustaoglu');
  const setUp = (consents: object, jeton = token) =>
    call('/api/jeweler/complete-setup', jeton, { newPassword: 'yeni-sifre', consents });
  expect(await setUp({ kvkk: true })).toMatchObject({ http: 400 });
  const { token: renewed } = await setUp({ kvkk: true, terms: true });
  expect(await setUp({ kvkk: true, terms: true }, renewed)).toMatchObject({ http: 409 });
  expect(await call('/api/jeweler/me', renewed)).toMatchObject({ mustChangePassword: false });
});

test('no token opens what its owner may not do', async () => {
  const jeweler = await login('cinaralti');
  const admin = await adminLogin();
  const [head, body = '', signature] = jeweler.split('.');
  const forged = JSON.stringify({
    ...JSON.parse(Buffer.from(body, 'base64url').toString()),
    jewelerId: 1,
    id: 1,
  });
  const table: [string, string | null, object | undefined, object][] = [
    ['/api/jeweler/me', null, undefined, { http: 401, message: 'Token yok' }],
    [
      '/api/jeweler/me',
      `${head}.${Buffer.from(forged).toString('base64url')}.${signature}`,
      undefined,
      { http: 401, message: 'Geçersiz token' },
    ],
    ['/api/jeweler/me', admin, undefined, { http: 403 }],
    ['/api/admin/jewelers/1/vekil', jeweler, {}, { http: 403 }],
    ['/yonetim', null, { islem: 'istatistik' }, { http: 401 }],
    ['/yonetim', jeweler, { islem: 'istatistik' }, { http: 403 }],
    ['/yonetim', admin, { islem: 'constructor' }, { http: 400 }],
    ['/api/admin/jewelers/99/vekil', admin, {}, { http: 404 }],
  ];
  for (const [path, token, sent, expected] of table)
    expect(await call(path, token, sent)).toMatchObject(expected);
  const change = { password: 'yeni-sifre', currentPassword: 'oda-baskani' };
  expect(await call('/api/admin/users/2/password', admin, change, 'PUT')).toMatchObject({ http: 403 });
  expect(
    await call('/api/admin/login', null, {
      username: 'sekreter',
      password: 'oda-baskani',
      from: 'superadmin',
    }),
  ).toMatchObject({ http: 403, message: expect.stringContaining('bu panelden giriş yapamaz') });
});

test('a proxy session may look but not change the password, and ends with the admin’s own', async () => {
  const admin = await adminLogin();
  const { token, jeweler } = await call('/api/admin/jewelers/2/vekil', admin, {});
  expect(jeweler.name).toBe('Çınaraltı Altın');
  expect(await call('/api/jeweler/me', token)).toMatchObject({ vekil: true, jeweler: { id: 2 } });
  expect(
    await call('/api/jeweler/change-password', token, { currentPassword: 'x', newPassword: 'yeni-sifre' }),
  ).toMatchObject({ http: 403 });
  await call('/api/admin/logout', admin, {});
  expect(await call('/api/jeweler/me', token)).toMatchObject({ http: 401, message: 'Vekalet geçersiz' });
});

test('who guesses passwords has to wait, whatever names are tried; the time passes by itself', async () => {
  const guess = (username: string, password: string) =>
    call('/api/jeweler/login', null, { username, password }).then(({ http }) => http);
  const tries = await Promise.all(
    Array.from({ length: 25 }, (_, n) => guess(n % 2 ? 'ustaoglu' : 'isiklar', `k${n}`)),
  );
  expect([tries.filter((http) => http === 401).length, tries.filter((http) => http === 429).length]).toEqual([
    20, 5,
  ]);
  expect(await guess('isiklar', 'altin-gun')).toBe(429);
  // The app tries both logins with what was typed once.
  const n = tries.indexOf(401);
  const typed = { username: n % 2 ? 'Ustaoğlu' : 'Işıklar', password: `k${n}`, from: 'superadmin' };
  expect(await call('/api/admin/login', null, typed)).toMatchObject({ http: 401 });
  chamber.now += 600_000;
  expect(await guess('isiklar', 'altin-gun')).toBe(200);
});
