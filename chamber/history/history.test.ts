/** @jest-environment node */
import { trTakvimGunu } from '@/core/base/clock';
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call } = testChamber();

test('past prices lead day by day to today’s board', async () => {
  const { data } = await call('/api/prices/history/range?days=3');
  expect(data.map(({ date }: { date: string }) => date)).toEqual(['2026-12-08', '2026-12-09', '2026-12-10']);
  expect(data[2].prices).toEqual((await call('/api/prices')).prices);
  const { entries } = await call(`/api/prices/history?date=${trTakvimGunu(chamber.now - 24 * HOUR)}`);
  expect(entries[0].time).toBe('09:30');
  expect(entries.at(-1)).toEqual({ time: '18:30', prices: data[1].prices });
  expect((await call('/api/prices/history?date=2030-01-01')).entries).toEqual([]);
  expect((await call('/api/prices/history/range?days=366')).data).toHaveLength(366);
});
