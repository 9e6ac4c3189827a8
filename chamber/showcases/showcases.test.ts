import { VARSAYILAN } from '@/core/members/packages';
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call, login } = testChamber();

const shop = (id: number) => chamber.world.members.publicJewelers().find((each) => each.id === id)!;
const like = (path: string, delta: unknown) => call(`/api/jewelers/${path}/like`, null, { delta });

test('every demo picture is there, and no two products share an id', () => {
  const shops = chamber.world.members.jewelers.all();
  const products = shops.flatMap((each) => each.products);
  const pictures = [
    ...shops.map(({ logo }) => logo).filter(Boolean),
    ...products.flatMap(({ images }) => images),
  ];
  expect(pictures.filter((url) => !chamber.world.pictures.holds(url))).toEqual([]);
  expect(new Set(products.map(({ id }) => id)).size).toBe(products.length);
});

test('customers see what is neither hidden nor over the limit; the shop sees everything', async () => {
  const { members } = chamber.world;
  const token = await login('isiklar');
  members.jewelers.get(1)!.products[1]!.active = false;
  members.packageLimits = { ...VARSAYILAN, premium: { ...VARSAYILAN.premium, vitrin: 2 } };
  expect(shop(1).products.map(({ id }) => id)).toEqual([1, 3]);
  expect(shop(1).products[0]?.image).toBe(`${chamber.url}/uploads/urun-burma.jpg`);
  const own = await call('/api/jeweler/products', token);
  expect(own).toMatchObject({ limit: 2, acik: true, sinir: 2, sinirsiz: false });
  expect(own.products.map((each: { yayinda: boolean }) => +each.yayinda)).toEqual([1, 0, 1, 0, 0, 0]);

  members.jewelers.get(1)!.membership = 'yok';
  expect(shop(1).products).toEqual([]);
  expect(await call('/api/jeweler/products', token)).toMatchObject({ acik: false });
  expect(await call('/api/jeweler/products')).toMatchObject({ http: 401 });
});

test('likes are counted, never below 0, and published', async () => {
  expect(await like('1/products/4', -1)).toMatchObject({ likes: 0 });
  expect(await like('1/products/4', 1)).toMatchObject({ likes: 1 });
  expect(chamber.world.documents.get('app/rehber')).toHaveProperty('jewelers.0.products.3.likes', 1);
  chamber.world.showcases.deduped = true;
  expect(await like('1/products/4', 1)).toMatchObject({ likes: 1, deduped: true });
  const refused = [
    await like('2/products/4', 1),
    await like('99/products/4', 1),
    await like('1/products/4', 5),
  ];
  expect(refused.map(({ http }) => http)).toEqual([404, 404, 400]);
});

test('visits are counted by shop, action, product and Turkish day', async () => {
  const track = async (id: number, body: object) =>
    (await call(`/api/jewelers/${id}/track`, null, body)).http;
  for (const action of ['view', 'view', 'call']) expect(await track(1, { action })).toBe(200);
  chamber.now += 6 * HOUR;
  await track(1, { action: 'urun', urunId: 2 });
  expect(await track(2, { action: 'urun', urunId: 2 })).toBe(404);
  expect(await track(99, { action: 'view' })).toBe(404);
  expect(await track(1, { action: 'gez' })).toBe(400);
  const { visits } = chamber.world;
  expect([visits.onDay(1, '2026-12-10'), visits.onDay(1), visits.onDay(2)]).toEqual([
    { view: 2, call: 1 },
    { 'urun:2': 1 },
    {},
  ]);
});

test('the site has a page for each member, namesakes too, and for nobody else', async () => {
  chamber.world.members.jewelers.get(5)!.name = 'Işıklar Kuyumculuk';
  const get = (slug: string) => fetch(`${chamber.url}/kuyumcular/${slug}/`);
  expect(await (await get('isiklar-kuyumculuk')).text()).toContain('"tavumobil://magaza/1"');
  expect(await (await get('isiklar-kuyumculuk-5')).text()).toContain('"tavumobil://magaza/5"');
  const missing = await get('ilgaz-taki');
  expect([missing.status, missing.headers.get('access-control-allow-origin')]).toEqual([404, '*']);
  chamber.world.ariza('/kuyumcular/', { tur: 'durum', durum: 503 });
  expect((await get('isiklar-kuyumculuk')).status).toBe(503);
});
