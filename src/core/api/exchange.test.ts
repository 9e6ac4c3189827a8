import { exchange } from './exchange';

const response = (text: () => Promise<string>) =>
  ({ status: 200, ok: true, headers: new Headers(), text }) as unknown as Response;
const never = new Promise<never>(() => undefined);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['the whole reply', async () => response(async () => 'gövde'), { kind: 'whole', body: 'gövde' }],
  ['no connection', () => Promise.reject(new TypeError('ağ')), { kind: 'offline' }],
  ['no head in time', () => never, { kind: 'timeout' }],
  ['a body that stalls', async () => response(() => never), { kind: 'cut', timedOut: true }],
  [
    'a body that breaks off',
    async () => response(() => Promise.reject(new TypeError('ağ'))),
    { kind: 'cut', timedOut: false },
  ],
])('tells apart: %s', async (_, fetch, expected) => {
  globalThis.fetch = fetch as typeof globalThis.fetch;
  const result = exchange('http://x', {}, { ms: 1000 });
  await jest.advanceTimersByTimeAsync(1000);
  expect(await result).toMatchObject(expected);
});

test('the body gets a limit of its own where one is given', async () => {
  const late = (ms: number, value: unknown) => new Promise((resolve) => setTimeout(() => resolve(value), ms));
  globalThis.fetch = (() =>
    late(
      900,
      response(() => late(900, 'geç') as Promise<string>),
    )) as typeof fetch;
  const oneLimit = exchange('http://x', {}, { ms: 1000 });
  const twoLimits = exchange('http://x', {}, { ms: 1000, bodyMs: 1000 });
  await jest.advanceTimersByTimeAsync(2000);
  expect(await oneLimit).toMatchObject({ kind: 'cut', timedOut: true });
  expect(await twoLimits).toMatchObject({ kind: 'whole', body: 'geç' });
});
