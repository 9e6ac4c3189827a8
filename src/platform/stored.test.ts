import { sleep } from '@/core/base/async';
import { storage } from './storage';
import { createStored, storedList } from './stored';

const list = storedList<{ id: number }>('list');
const add = (id: number) => list.change((items) => [...items, { id }]);
const ids = async () => (await list.read()).map(({ id }) => id);

beforeEach(() => storage.set('list', '[{"id":0}]'));
afterEach(() => jest.restoreAllMocks());

/** Only the n-th call fails, counted from 1. */
function failAt(step: 'getMany' | 'setMany', n: number) {
  const real = storage[step] as (argument: never) => Promise<never>;
  let calls = 0;
  jest
    .spyOn(storage, step)
    .mockImplementation(
      (argument: unknown): Promise<never> =>
        ++calls === n ? Promise.reject(new Error('storage')) : real(argument as never),
    );
}

describe.each(['getMany', 'setMany'] as const)('three changes at once, and %s', (step) => {
  test.each([1, 2, 3])('fails for change %i: that one says so, and nothing else is lost', async (n) => {
    failAt(step, n);
    const outcomes = await Promise.allSettled([add(1), add(2), add(3)]);
    expect(outcomes.map(({ status }) => status === 'rejected')).toEqual([n === 1, n === 2, n === 3]);
    expect(await ids()).toEqual([0, 1, 2, 3].filter((id) => id !== n));
  });
});

test('a failed read is no empty list', async () => {
  failAt('getMany', 1);
  await expect(list.read()).rejects.toThrow('storage');
});

test.each([null, '[{"id":', '{"id":1}', '[null,3]'])('%s is an empty list, and is replaced', async (text) => {
  await (text === null ? list.clear() : storage.set('list', text));
  expect(await ids()).toEqual([]);
  expect(await add(1)).toEqual([{ id: 1 }]);
  expect(await storage.get('list')).toBe('[{"id":1}]');
});

test('a change that declines or throws writes nothing', async () => {
  const write = jest.spyOn(storage, 'setMany');
  expect(await list.change(() => null)).toEqual([{ id: 0 }]);
  await expect(list.change(() => Promise.reject(new Error('no')))).rejects.toThrow('no');
  expect(write).not.toHaveBeenCalled();
});

test('other work holds the queue until it ends', async () => {
  const restore = list.enqueue(async () => {
    await sleep(5);
    await list.direct.write([{ id: 7 }]);
  });
  await Promise.all([restore, add(8)]);
  expect(await ids()).toEqual([7, 8]);
});

test('several keys go in one write, and one that is left out stays', async () => {
  await storage.setMany({ a: '1', b: '2', c: '3' });
  const write = jest.spyOn(storage, 'setMany');
  const book = createStored({
    keys: ['a', 'b', 'c'],
    parse: ({ a, b, c }) => Number(a) + Number(b) + Number(c),
    print: (sum) => ({ a: String(sum), b: '0', c: undefined }),
  });
  await book.change((sum) => sum + 1);
  expect(write.mock.calls).toStrictEqual([[{ a: '7', b: '0' }]]);
});
