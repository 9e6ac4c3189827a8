import { SITE_URL } from '@/core/settings';
import { magazaSayfasiBul } from './page-finder';

const shop = (id: string) => ({ id, name: 'Ay Takı', tier: 'standart' as const });

/** A page that isn't listed never answers. Gives the requests' signals. */
function site(pages: Record<string, [number, string]>) {
  const signals: AbortSignal[] = [];
  globalThis.fetch = (async (url: string, { signal }: { signal: AbortSignal }) => {
    signals.push(signal);
    const page = pages[url.split('/').at(-2)!];
    return page ? { status: page[0], ok: page[0] === 200, text: async () => page[1] } : new Promise(() => {});
  }) as never;
  return signals;
}

beforeAll(() => jest.useFakeTimers());

test('the first page that is accepted ends the other request, and is kept for half an hour', async () => {
  const requests = site({ 'ay-taki-1': [200, '<a href="tavumobil://magaza/1">'] });
  expect(await magazaSayfasiBul(shop('1'))).toBe(`${SITE_URL}/kuyumcular/ay-taki-1/`);
  expect(requests[0]?.aborted).toBe(true);
  for (const [minutes, count] of [
    [29, 2],
    [1, 4],
  ] as const) {
    jest.advanceTimersByTime(minutes * 60_000);
    await magazaSayfasiBul(shop('1'));
    expect(requests).toHaveLength(count);
  }
});

test.each([
  ['2', 200, '"tavumobil://magaza/22"'],
  ['3', 200, 'tavumobil://magaza/3'],
  ['4', 404, '"tavumobil://magaza/4"'],
])('shop %s does not own a page %i %s', async (id, status, html) => {
  site({ 'ay-taki': [status, html], [`ay-taki-${id}`]: [status, html] });
  expect(await magazaSayfasiBul(shop(id))).toBeNull();
});

test('a silent site costs three seconds, and is asked again after a minute', async () => {
  const requests = site({});
  expect(await magazaSayfasiBul({ ...shop('5'), tier: 'yok' })).toBeNull();
  for (const [wait, count] of [
    [0, 2],
    [55_000, 2],
    [2000, 4],
  ] as const) {
    jest.advanceTimersByTime(wait);
    const lookup = magazaSayfasiBul(shop('5'));
    await jest.advanceTimersByTimeAsync(3000);
    expect([await lookup, requests.length]).toEqual([null, count]);
  }
});
