import { yaklasikZaman } from './texts';

const NOW = new Date(2026, 2, 5, 0, 10).getTime();

test.each([
  [new Date(2026, 2, 5, 0, 5), 'Bugün, yaklaşık 00:05'],
  [new Date(2026, 2, 4, 23, 55), 'Dün, yaklaşık 23:55'],
  [new Date(2026, 2, 3, 23, 55), '3 Mar, yaklaşık 23:55'],
  [new Date(2026, 2, 6, 9, 0), '6 Mar, yaklaşık 09:00'],
])('%s reads "%s"', (moment, text) => expect(yaklasikZaman(moment.getTime(), NOW)).toBe(text));
