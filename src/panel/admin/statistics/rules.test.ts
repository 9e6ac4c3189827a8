import { barLayout, trendPoints, trendRuns, versionSpread } from './charts/geometry';
import { gecmiseEkle, gecmisOku, olcumZamani } from './history';
import { istSayi, istYuzde } from './numbers';

const on = (day: number, hour = 12) => ({ guncellendi: new Date(2027, 0, day, hour, 3).getTime() });

test('the history holds the newest measurement of each of three days', () => {
  expect(gecmiseEkle([on(5, 0), on(4)], on(5, 23))).toEqual([on(5, 23), on(4)]);
  expect(gecmiseEkle([on(5), on(4), on(3)], on(6))).toEqual([on(6), on(5), on(4)]);
  expect(gecmisOku({ son: on(5), onceki: on(4) })).toEqual([on(5), on(4)]);
  expect(gecmisOku({ gecmis: [{}, null, { guncellendi: '1' }, on(4)], son: on(5) })).toEqual([on(4)]);
  expect([7, 6, 5].map((day) => olcumZamani(on(day, 14).guncellendi, on(7, 0).guncellendi))).toEqual([
    'bugün 14:03',
    'dün 14:03',
    '5 Ocak 14:03',
  ]);
});

test('exact halves round up, and what is no number is 0', () => {
  expect([istYuzde(29, 200), istYuzde(1, 0), istYuzde(Number.NaN, 5)]).toEqual([15, 0, 0]);
  expect([1234567, undefined].map(istSayi)).toEqual(['1.234.567', '0']);
});

const bars = (peaks: number[], width = 300) =>
  barLayout(
    Array.from({ length: 30 }, (_, i) => ({ gun: '', yeni: peaks.includes(i) ? 100 : i % 2 })),
    width,
  );

test('the later peak carries the label, which stays inside the chart', () => {
  expect(bars([0]).barWidth).toBeCloseTo(8.07, 2);
  expect(bars([0], 40).barWidth).toBe(1);
  expect(
    bars([0])
      .bars.slice(0, 3)
      .map(({ y, height }) => [y, height]),
  ).toEqual([
    [15, 54],
    [66, 3],
    [67.5, 1.5],
  ]);
  expect(bars([0]).label).toEqual({ x: 0, textAnchor: 'start' });
  expect(bars([0, 29]).label).toEqual({ x: expect.closeTo(300), textAnchor: 'end' });
  expect(bars([0, 9]).label.textAnchor).toBe('middle');
});

const trend = (days: number[], value: number) => {
  const records = days.map((day) => ({
    gun: `2027-01-${String(day).padStart(2, '0')}`,
    aktif30g: value,
    aktif24s: 0,
  }));
  return trendRuns(trendPoints(records, 'aktif30g', '2027-01-30'), 300);
};

test('a trend breaks at days without a record, and a flat one lies in the middle', () => {
  expect(trend([10, 4, 5, 6, 11, 31], 120).map((run) => run.map(({ x }) => Math.round(x)))).toEqual([
    [35, 45, 55],
    [95, 105],
  ]);
  expect(trend([1, 2], 120)[0]?.[0]?.y).toBeCloseTo(51);
  expect(trend([1, 2], 0)[0]?.[0]?.y).toBe(86);
});

test('versions rank by their numbers', () => {
  const { shown, rest, total } = versionSpread({
    '2.0': 1,
    '1.4.2-beta': 2,
    '1.9.3': 4,
    '1.10.0': 8,
    '1.4.1': 16,
  });
  expect([shown.map(({ version }) => version), rest, total]).toEqual([['1.10.0', '1.9.3', '1.4.1'], 3, 31]);
});
