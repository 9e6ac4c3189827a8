/** @jest-environment node */
import { testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();

test('only the admin’s own token opens the admin’s endpoints', async () => {
  const admin = await adminLogin();
  const proxy = (await call('/api/admin/jewelers/1/vekil', admin, {})).token;
  const reads = ['jewelers', 'jewelers-stats', 'fiyat-kaynak', 'doviz-fark', 'inquiries', 'activity'];
  for (const [token, http] of [
    [null, 401],
    [await login('isiklar'), 403],
    [proxy, 403],
    [admin, 200],
  ]) {
    const answers = await Promise.all([
      ...reads.map((path) => call(`/api/admin/${path}`, token)),
      call('/api/admin/mobil-ayar', token, { oneCikanSerit: false }, 'PUT'),
      call('/yonetim', token, { islem: 'surumAyarla', minVersion: '3' }),
    ]);
    expect(new Set(answers.map((answer) => answer.http))).toEqual(new Set([http]));
    expect(chamber.world.documents.get('app/config')?.minVersion).toBe(token === admin ? '3' : '');
  }
  expect(chamber.world.info.get('mobil')).toMatchObject({ paylasimHerkese: true, oneCikanSerit: false });
  expect(await call('/api/admin/mobil-ayar', admin, { paylasimHerkese: 'evet' }, 'PUT')).toMatchObject({
    http: 400,
  });

  const { activity } = await call('/api/admin/activity', admin);
  expect(activity.length).toBeGreaterThan(50);
  expect(activity.slice(0, 4)).toMatchObject(
    ['ayar', 'ayar', 'vekaleten-giris', 'login'].map((action) => ({
      action,
      user: 'yonetici',
      role: 'superadmin',
    })),
  );
});

test('messages come newest first, escaped, with the sender’s phone and address', async () => {
  await call('/api/contact', null, {
    name: 'A & B',
    message: '<b>"Selam"',
    phone: '0555',
    email: "o'@x.example",
  });
  expect((await call('/api/admin/inquiries', await adminLogin())).inquiries[0]).toMatchObject({
    name: 'A &amp; B',
    message: '&lt;b&gt;&quot;Selam&quot;',
    phone: '0555',
    email: 'o&#39;@x.example',
    read: false,
  });
});

test('the admin sees the members that the directory leaves out, with package and contract', async () => {
  const { jewelers } = await call('/api/admin/jewelers', await adminLogin());
  const member = (id: number) => jewelers.find((each: { id: number }) => each.id === id);
  expect(member(26)).toMatchObject({ active: false });
  expect(JSON.stringify(await call('/api/jewelers'))).not.toContain(member(26).name);
  expect(member(17)).toMatchObject({
    rehberdeGizli: true,
    membership: 'standart',
    membershipExpiresAt: null,
  });
  expect(member(12)).toMatchObject({ membership: 'premium', paketDurum: { ad: 'standart' } });
  expect(member(10)).toMatchObject({ sozlesmeGuncel: false, sozlesmeNeden: 'surum' });
  expect(member(1)).toMatchObject({
    paketDurum: { ad: 'premium', kullanim: { calisan: 1 } },
    consents: { terms: { accepted: true, ek1: { paket: 'premium', bedel: 12_000 } } },
  });
});

test('the weekly report counts what the jeweler’s own statistics do', async () => {
  await call('/api/jewelers/1/track', null, { action: 'view' });
  const { week } = await call('/api/jeweler/stats', await login('isiklar'));
  const { items } = await call('/api/admin/jewelers-stats', await adminLogin());
  expect(week.view).toBeGreaterThan(1);
  expect(items[0]).toMatchObject({ id: 1, week });
});
