// Turkish calendar days, written YYYY-MM-DD, and how days and times are put into words.
import { DAY_MS, toMs, trTakvimGunu } from '@/core/base/clock';
import { AYLAR, GUNLER, KISA_AYLAR } from '@/core/text/turkish';

export const GUN_UZUN = GUNLER;
export const AY_ADI = AYLAR;

/** "5 Ocak" of a clock's reading; `short`: "5 Oca". */
export const gunAy = ({ gun, ay }: { gun: number; ay: number }, short = false): string =>
  `${gun} ${(short ? KISA_AYLAR : AYLAR)[ay]}`;

interface CalendarDay {
  yil: number;
  ay: number;
  gun: number;
}

/** The same, with the year when that is not today's: "5 Ocak 2026". */
export const gunAyYil = (day: CalendarDay, today: Pick<CalendarDay, 'yil'>, short = false): string =>
  `${gunAy(day, short)}${day.yil === today.yil ? '' : ` ${day.yil}`}`;

const parts = (tarih: string): CalendarDay => {
  const [yil = 0, ay = 1, gun = 1] = tarih.split('-').map(Number);
  return { yil, ay: ay - 1, gun };
};

function midnight(tarih: string): Date {
  const { yil, ay, gun } = parts(tarih);
  const date = new Date(0);
  date.setUTCFullYear(yil, ay, gun);
  return date;
}

/** A day that the calendar has: "2026-13-45" looks like one and has no name. */
export const gunMu = (value: unknown): value is string =>
  typeof value === 'string' &&
  /^\d{4}-\d{2}-\d{2}$/.test(value) &&
  midnight(value).toISOString().startsWith(value);

/** The Turkish day of a moment, or the one `offset` days from it. */
export const trGun = (now: Date | number = Date.now(), offset = 0): string =>
  trTakvimGunu(toMs(now) + offset * DAY_MS);

/** The day so many days later; "" when the text names no day. */
export const gunEkle = (tarih: string, gun: number): string =>
  gunMu(tarih) ? new Date(midnight(tarih).getTime() + gun * DAY_MS).toISOString().slice(0, 10) : '';

/** Negative when `to` is the earlier day. */
export const gunFarki = (from: string, to: string): number =>
  Math.round((midnight(to).getTime() - midnight(from).getTime()) / DAY_MS);

/** "5 Ocak", or "5 Ocak Pazartesi" */
export function tarihYaz(tarih: string, withWeekday = false): string {
  const { ay, gun } = parts(tarih);
  return `${gun} ${AY_ADI[ay]}${withWeekday ? ` ${GUN_UZUN[midnight(tarih).getUTCDay()]}` : ''}`;
}

/** "13 – 15 Ocak", "30 Ağustos – 2 Eylül" */
export function tarihAraligiYaz(first: string, last: string): string {
  if (first === last) return tarihYaz(first);
  const sameMonth = first.slice(0, 7) === last.slice(0, 7);
  return `${sameMonth ? parts(first).gun : tarihYaz(first)} – ${tarihYaz(last)}`;
}

/** "15 Ocak'a", "2 Eylül'e" */
export function tarihEkli(tarih: string): string {
  const ay = AY_ADI[parts(tarih).ay];
  return `${tarihYaz(tarih)}'${ay === 'Eylül' || ay === 'Ekim' ? 'e' : 'a'}`;
}

type Ekler = readonly [yonelme: string, bulunma: string];
const SIFIR: Ekler = ['a', 'da'];
const SAYI_EKLERI: Record<number, Ekler> = {
  0: SIFIR,
  1: ['e', 'de'],
  2: ['ye', 'de'],
  3: ['e', 'te'],
  4: ['e', 'te'],
  5: ['e', 'te'],
  6: ['ya', 'da'],
  7: ['ye', 'de'],
  8: ['e', 'de'],
  9: ['a', 'da'],
  10: ['a', 'da'],
  20: ['ye', 'de'],
  30: ['a', 'da'],
  40: ['a', 'ta'],
  50: ['ye', 'de'],
};

/** "19:00'a", "18:40'ta": the suffix follows the word that is spoken last. */
export function saatEkli(saat: string, hal: 'yonelme' | 'bulunma'): string {
  const spokenLast = Number(saat.slice(3, 5)) || Number(saat.slice(0, 2));
  const [yonelme, bulunma] = SAYI_EKLERI[spokenLast % 10 || spokenLast] ?? SIFIR;
  return `${saat}'${hal === 'yonelme' ? yonelme : bulunma}`;
}
