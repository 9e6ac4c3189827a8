import { storyFeed, storyGroup } from './fixtures';

const DAY = 86_400_000;
const NOW = Date.parse('2026-03-10T12:00:00Z');
const [CACHE, SEEN, LIKED] = ['tavu_hikaye_onbellek', 'tavu_gorulen_hikayeler', 'tavu_begenilen_hikayeler'];

let store: typeof import('./store');
let storage: typeof import('@/platform/storage').storage;
const heard = jest.fn();
const network = jest.fn();

const reply = (body: unknown) => new Response(typeof body === 'string' ? body : JSON.stringify(body));
const idle = () => new Promise((done) => setTimeout(done));
const keys = () => store.halkalar(store.hikayeOnbellek()).map(({ anahtar }) => anahtar);
const stored = async (key: string) => {
  await idle();
  return JSON.parse((await storage.get(key)) ?? 'null');
};

beforeEach(() => {
  jest.resetModules();
  heard.mockReset();
  network.mockReset();
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  storage = require('@/platform/storage').storage;
  store = require('./store');
  // Expo sets its own as it is loaded.
  globalThis.fetch = network;
  store.hikayeDinle(heard);
});

test.each([
  [NOW - DAY, ['ozet', 'kuyumcu-2', 'oda']],
  [NOW - DAY - 1, []],
  [0, []],
])('a cache saved at %d gives %j, without the stories that have ended', async (t, expected) => {
  const ago = (ms: number) => ({ tarih: new Date(NOW - ms).toISOString() });
  const v = storyFeed(
    storyGroup(1, { id: 'a', ...ago(DAY) }, { id: 'b', tarih: 'dün' }),
    storyGroup(2, { id: 'c', ...ago(DAY - 1) }),
    { ...storyGroup(3, { id: 'd', tur: 'oda', ...ago(5 * DAY) }), anahtar: 'oda' },
  );
  await storage.set(CACHE, JSON.stringify({ t, v }));
  await store.hikayeOnbellekYukle();
  expect(keys()).toEqual(expected);
});

test('callers share one refresh, which keeps ended stories, skips odd ones and is not replaced by the cache', async () => {
  const hikayeler = [
    null,
    { baslik: 'no id' },
    { id: 7, tarih: '2001-01-01', baslik: {}, aciklama: 'A &amp; B', etiket: 3 },
  ];
  network.mockResolvedValue(
    reply({ gruplar: ['x', { anahtar: 'k', ad: {}, hikayeler }, { anahtar: 'bos' }] }),
  );
  const [first, second] = await Promise.all([store.hikayeleriYenile(), store.hikayeleriYenile()]);
  expect(network).toHaveBeenCalledTimes(1);
  expect(first).toBe(second);
  expect(first?.gruplar).toMatchObject([
    { ad: '', hikayeler: [{ id: '7', baslik: '', aciklama: 'A & B', etiket: null }] },
    { hikayeler: [] },
  ]);
  expect(await stored(CACHE)).toEqual({ t: NOW, v: first });
  await store.hikayeOnbellekYukle();
  expect(store.hikayeOnbellek()).toBe(first);
});

test.each(['<html>Bakım</html>', '', {}])('the reply %j changes nothing and tells nobody', async (body) => {
  network
    .mockResolvedValueOnce(reply(storyFeed(storyGroup(1, { id: 'a' }))))
    .mockResolvedValueOnce(reply(body));
  const feed = await store.hikayeleriYenile();
  expect(await store.hikayeleriYenile()).toBe(feed);
  expect((await stored(CACHE)).v).toEqual(feed);
  expect(heard).toHaveBeenCalledTimes(1);
});

test('seen rings move back, the summary stays first, and the 401st mark pushes out the oldest', async () => {
  await storage.set(SEEN, JSON.stringify(Array.from({ length: 399 }, (_, i) => i)));
  await Promise.all(['a', 'ozet-1', 'a'].map(store.gorulduIsaretle));
  expect(heard).toHaveBeenCalledTimes(2);
  const rings = store.halkalar(
    storyFeed(storyGroup(1, { id: 'a' }, { id: '5' }), storyGroup(2, { id: 'a' }, { id: '0' })),
  );
  expect(rings.map(({ anahtar }) => anahtar)).toEqual(['ozet', 'kuyumcu-2', 'kuyumcu-1']);
  const list = await stored(SEEN);
  expect([list.length, list[0], ...list.slice(-2)]).toEqual([400, '1', 'a', 'ozet-1']);
});

test('a like that is taken back and given again moves to the end, and nobody is told', async () => {
  await storage.set(LIKED, '["a","b"]');
  expect([await store.begeniDegistir('a'), await store.begeniDegistir('a')]).toEqual([false, true]);
  expect(await stored(LIKED)).toEqual(['b', 'a']);
  expect(heard).not.toHaveBeenCalled();
});

test('after a failed read marks work in memory, and the stored list is never written over', async () => {
  await storage.set(SEEN, '["old"]');
  const read = jest.spyOn(storage, 'getMany').mockRejectedValue(new Error('busy'));
  await store.gorulduIsaretle('a');
  expect(store.goruldu('a')).toBe(true);
  expect(await stored(SEEN)).toEqual(['old']);
  read.mockRestore();
  await store.gorulduIsaretle('b');
  expect(await stored(SEEN)).toEqual(['old', 'a', 'b']);
  expect(store.goruldu('old')).toBe(true);
});
