import { testChamber } from '../test-chamber';

const { chamber, call, login } = testChamber();
const PROFILE = '/api/jeweler/profile';
const PRODUCTS = '/api/jeweler/products';
const put = (path: string, token: string, body: object) => call(path, token, body, 'PUT');
const listed = async (id: number) =>
  (await call('/api/jewelers')).jewelers.find((shop: { id: number }) => shop.id === id);

test('hours and position bring their derived forms along, and take them away again', async () => {
  const token = await login('oztasli');
  const hours = { 2: { ac: '10:00', kp: '18:00' }, 6: { ac: '11:00', kp: '15:00' } };
  await put(PROFILE, token, { hours, mapLat: 40.5, mapLng: 30.25 });
  expect(await listed(5)).toMatchObject({
    address: 'Saathane',
    workHours: '10:00-18:00',
    closedDays: [0, 1, 3, 4, 5],
    mapUrl: expect.stringContaining('40.5%2C30.25'),
  });
  const { jeweler } = await put(PROFILE, token, { hours: null, mapLat: 0, mapLng: 0 });
  expect(jeweler).toMatchObject({
    hours: null,
    workHours: '',
    closedDays: [],
    mapUrl: '',
    geciciKapali: null,
  });
  expect(jeweler).not.toHaveProperty('mapLat');
});

test.each([
  [{ phone: '123' }, 400],
  [{ whatsapp: '0212 123 45 67' }, 400],
  [{ hours: { 1: { ac: '9', kp: '18:00' } } }, 400],
  [{ mapLat: 40 }, 400],
  [{ logo: 'https://baska.example/logo.png' }, 400],
  [{ geciciKapali: { bas: '2027-02-30', bit: '2027-03-05' } }, 400],
  [{ geciciKapali: { bas: '2027-01-01', bit: '2027-04-01' } }, 400],
  [{ website: 'a.example' }, 403],
])('%j is refused with %i, and nothing beside it is written', async (fields, http) => {
  expect(await put(PROFILE, await login('oztasli'), { address: 'Yeni', ...fields })).toMatchObject({ http });
  expect((await listed(5)).address).toBe('Saathane');
});

test('products: the limit counts hidden ones, an order keeps what it misses, and each shop has only its own', async () => {
  const token = await login('oztasli');
  const { members } = chamber.world;
  members.packageLimits = {
    ...members.packageLimits,
    standart: { ...members.packageLimits.standart, vitrin: 3 },
  };
  const images = [(await listed(1)).products[0].image];
  for (const name of ['A', 'B', 'C']) await call(PRODUCTS, token, { name, images });
  const [a, b, c] = (await call(PRODUCTS, token)).products.map(({ id }: { id: number }) => id);
  await put(`${PRODUCTS}/${b}`, token, { active: false });
  expect((await call(PRODUCTS, token, { name: 'D' })).http).toBe(409);

  await put(`${PRODUCTS}/sira`, token, { sira: [c, 9999] });
  await put(`${PRODUCTS}/${a}`, token, { images: [] });
  await put(`${PRODUCTS}/${b}`, token, { name: 'B2' });
  const { products } = await listed(5);
  expect(products).toMatchObject([{ name: 'C', image: images[0] }, { name: 'A' }]);
  expect(products[1]).not.toHaveProperty('image');

  expect((await call(`${PRODUCTS}/${a}`, await login('isiklar'), undefined, 'DELETE')).http).toBe(404);
  members.packageLimits.standart.vitrin = 0;
  expect((await put(`${PRODUCTS}/${a}`, token, { name: 'X' })).http).toBe(403);
});

test('an employee without the section and a management account write nothing', async () => {
  chamber.world.accounts.jewelerUsers.get(2)!.perms.vitrin = false;
  for (const token of [await login('isiklarayse'), await login('fiyatmasasi')]) {
    expect((await put(PROFILE, token, { address: 'x' })).http).toBe(403);
    expect((await call(PRODUCTS, token, { name: 'x' })).http).toBe(403);
  }
  expect((await call('/api/jeweler/upload', await login('fiyatmasasi'), {})).http).toBe(403);
});

test('the map page leads back to the app and nowhere else', async () => {
  const status = async (ret: string) =>
    (await fetch(`${chamber.url}/konum.html?ret=${encodeURIComponent(ret)}`)).status;
  for (const ret of ['tavumobil://konum', `${chamber.url}/konum`]) expect(await status(ret)).toBe(200);
  for (const ret of ['', 'https://baska.example/konum', `${chamber.url}/konum/..`, 'javascript:1'])
    expect(await status(ret)).toBe(400);
});
