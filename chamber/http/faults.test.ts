/** @jest-environment node */
import { testChamber } from '../test-chamber';
import type { Fault } from './faults';

const { chamber, call } = testChamber();

const failing = (durum: number): Fault => ({ tur: 'durum', durum });
const status = async (path: string, body?: object) =>
  (await fetch(chamber.url + path, { method: body ? 'POST' : 'GET', body: JSON.stringify(body) })).status;

test('answers go wrong the way they were told to', async () => {
  const get = () => fetch(`${chamber.url}/api/prices`, { signal: AbortSignal.timeout(400) });
  chamber.world.ariza('/api/prices', { tur: 'yarim' });
  const stalled = await get();
  expect(stalled.status).toBe(200);
  await expect(stalled.text()).rejects.toMatchObject({ name: 'TimeoutError' });
  chamber.world.ariza('/api/prices', { tur: 'kesik' });
  await expect(get().then((response) => response.text())).rejects.toThrow('terminated');
  chamber.world.ariza('/api/prices', { tur: 'html' });
  expect((await get()).headers.get('content-type')).toContain('text/html');
  chamber.world.ariza('/', { tur: 'durum', durum: 503 });
  chamber.world.ariza('/api/prices', null);
  expect((await get()).status).toBe(503);
  chamber.world.duzelt();
  expect((await get()).status).toBe(200);
});

test('a fault strikes one method, one operation or a page, and the narrowest wins', async () => {
  const { world } = chamber;
  world.ariza('/api/', failing(500), { method: 'POST' });
  world.ariza('/api/admin/jewelers/:id/vekil', failing(501));
  world.ariza('/yonetim', failing(502), { islem: 'istatistik' });
  world.ariza('/indir', failing(503));
  expect([
    await status('/api/prices'),
    await status('/api/contact', {}),
    await status('/api/admin/jewelers/3/vekil', {}),
    await status('/yonetim', { islem: 'istatistik' }),
    await status('/yonetim', { islem: 'surumDurum' }),
    await status('/indir'),
    await status('/gizlilik'),
  ]).toEqual([200, 500, 501, 502, 401, 503, 200]);
  world.ariza('/api/', null);
  expect(await status('/api/contact', {})).toBe(400);
});

test('a fault for the n-th request strikes once', async () => {
  await status('/api/prices');
  chamber.world.ariza('/api/prices', failing(500), { nth: 2 });
  chamber.world.ariza('/api/prices', failing(503), { nth: 3 });
  const seen = [];
  for (let i = 0; i < 4; i++) seen.push(await status('/api/prices'));
  expect(seen).toEqual([200, 500, 503, 200]);
});

test.each([
  [{ durum: 403 }, 403, 0],
  [{ durum: 401, bos: true }, 401, 0],
  [{ durum: 524, islendi: true }, 524, 1],
] as const)('somebody in between answers %j', async (page, status, stored) => {
  chamber.world.ariza('/api/contact', { tur: 'html', ...page });
  const body = JSON.stringify({ message: 'Merhaba' });
  const answer = await fetch(`${chamber.url}/api/contact`, { method: 'POST', body });
  expect(answer.status).toBe(status);
  expect((await answer.text()).startsWith('<html>')).toBe(!('bos' in page));
  expect(chamber.world.inbox.inquiries.filter(({ message }) => message === 'Merhaba')).toHaveLength(stored);
});

test.each([
  ['kopuk', 0],
  ['kayip', 1],
] as const)('"%s" gives no answer and leaves %i message', async (tur, stored) => {
  chamber.world.ariza('/api/contact', { tur });
  await expect(call('/api/contact', null, { message: 'Merhaba' })).rejects.toThrow('fetch failed');
  expect(chamber.world.inbox.inquiries.filter(({ message }) => message === 'Merhaba')).toHaveLength(stored);
});
