import type { FiyatUrunu } from '@/core/feed/types';
import { fakeServer } from './fake-server';
import {
  getDayEntries,
  getDunkuKapanis,
  getGunlukKapanislar,
  getHikayeler,
  getHistory,
  getJewelers,
  hikayeOlay,
  kuyumculariDonustur,
  sakliKuyumculariOku,
  trackJeweler,
  urunBegen,
  urunCanliFiyat,
} from './public';

test('the directory keeps active shops, their tier, and leaves out what a shop lacks', () => {
  const [premium, standart, yok, ...kalan] = kuyumculariDonustur([
    {
      id: 7,
      name: 'Altınel',
      address: 'Çarşı',
      phone: '0312',
      active: 1,
      membership: 'premium',
      featured: true,
    },
    null,
    'bozuk',
    { id: 8, active: false },
    {
      id: 9,
      active: true,
      membership: 'premium',
      sortOrder: 0,
      rehberSira: '3',
      logo: '',
      geciciKapali: null,
    },
    {
      id: 10,
      active: true,
      membership: 'yok',
      featured: true,
      logo: '/l.png',
      rehberSira: 3,
      products: [{ id: 1 }],
      website: 'www.ornek.com:80',
      instagram: '@ilgaz',
    },
  ]);
  expect(premium).toStrictEqual({
    id: '7',
    name: 'Altınel',
    semt: 'Çarşı',
    tel: '0312',
    tier: 'premium',
    sortOrder: null,
    rehberSira: null,
    oneCikan: false,
    products: [],
  });
  expect(standart).toMatchObject({ tier: 'standart', sortOrder: 0, rehberSira: null });
  expect(Object.keys(standart ?? {})).not.toContain('logo');
  expect(yok).toMatchObject({ tier: 'yok', logo: '/l.png', rehberSira: 3, products: [{ id: 1 }] });
  // As members type them.
  expect(yok).toMatchObject({ website: 'https://www.ornek.com:80', instagram: 'ilgaz' });
  expect(kalan).toEqual([]);
});

test('directions lead to the place that a shop has marked, unless it has an address of its own', () => {
  const marked = { id: 1, active: true, mapLat: 40.5, mapLng: '30.25' };
  const shops = [
    marked,
    { ...marked, mapUrl: 'https://harita.example' },
    { ...marked, mapLat: 0, mapLng: 0 },
  ];
  expect(kuyumculariDonustur(shops).map(({ mapUrl }) => mapUrl)).toEqual([
    'https://www.google.com/maps/search/?api=1&query=40.5%2C30.25',
    'https://harita.example',
    undefined,
  ]);
});

test('customers see no product that is hidden, whatever the server sends', () => {
  const products = [{ id: 1, active: false }, { id: 2, yayinda: false }, { id: 3, active: true }, { id: 4 }];
  expect(kuyumculariDonustur([{ id: 1, active: true, products }])[0]?.products.map(({ id }) => id)).toEqual([
    3, 4,
  ]);
});

test('a shop whose name and numbers came as numbers has them all the same', () => {
  const shop = { id: 1, active: true, name: 1453, phone: 3121453, whatsapp: 905321453 };
  expect(kuyumculariDonustur([shop])).toMatchObject([
    { name: '1453', tel: '3121453', whatsapp: '905321453' },
  ]);
});

test('what a server has escaped reads as its shop wrote it', () => {
  const shop = {
    id: 1,
    active: true,
    name: 'Altın &amp; Gümüş',
    address: '&quot;Eski Han&quot; No:3',
    products: [{ id: 5, name: 'Gelin&#039;in seti', price: 'Ay &amp; yıldız' }],
  };
  const read = {
    name: 'Altın & Gümüş',
    semt: '"Eski Han" No:3',
    products: [{ name: "Gelin'in seti", price: 'Ay & yıldız' }],
  };
  const shops = kuyumculariDonustur([shop]);
  expect(shops).toMatchObject([read]);
  expect(sakliKuyumculariOku(shops)).toMatchObject([read]);
});

test('marks that a database wrote as numbers or digits mean what they say', () => {
  const products = [
    { id: 5, active: 0 },
    { id: 6, active: '1' },
  ];
  const shops = kuyumculariDonustur([
    { id: 1, active: '1', membership: 'premium', featured: '0', products },
    { id: 2, active: 1, membership: 'premium', featured: 1 },
    { id: 3, active: '0' },
  ]);
  expect(shops.map(({ id, tier }) => [id, tier])).toEqual([
    ['1', 'standart'],
    ['2', 'premium'],
  ]);
  expect(shops[0]?.products.map(({ id }) => id)).toEqual([6]);
});

test('a directory reply without its list is a failure, not an empty city', async () => {
  fakeServer({ body: '<html>' });
  await expect(getJewelers()).rejects.toThrow('Kuyumcu listesi alınamadı');
});

test.each([
  [{ status: true }, true],
  [{ gruplar: null, ozet: null }, true],
  [{}, false],
  ['', false],
])('a reply %j is a day without stories: %p', async (body, answered) => {
  fakeServer({ body });
  if (answered) expect(await getHikayeler()).toEqual({ ozet: null, gruplar: [] });
  else await expect(getHikayeler()).rejects.toThrow('Hikâyeler alınamadı');
});

