const mockDb = { set: jest.fn(), listen: jest.fn() };
const mockSync = jest.fn();
jest.mock('@/platform/documents/documents', () => ({ documents: mockDb }));
jest.mock('@/shell/device/device', () => ({ cihazIdAl: async () => 'c_1' }));
jest.mock('@/shell/notifications/push', () => ({ takipEsitle: mockSync }));

const KEY = 'tavu_takipler';

/** A new run of the app, on a phone that holds this text. */
async function start(text: string) {
  jest.resetModules();
  const { storage } = require('@/platform/storage') as typeof import('@/platform/storage');
  const follows = require('./follows') as typeof import('./follows');
  await storage.set(KEY, text);
  const heard: string[][] = [];
  follows.takipDinle((list) => heard.push(list));
  return {
    ...follows,
    failOnce: (step: 'getMany' | 'setMany') =>
      jest.spyOn(storage, step).mockRejectedValueOnce(new Error('disk')),
    async tap(...ids: string[]) {
      await Promise.all(ids.map((id) => follows.takipDegistir(id)));
      await jest.advanceTimersByTimeAsync(0);
      const sent = mockDb.set.mock.calls.map(([, { kuyumcular }]) => kuyumcular);
      return { stored: await storage.get(KEY), heard, sent };
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  mockDb.set.mockReset();
  mockSync.mockReset();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['["1"]', ['2', '3'], ['1', '2', '3']],
  ['["1"]', ['2', '2'], ['1']],
  ['[12,"7","12"]', ['12'], ['7']],
  ['{"a":1}', ['5'], ['5']],
  ['bozuk', ['5'], ['5']],
])('on %s a burst of %j is stored, announced and sent once', async (text, ids, list) => {
  const app = await start(text);
  expect(await app.tap(...ids)).toEqual({ stored: JSON.stringify(list), heard: [list], sent: [list] });
  expect(mockDb.set).toHaveBeenCalledWith('takipler/c_1', { kuyumcular: list, updatedAt: Date.now() });
  expect(mockSync).toHaveBeenCalledTimes(1);
});

test('after a failed read a toggle goes on from the last list known', async () => {
  const app = await start('["1","2"]');
  await app.takipleriOku();
  app.failOnce('getMany');
  expect(await app.tap('3')).toMatchObject({ stored: '["1","2","3"]', sent: [['1', '2', '3']] });
});

test('without one it stores and sends nothing', async () => {
  const app = await start('["1","2"]');
  app.failOnce('getMany');
  expect(await app.takipleriOku()).toEqual([]);
  app.failOnce('getMany');
  expect(await app.tap('3')).toEqual({ stored: '["1","2"]', heard: [[]], sent: [] });
});

test('what was not stored is neither announced nor sent, but the rest of its burst is', async () => {
  const app = await start('["1"]');
  app.failOnce('setMany');
  expect(await app.tap('2')).toEqual({ stored: '["1"]', heard: [['1']], sent: [] });
  app.failOnce('setMany');
  expect(await app.tap('2', '3')).toMatchObject({ stored: '["1","3"]', sent: [['1', '3']] });
});

test('a restored list is announced and gone on from; one that could not be written is neither', async () => {
  const app = await start('["1"]');
  await app.takipleriYaz(['4']);
  await expect(app.takipleriYaz([], () => Promise.reject(new Error('disk')))).rejects.toThrow('disk');
  app.failOnce('getMany');
  await expect(app.takipleriGetir()).rejects.toThrow('disk');
  app.failOnce('getMany');
  expect(await app.tap('5')).toEqual({ stored: '["4","5"]', heard: [['4'], ['4', '5']], sent: [['4', '5']] });
});

test('the push registration does not wait for a cloud that never answers', async () => {
  mockDb.set.mockReturnValue(new Promise(() => undefined));
  await (await start('[]')).tap('1');
  expect(mockSync).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(3000);
  expect(mockSync).toHaveBeenCalledTimes(1);
});

test('counts are empty without their field, and after a failure that nobody else asked for', () => {
  const { takipciSayilariniDinle } = require('./counts') as typeof import('./counts');
  const [onCounts, onError] = [jest.fn(), jest.fn()];
  mockDb.listen.mockImplementation((_, onData, fail) => {
    onData({ sayilar: { 1: 4 } });
    onData(undefined);
    fail();
  });
  takipciSayilariniDinle(onCounts);
  takipciSayilariniDinle(onCounts, onError);
  expect(onCounts.mock.calls.flat()).toEqual([{ 1: 4 }, {}, {}, { 1: 4 }, {}]);
  expect(onError).toHaveBeenCalledTimes(1);
});
