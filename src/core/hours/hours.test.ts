import { gunFarki, saatEkli, tarihAraligiYaz, trGun } from '@/core/text/days';
import { geciciCoz, geciciNotu } from './closure';
import { gruplardanKur, gruplariCoz, saatDuzelt } from './editing';
import { acikMi, calismaDurumu } from './status';
import { bosHafta, haftalikCoz, hepsiKapali, saatSatirlari } from './week';

/** A moment of January 2026 in Turkey; the 12th is a Monday. */
const at = (day: number, time: string) => Date.parse(`2026-01-${day}T${time}:00+03:00`);
const closure = (bas: string, bit: string) => ({ bas: `2026-${bas}`, bit: `2026-${bit}` });

const usual = gruplardanKur({
  haftaici: { ac: '09:00', kp: '19:00' },
  cmt: { ac: '10:00', kp: '14:30' },
  paz: null,
});
const nights = haftalikCoz(null, '20:00-02:00');
const mondays = { ...bosHafta(), 1: usual[1] };
const bayram = { ...closure('01-13', '01-15'), not: '  Bayram ' };

test.each([
  [usual, at(12, '08:59'), null, false, "bugün 09:00'da açılıyor"],
  [usual, at(12, '09:00'), null, true, "19:00'a kadar"],
  [usual, at(12, '19:00'), null, false, "yarın 09:00'da açılıyor"],
  [usual, at(16, '20:00'), null, false, "yarın 10:00'da açılıyor"],
  [usual, at(17, '15:00'), null, false, "Pazartesi 09:00'da açılıyor"],
  [mondays, at(12, '20:00'), null, false, "Pazartesi 09:00'da açılıyor"],
  [nights, at(12, '01:00'), null, true, "02:00'ye kadar"],
  [nights, at(12, '02:00'), null, false, "bugün 20:00'de açılıyor"],
  [nights, at(12, '21:00'), null, true, "02:00'ye kadar"],
  [haftalikCoz(null, '08:00-08:00'), at(12, '07:59'), null, true, "08:00'e kadar"],
  [usual, at(12, '10:00'), bayram, true, "19:00'a kadar"],
  [usual, at(12, '20:00'), bayram, false, "16 Ocak Cuma 09:00'da açılıyor"],
  [usual, at(13, '10:00'), bayram, false, "16 Ocak Cuma 09:00'da açılıyor"],
  [usual, at(15, '10:00'), bayram, false, "yarın 09:00'da açılıyor"],
  [nights, at(13, '01:00'), bayram, false, "16 Ocak Cuma 20:00'de açılıyor"],
  [nights, at(16, '01:00'), bayram, false, "bugün 20:00'de açılıyor"],
  [mondays, at(12, '10:00'), closure('01-12', '03-02'), false, "9 Mart Pazartesi 09:00'da açılıyor"],
  [usual, at(12, '10:00'), { bas: '2026-01-01', bit: '9998-12-31' }, false, "1 Ocak Cuma 09:00'da açılıyor"],
  [null, at(13, '10:00'), bayram, false, ''],
])('open or closed, and until when (%#)', (hafta, now, gecici, acik, detay) => {
  expect(calismaDurumu(hafta, now, gecici)).toEqual({ acik, detay });
  expect(acikMi(hafta, now, gecici)).toBe(acik);
});

test('no hours say nothing; a week without an open day is closed, but has no line', () => {
  expect([acikMi(null), calismaDurumu(null)]).toEqual([null, null]);
  expect([acikMi(bosHafta()), calismaDurumu(bosHafta())]).toEqual([false, null]);
});

test.each([
  [bayram, 12, false, '13 – 15 Ocak kapalı'],
  [bayram, 13, true, "15 Ocak'a kadar kapalı"],
  [bayram, 15, true, 'Bugün kapalı'],
  [closure('01-13', '01-13'), 12, false, 'Yarın kapalı'],
  [closure('01-13', '01-13'), 11, false, '13 Ocak Salı kapalı'],
  [closure('08-30', '09-02'), 12, false, '30 Ağustos – 2 Eylül kapalı'],
  [closure('01-01', '09-02'), 12, true, "2 Eylül'e kadar kapalı"],
])('the notice of %j on day %i', (gecici, day, bugun, baslik) => {
  expect(geciciNotu(gecici, at(day, '00:30'))).toEqual({
    bugun,
    baslik,
    not: gecici === bayram ? 'Bayram' : '',
  });
});

