import { testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();
const TV = '/api/jeweler/tv-duyurular';
const DRAFT = { baslik: 'A & B', metin: '', baslangic: '2026-12-10', bitis: '2026-12-12', aktif: true };

test('only the owner writes, only to its own records, and within the rules', async () => {
  const [owner, staff, other] = [
    await login('isiklar'),
    await login('isiklarayse'),
    await login('fiyatmasasi'),
  ];
  const proxy = (await call('/api/admin/jewelers/1/vekil', await adminLogin(), {})).token;
  const { duyuru } = await call(TV, owner, DRAFT);
  expect(duyuru).toMatchObject(DRAFT);
  expect(chamber.world.announcements.all.get(duyuru.id)?.title).toBe('A &amp; B');
  expect(chamber.world.activity.entries[0]).toMatchObject({ user: 'isiklar', detail: 'Eklendi: A & B' });

  expect((await call(TV, proxy)).duyurular).toHaveLength(2);
  expect((await call(TV, proxy, DRAFT)).http).toBe(403);
  expect((await call(TV, staff)).code).toBe('ANA_HESAP_GEREKLI');
  expect((await call(TV, await login('cinaralti'))).code).toBe('YETKI_YOK');
  expect((await call(`${TV}/${duyuru.id}`, other, undefined, 'DELETE')).http).toBe(404);
  expect((await call(TV, owner, { ...DRAFT, baslangic: '2026-12-01', bitis: '2026-12-09' })).message).toMatch(
    'geçmiş',
  );

  await call(`${TV}/${duyuru.id}`, owner, { aktif: false }, 'PUT');
  for (const baslik of ['B', 'C', 'D', 'E'])
    expect((await call(TV, owner, { ...DRAFT, baslik })).http).toBe(200);
  expect((await call(`${TV}/${duyuru.id}`, owner, { aktif: true }, 'PUT')).http).toBe(400);
});
