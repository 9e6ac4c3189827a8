/** @jest-environment node */
import { trTakvimGunu } from '@/core/base/clock';
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call } = testChamber();

const day = async (daysAgo: number) =>
  (await call(`/api/prices/history?date=${trTakvimGunu(chamber.now - daysAgo * 24 * HOUR)}`)).entries;

test('past prices lead day by day to today’s board', async () => {
  const { data } = await call('/api/prices/history/range?days=3');
  expect(data.map(({ date }: { date: string }) => date)).toEqual(['2026-12-08', '2026-12-09', '2026-12-10']);
  expect(data[2].prices).toEqual((await call('/api/prices')).prices);
  const entries = await day(1);
  expect(entries[0].time).toBe('09:30');
  expect(entries.at(-1)).toEqual({ time: '18:30', prices: data[1].prices });
  expect((await call('/api/prices/history?date=2030-01-01')).entries).toEqual([]);
  expect((await call('/api/prices/history/range?days=366')).data).toHaveLength(366);
});

test('the past has its odd days', async () => {
  const repeating = await day(2);
  // This is 09:30 in Turkey, three hours ahead of UTC.
  expect(repeating[0].time).toBe('2026-12-08T06:30:00.000Z');
  // Boards come every half hour from 09:30, so 5 is noon and 6 is 12:30, when the price of this
  // day stood still.
  expect(repeating[6].prices).toEqual(repeating[5].prices);
  expect(repeating[0].prices.at(-1).id).toBe('RESAT');
  expect(await day(4)).toHaveLength(1);
  expect(await day(6)).toEqual([]);
});

test('today’s boards stay as they were published, also once they are yesterday’s', async () => {
  const { prices } = chamber.world;
  const morning = await day(0);
  const added = async () => (await day(0)).length - morning.length;

  // The start itself put a board on record, so a tick at the same moment falls within the
  // three-minute gap and is left out.
  prices.move();
  expect(await added()).toBe(0);
  // A price published by hand is no tick and is recorded whatever the gap.
  prices.fiyatYayinla({ CEYREK: { sell: 12_345 } });
  expect(await day(0)).toEqual([
    ...morning,
    { time: '2026-12-10T15:40:00.000Z', prices: prices.board.rows() },
  ]);
  // Six minutes exceed the gap: the first tick is recorded, the second, at the same moment, is
  // not. With the price published above that makes two.
  chamber.now += HOUR / 10;
  prices.move();
  prices.move();
  expect(await added()).toBe(2);

  // Boards are recorded only while publication is open, so the price of 1 leaves no trace.
  prices.yayinDurdur();
  prices.fiyatYayinla({ CEYREK: { sell: 1 } });
  prices.yayinKapat();
  expect(await added()).toBe(2);

  const closing = (await day(0)).at(-1).prices;
  const before = (await call('/api/prices/history/range?days=9')).data;
  chamber.now += 24 * HOUR;
  const after = (await call('/api/prices/history/range?days=9')).data;
  // Of nine days, index 7 is yesterday. Only the prices are compared, as the time is now written
  // in the other form.
  expect(after[7].prices).toEqual(closing);
  // Midnight moves no day.
  expect(after[3]).toMatchObject({ date: before[4].date, prices: before[4].prices });
});

test('a currency’s history meets yesterday’s rate at either spread', async () => {
  const history = (code: string) => call(`/api/doviz/history?kod=${code}&days=30`);
  const before = await history('EURTRY');
  expect(before.data).toHaveLength(30);
  expect(before.data.at(-1).date).toBe(before.bugun);
  chamber.world.rates.edited = true;
  const { data } = await history('EURTRY');
  const { date, dunku } = await call('/api/doviz/dunku');
  // The last row is today, so yesterday is the one before it.
  expect(data.at(-2)).toEqual({ date, ...dunku.EURTRY });
  expect(data[0].satis).toBeGreaterThan(before.data[0].satis);

  // Records reach back 23 days from 10 December, so the 30 days asked for start only on 17
  // November.
  const young = await history('AUDTRY');
  expect([young.baslangic, young.data[0].date]).toEqual(['2026-11-17', '2026-11-17']);
  chamber.world.history.missingRate = 'EURTRY';
  // Plain objects inherit the name constructor, so only a check of own keys turns it away.
  for (const code of ['EURTRY', 'ONS', 'constructor']) expect((await history(code)).http).toBe(404);
});