test.each([
  bayram,
  closure('02-02', '02-01'),
  closure('2-01', '02-03'),
  closure('02-01', '13-45'),
  'kapalı',
  null,
])('%j is over, or no closure', (gecici) => expect(geciciCoz(gecici, at(16, '00:00'))).toBeNull());

test('days are Turkish ones, and a range names both months when the years differ', () => {
  expect(trGun(Date.parse('2026-01-31T21:00:00Z'), -1)).toBe('2026-01-31');
  expect(gunFarki('2026-03-01', '2026-02-27')).toBe(-2);
  expect(tarihAraligiYaz('2026-01-05', '2027-01-06')).toBe('5 Ocak – 6 Ocak');
});

test.each([
  ['09:00', 'a', 'da'],
  ['10:00', 'a', 'da'],
  ['12:00', 'ye', 'de'],
  ['13:00', 'e', 'te'],
  ['16:00', 'ya', 'da'],
  ['18:40', 'a', 'ta'],
  ['19:45', 'e', 'te'],
  ['20:00', 'ye', 'de'],
  ['00:00', 'a', 'da'],
  ['23:50', 'ye', 'de'],
])("%s'%s and '%s", (saat, yonelme, bulunma) => {
  expect([saatEkli(saat, 'yonelme'), saatEkli(saat, 'bulunma')]).toEqual([
    `${saat}'${yonelme}`,
    `${saat}'${bulunma}`,
  ]);
});

const timetable = (hafta: typeof nights) =>
  saatSatirlari(hafta).map(({ gunler, saat }) => `${gunler} ${saat}`);

test.each([
  [usual, '', [], ['Pzt – Cum 09:00 – 19:00', 'Cmt 10:00 – 14:30', 'Paz Kapalı']],
  [
    {},
    ' 09:00-18:00 ',
    ['0', 3],
    ['Pzt – Sal 09:00 – 18:00', 'Çar Kapalı', 'Per – Cmt 09:00 – 18:00', 'Paz Kapalı'],
  ],
  [{ 1: { ac: '9:00', kp: '18:00' } }, '09:00-18:00', [], ['Pzt – Paz Kapalı']],
  [null, '09:00-18:00', '0', ['Pzt – Paz 09:00 – 18:00']],
  [{ 1: { ac: '09:00:00', kp: '19:00:00' } }, null, null, ['Pzt 09:00 – 19:00', 'Sal – Paz Kapalı']],
  [null, '09:00 - 18:00', [], []],
  ['her gün', 918, [], []],
])('stored hours %j, %j, %j', (hours, workHours, closedDays, lines) => {
  expect(timetable(haftalikCoz(hours, workHours, closedDays))).toEqual(lines);
});

test('the editor’s groups go by Monday, and say when another weekday differs', () => {
  const { gruplar, karisik } = gruplariCoz({ ...usual, 3: { ac: '09:00', kp: '18:00' } });
  expect([karisik, gruplariCoz(usual).karisik, gruplariCoz(mondays).karisik]).toEqual([true, false, true]);
  expect(gruplardanKur(gruplar)).toEqual(usual);
  expect(hepsiKapali(gruplardanKur(gruplariCoz(null).gruplar))).toBe(true);
});

test.each([
  ['9', '09:00'],
  ['930', '09:30'],
  ['975', '23:50'],
  ['1230', '12:30'],
  ['24:60', '23:59'],
  ['9.30', '09:30'],
  ['9:5', '09:50'],
  ['123:45', '12:34'],
  ['ab', ''],
])('typed %s is %s', (typed, saat) => expect(saatDuzelt(typed)).toBe(saat));
