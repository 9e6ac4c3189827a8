import { HOUR, testChamber } from '../test-chamber';

const { chamber, call, login } = testChamber();

const listed = (id: number) =>
  (chamber.world.documents.get('app/rehber') as { jewelers: { id: number }[] }).jewelers.find(
    (shop) => shop.id === id,
  );

test('a premium that ends goes on as a standard member, in its panel and in the directory', async () => {
  const token = await login('isiklar');
  chamber.world.memberships.endIn(1, 1);
  expect(listed(1)).toMatchObject({ membership: 'premium', oneCikan: true });
  chamber.now += 25 * HOUR;
  chamber.world.followClock();
  expect(listed(1)).toMatchObject({ membership: 'standart', featured: false, oneCikan: false });
  expect(await call('/api/jeweler/me', token)).toMatchObject({
    premium: false,
    membership: 'premium',
    paket: { ad: 'standart', sinir: { vitrin: 10 }, kullanim: { vitrin: 6, calisan: 1 }, kalanHikaye: 1 },
  });
  expect(await call('/api/jeweler/profile', token, { instagram: 'x' }, 'PUT')).toMatchObject({ http: 403 });
  chamber.world.duzelt();
  expect(listed(1)).toMatchObject({ membership: 'premium' });
});

test('an older server knows no package, no open showcase and no closure', async () => {
  const token = await login('isiklar');
  chamber.world.members.olderServer = true;
  expect(await call('/api/jeweler/me', token)).not.toHaveProperty('paket');
  expect(await call('/api/jeweler/products', token)).not.toHaveProperty('acik');
  const saved = await call(
    '/api/jeweler/profile',
    token,
    { geciciKapali: { bas: '2026-12-10', bit: '2026-12-10' } },
    'PUT',
  );
  expect([saved.http, 'geciciKapali' in saved.jeweler]).toEqual([200, false]);
  expect(listed(1)).toMatchObject({ geciciKapali: null });
});

test('real visits count on top of the demo days, each in its period', async () => {
  const token = await login('isiklarayse');
  const before = await call('/api/jeweler/stats', token);
  const { visits } = chamber.world;
  for (const day of ['2026-12-04', '2026-12-03', '2026-11-11', '2026-11-10']) {
    visits.add(1, 'view', { day });
    visits.add(1, 'web', { day, mixed: true });
    visits.add(1, 'urun', { day, productId: 99 });
    visits.add(2, 'view', { day });
  }
  const after = await call('/api/jeweler/stats', token);
  expect(before.month.view).toBeGreaterThan(500);
  expect([after.week.view - before.week.view, after.month.view - before.month.view]).toEqual([1, 3]);
  expect(after).toMatchObject({
    urunBakilma: { 99: { week: 1, month: 3 } },
    webEskiSayim: { week: 1, month: 3 },
  });
  expect([after.gunluk30.length, after.gunluk30[0].date]).toEqual([30, '2026-11-11']);
  expect(await call('/api/jeweler/stats')).toMatchObject({ http: 401 });
});

test('shops get the announcements in force, escaped; a management account gets none', async () => {
  chamber.world.announcements.publish({ title: 'Herkese', content: '', audience: 'public' });
  const titles = async (username: string) =>
    (await call('/api/jeweler/announcements', await login(username))).announcements.map(
      ({ title }: { title: string }) => title,
    );
  expect(await titles('eskicarsi')).toEqual([
    'Sahte çeyrek altına dikkat',
    'Ayar &amp; damga semineri',
    'Terazi muayeneleri başlıyor',
  ]);
  expect(await titles('fiyatmasasi')).toEqual([]);
});
