import { exchange } from './exchange';

const yanit = (text: () => Promise<string>) =>
  ({ status: 200, ok: true, headers: new Headers(), text }) as unknown as Response;
const hic = new Promise<never>(() => undefined);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['the whole reply', async () => yanit(async () => 'gövde'), { tur: 'yanit', body: 'gövde' }],
  ['no connection', () => Promise.reject(new TypeError('ağ')), { tur: 'baglanti' }],
  ['no head in time', () => hic, { tur: 'zaman' }],
  ['a body that stalls', async () => yanit(() => hic), { tur: 'kesik', zamanAsimi: true }],
  [
    'a body that breaks off',
    async () => yanit(() => Promise.reject(new TypeError('ağ'))),
    { tur: 'kesik', zamanAsimi: false },
  ],
])('tells apart: %s', async (_, fetch, beklenen) => {
  globalThis.fetch = fetch as typeof globalThis.fetch;
  const sonuc = exchange('http://x', {}, { ms: 1000 });
  await jest.advanceTimersByTimeAsync(1000);
  expect(await sonuc).toMatchObject(beklenen);
});

test('the body gets a limit of its own where one is given', async () => {
  const gec = (ms: number, deger: unknown) => new Promise((bitti) => setTimeout(() => bitti(deger), ms));
  globalThis.fetch = (() =>
    gec(
      900,
      yanit(() => gec(900, 'geç') as Promise<string>),
    )) as typeof fetch;
  const tek = exchange('http://x', {}, { ms: 1000 });
  const ayri = exchange('http://x', {}, { ms: 1000, govdeMs: 1000 });
  await jest.advanceTimersByTimeAsync(2000);
  expect(await tek).toMatchObject({ tur: 'kesik', zamanAsimi: true });
  expect(await ayri).toMatchObject({ tur: 'yanit', body: 'geç' });
});
