import { printedIn } from '@/core/base/test-zone';
import { tarihMetni, tarihOku, tarihYaz, turTarihi } from './dates';
import { miktarYaz, tlKarsiligi } from './units';

test.each([
  ['2025-01-31', 'ay', ['2025-02-28', '2025-03-31', '2025-04-30']],
  ['2023-12-31', 'ay', ['2024-01-31', '2024-02-29', '2024-03-31']],
  ['2025-12-25', 'hafta', ['2026-01-01', '2026-01-08', '2026-01-15']],
])('from %s, each %s', (baslangic, siklik, dates) => {
  expect([1, 2, 3].map((no) => tarihYaz(turTarihi({ baslangic, siklik }, no)))).toEqual(dates);
});

test('a date names its year only when that is another one', () => {
  const now = new Date(2026, 11, 20).getTime();
  expect(tarihMetni(tarihOku('2026-03-15'), false, now)).toBe('15 Mart');
  expect(tarihMetni(tarihOku('2027-03-15'), true, now)).toBe('15 Mart 2027 Pazartesi');
});

// In a process of its own, for its time zone. Santiago's clocks skip midnight itself.
test.each([
  ['Europe/Berlin', '2025-03-24', '2025-03-31'],
  ['Europe/Berlin', '2025-10-20', '2025-10-27'],
  ['America/Santiago', '2025-08-31', '2025-09-07'],
])('in %s a week from %s is seven days, although the clocks change', (TZ, baslangic, next) => {
  const script = `
    const { kalanGun, tarihOku, tarihYaz, turTarihi } = require('./dates.ts');
    const turn = turTarihi({ baslangic: '${baslangic}', siklik: 'hafta' }, 1);
    console.log(tarihYaz(turn) + ' ' + kalanGun(turn, +tarihOku('${baslangic}')) + ' ' + kalanGun(turn, +turn + 8e7));`;
  const printed = printedIn(TZ, __dirname, script);
  expect(printed.trim()).toBe(`${next} 7 0`);
});

test.each([
  [1500, 'TL', '1.500 ₺', 1500],
  [2.5, 'GRAM_24', '2,5 gram altın', 10_000],
  [1.005, 'USD', '1,01 dolar', null],
  [2, 'YARIM', '2 yarım', null],
  [2, 'constructor', '2 ', null],
])('%p %s', (miktar, birim, text, lira) => {
  expect(miktarYaz(miktar, birim)).toBe(text);
  expect(tlKarsiligi(miktar, birim, { GRAM_24: 4000, YARIM: 0 })).toBe(lira);
});
