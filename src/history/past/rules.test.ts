import { fakeServer } from '@/core/api/fake-server';
import { gecmisGunleriGetir, kapanisSaati } from './closings';
import { saatNotu, saatTahtalariniGetir } from './hours';

const ata = (sell: unknown, more = {}) => [{ id: 'ATA', title: 'Ata', buy: 1, sell, ...more }];

beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 5, 0, 10) }));
afterEach(() => jest.useRealTimers());

test('a customer gets 30 days before today, a jeweler all; a bad day goes alone', async () => {
  const data = [
    { prices: ata(1) },
    ...['2025-02-02', '2025-02-03', '2025-02-1x'].map((date) => ({ date, prices: ata(1) })),
    { date: '2025-02-27', prices: [] },
    { date: '2025-02-28', prices: [...ata(1), null] },
    { date: '2025-03-01', prices: ata(1, { title: undefined }) },
    { date: '2025-03-03', prices: ata('yok') },
    { date: '2025-03-04', time: '9:05', prices: ata(2) },
    { date: '2025-03-05', prices: ata(3) },
  ];
  const asked = fakeServer({ body: { data } });
  expect(await gecmisGunleriGetir(false)).toMatchObject([
    { date: '2025-03-04', saat: '09:05', products: [{ satis: 2 }] },
    { date: '2025-03-03', saat: null, products: [] },
    { date: '2025-02-03' },
  ]);
  expect((await gecmisGunleriGetir(true)).map(({ date }) => date).slice(2)).toEqual([
    '2025-02-03',
    '2025-02-02',
  ]);
  expect(asked.map(({ path }) => path.split('=')[1])).toEqual(['31', '90']);
});

test.each([
  ['2025-03-04T00:00', null],
  ['9:05', '09:05'],
  ['2025-03-04T15:30:00Z', '18:30'],
  ['2025-03-04Tdün', null],
])('the closing time of %s is %s', (updatedAt, saat) =>
  expect(kapanisSaati('2025-03-04', updatedAt)).toBe(saat),
);

test('only a board that repeats the prices of its neighbour is dropped', async () => {
  const boards = [
    ata(5),
    ata(5, { title: 'Yeni ad' }),
    [],
    [null],
    ata(5),
    ata(6),
    ata(5),
    ata(5, { buy: null }),
  ];
  fakeServer({ body: { entries: boards.map((prices, i) => ({ time: `10:0${i}`, prices })) } });
  const tahtalar = await saatTahtalariniGetir('2025-03-04');
  expect(tahtalar.map(({ saat }) => saat)).toEqual(['10:00', '10:05', '10:06', '10:07']);
  expect([0, 1, 2].map((i) => saatNotu(i, 3, false))).toEqual(['açılış', null, 'kapanış']);
  expect([true, false].map((bugun) => saatNotu(0, 1, bugun))).toEqual(['son', 'kapanış']);
});

test('the boards of a server that begins with the newest come in their order too', async () => {
  const entries = [ata(6), ata(5), ata(5), ata(4)].map((prices, i) => ({ time: `1${4 - i}:00`, prices }));
  fakeServer({ body: { entries } });
  const tahtalar = await saatTahtalariniGetir('2025-03-04');
  expect(tahtalar.map(({ saat }) => saat)).toEqual(['11:00', '12:00', '14:00']);
});

test.each(['<html></html>', 'Bakımdayız', '', [], { data: 'x', entries: {} }])(
  'the answer %j is a failure, not an empty past',
  async (body) => {
    fakeServer({ body });
    await expect(gecmisGunleriGetir(false)).rejects.toThrow('Geçmiş fiyatlar alınamadı');
    await expect(saatTahtalariniGetir('2025-03-04')).rejects.toThrow('Günün fiyatları alınamadı');
  },
);