test('counters go out with their fields, encoded, and a failed one disturbs nobody', async () => {
  const sahipsiz = jest.fn();
  process.on('unhandledRejection', sahipsiz);
  const requests = fakeServer(new Error('ağ'));
  trackJeweler('7', 'view');
  trackJeweler('a/b', 'urun', 12);
  trackJeweler(7, 'web');
  trackJeweler('..', 'view');
  hikayeOlay('k-1', 'gor', 'cihaz');
  expect(await urunBegen(7, 12, -1)).toBeNull();
  expect(requests).toEqual([
    { method: 'POST', path: '/api/jewelers/7/track', body: { action: 'view' } },
    { method: 'POST', path: '/api/jewelers/a%2Fb/track', body: { action: 'urun', urunId: 12 } },
    { method: 'POST', path: '/api/jewelers/7/track', body: { action: 'web', igAyri: true } },
    { method: 'POST', path: '/api/stories/k-1/olay', body: { olay: 'gor', cihaz: 'cihaz' } },
    { method: 'POST', path: '/api/jewelers/7/products/12/like', body: { delta: -1 } },
  ]);
  await new Promise((bitti) => setTimeout(bitti, 5));
  process.off('unhandledRejection', sahipsiz);
  expect(sahipsiz).not.toHaveBeenCalled();

  fakeServer({ body: { status: true, likes: 4 } }, { body: { status: true, likes: 'x', deduped: true } });
  expect(await urunBegen(7, 12)).toEqual({ likes: 4, deduped: false });
  expect(await urunBegen(7, 12)).toEqual({ likes: null, deduped: true });
});

test('past boards carry a whole moment, whatever the server sent', async () => {
  const prices = [{ id: 'ATA', title: 'Ata', buy: 1, sell: 2 }];
  fakeServer({
    body: {
      entries: [
        { time: '14:05', prices },
        { last_update: '2026-03-02T09:00:00Z', prices },
        { last_update: '2026-03-02 09:02:11', prices },
        { time: '' },
      ],
    },
  });
  expect(await getDayEntries('2026-03-02')).toEqual([
    { updatedAt: '2026-03-02T14:05', prices },
    { updatedAt: '2026-03-02T09:00:00Z', prices },
    { updatedAt: '2026-03-02 09:02:11', prices },
    { updatedAt: '2026-03-02T00:00', prices: [] },
  ]);
  const requests = fakeServer({
    body: {
      data: [
        { date: '2026-03-01', time: '18:30', prices },
        { date: '2026-03-02', time: '2026-03-02T18:00:00Z', prices },
        { date: '2026-03-03', prices },
      ],
    },
  });
  expect((await getGunlukKapanislar(31)).map(({ date, feed }) => [date, feed.updatedAt])).toEqual([
    ['2026-03-01', '2026-03-01T18:30'],
    ['2026-03-02', '2026-03-02T18:00:00Z'],
    ['2026-03-03', '2026-03-03T00:00'],
  ]);
  expect(requests[0]?.path).toBe('/api/prices/history/range?days=31');
  fakeServer({ body: { status: true } });
  expect(await getDayEntries('2026-03-02')).toEqual([]);
  expect(await getGunlukKapanislar(31)).toEqual([]);
});

test("a product's history and yesterday's close", async () => {
  const gun = (date: string, sell: unknown) => ({
    date,
    prices: [
      { id: 'ATA', sell },
      { id: 'BESLI', sell: 9 },
    ],
  });
  fakeServer({ body: { data: [gun('2026-03-01', 5), gun('2026-03-02', '6'), gun('2026-03-03', 7)] } });
  expect(await getHistory('ATA', 30)).toEqual([
    { date: '2026-03-01', sell: 5 },
    { date: '2026-03-03', sell: 7 },
  ]);
  expect(await getDunkuKapanis(new Date(2026, 2, 3, 23, 59))).toEqual({ BESLI: 9 });
  expect(await getDunkuKapanis(new Date(2026, 2, 4, 0, 1))).toEqual({ ATA: 7, BESLI: 9 });
  expect(await getDunkuKapanis(new Date(2026, 2, 1))).toEqual({});
});

test('yesterday closed with its last price, whichever end the server begins with', async () => {
  const gun = (date: string, sell: number) => ({ date, prices: [{ id: 'ATA', sell }] });
  const data = [gun('2026-03-01', 5), gun('2026-03-02', 6), gun('2026-03-02', 7), gun('2026-03-03', 8)];
  for (const each of [data, data.toReversed()]) {
    fakeServer({ body: { data: each } });
    expect(await getDunkuKapanis(new Date(2026, 2, 3))).toEqual({ ATA: 7 });
  }
});

test.each([
  [{ gram: 2, baseCode: '22_AYAR' }, 80],
  [{ gram: 2, baseCode: '22_AYAR', iscilik: 10, iscilikTip: 'yuzde' }, 88],
  [{ gram: 2, baseCode: '22_AYAR', iscilik: '5', iscilikTip: 'tl' }, 90],
  [{ gram: 2, baseCode: '22_AYAR', iscilik: -50, iscilikTip: 'tl' }, 0],
  [{ gram: 0, baseCode: '22_AYAR' }, null],
  [{ gram: 2, baseCode: 'YOK' }, null],
  [{ gram: 2 }, null],
])('the live price of a showcase product %#', (urun, fiyat) => {
  const tahta = [{ code: '22_AYAR', satis: 40 }] as FiyatUrunu[];
  const sonuc = urunCanliFiyat(urun, tahta);
  if (fiyat === null) expect(sonuc).toBeNull();
  else expect(sonuc).toBeCloseTo(fiyat, 9);
});

test('a shop whose id is no number or text falls out, and the others stay', () => {
  const shops = [1, ...[undefined, null, '', true, [3], { toString: 1 }], 'k2'].map((id) => ({
    id,
    active: true,
  }));
  expect(kuyumculariDonustur(shops).map(({ id }) => id)).toEqual(['1', 'k2']);
});
