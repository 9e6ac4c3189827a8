import { farkYazi, isaretli, milyemYaz, ondalik, saatYaz, tl, yasYaz } from './texts';

const NOW = Date.parse('2026-09-08T08:00:00Z');
const minutesAgo = (minutes: number) => yasYaz(NOW - minutes * 60_000, NOW);

test('whole lira have dots, a true minus and no negative zero', () => {
  const amounts = [999.5, 1_234_567, -1500, -2.5, -0.5, -0.4, null, Number.NaN];
  expect(amounts.map(tl)).toEqual(['1.000', '1.234.567', '−1.500', '−3', '−1', '0', '—', '—']);
  expect([1200, 0.3, 0, -50].map(isaretli)).toEqual(['+1.200', '+0', '0', '−50']);
  expect([-1000, 0].map(farkYazi)).toEqual(['1.000 aşağı', '0 yukarı']);
});

test.each([
  [4321.37, 2, '4.321,37'],
  [0.125, 2, '0,13'],
  [1.005, 2, '1,00'],
  [-0.001, 2, '−0,00'],
  [1234.5, 0, '1.235'],
])('%d with %d decimals is %s', (x, decimals, text) => expect(ondalik(x, decimals)).toBe(text));

test('a milyem has four decimals', () => expect([0.916, null].map(milyemYaz)).toEqual(['0,9160', '—']));

test('a time names its day unless that is today in Turkey', () => {
  const times = ['2026-09-07T21:30:00Z', '2026-09-07T11:05:00Z', 0, '', null, 'dün'];
  expect(times.map((time) => saatYaz(time, NOW))).toEqual([
    '00:30',
    '7 Eyl 14:05',
    '1 Oca 03:00',
    '',
    '',
    '',
  ]);
});

test('an age rounds its minutes before its hours', () => {
  const ages = ['az önce', 'az önce', '1 dk önce', '1 sa önce', '2 sa önce', '47 sa önce', '2 gün önce'];
  expect([-5, 0.4, 0.5, 59.5, 89.5, 2849, 2850].map(minutesAgo)).toEqual(ages);
});
