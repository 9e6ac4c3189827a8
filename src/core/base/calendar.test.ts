import { addDays, dayAtNoon, daysBetween, yerelIso } from './calendar';
import { printedIn } from './test-zone';

test.each(['2025-02-29', '2025-13-01', '2025-3-5', '2025-03-05T10:00', '', null, 20250305])(
  '%p names no day',
  (key) => expect(dayAtNoon(key)).toBeNull(),
);

test.each([
  ['2024-02-28', 1, '2024-02-29'],
  ['2025-01-01', -1, '2024-12-31'],
  ['2025-03-05', -30, '2025-02-03'],
])('%s and %i days is %s', (from, days, to) => {
  expect(yerelIso(addDays(dayAtNoon(from)!, days))).toBe(to);
  expect(daysBetween(dayAtNoon(from)!, dayAtNoon(to)!)).toBe(days);
});

// A process of its own: a running test can't change its time zone.
test('days hold west of Greenwich, over the night that is an hour short', () => {
  const script = `
    const { addDays, dayAtNoon, daysBetween, yerelIso } = require('./calendar.ts');
    const [before, after] = [new Date(2025, 2, 8, 23, 30), new Date(2025, 2, 10, 0, 15)];
    console.log(JSON.stringify([
      dayAtNoon('2025-03-09'), yerelIso(before), addDays(after, -1, 10), daysBetween(before, after),
    ]));`;
  const printed = printedIn('America/New_York', __dirname, script);
  expect(JSON.parse(printed)).toEqual([
    '2025-03-09T16:00:00.000Z',
    '2025-03-08',
    '2025-03-09T14:00:00.000Z',
    2,
  ]);
});
