// Two clocks, never mixed: the phone's own calendar, and the Turkish one, which is a fixed UTC+3.

export const TR_OFFSET_MS = 10_800_000;
export const DAY_MS = 86_400_000;

/** What the outside world gives as a time: ISO text, milliseconds, a Date, or nothing. */
export type TimeInput = Date | number | string | null | undefined;

interface ClockReading {
  yil: number;
  /** 0 to 11 */
  ay: number;
  gun: number;
  /** 0 is Sunday */
  haftaGunu: number;
  /** HH:MM */
  saat: string;
}

export const twoDigits = (n: number): string => String(n).padStart(2, '0');

/** The moment, or null for anything that names none: `new Date(null)` would be 1970. */
export function gecerliTarih(time: unknown): Date | null {
  if (time instanceof Date) return Number.isNaN(time.getTime()) ? null : time;
  if (typeof time === 'string' ? time.trim() === '' : typeof time !== 'number') return null;
  const date = new Date(time as string | number);
  return Number.isNaN(date.getTime()) ? null : date;
}

/** Milliseconds of a "now" argument, which callers pass as a Date or as milliseconds. */
export const toMs = (moment: Date | number): number =>
  typeof moment === 'number' ? moment : moment.getTime();

/** In the order of their moments, the latest first; what names none comes last. */
export const newestFirst = <T>(items: readonly T[], momentOf: (item: T) => unknown): T[] => {
  const ms = (item: T) => gecerliTarih(momentOf(item))?.getTime() ?? 0;
  return [...items].sort((a, b) => ms(b) - ms(a));
};

export function phoneClock(moment: Date | number): ClockReading {
  const t = new Date(moment);
  return {
    yil: t.getFullYear(),
    ay: t.getMonth(),
    gun: t.getDate(),
    haftaGunu: t.getDay(),
    saat: `${twoDigits(t.getHours())}:${twoDigits(t.getMinutes())}`,
  };
}

export function turkishClock(moment: Date | number): ClockReading {
  const t = new Date(toMs(moment) + TR_OFFSET_MS);
  return {
    yil: t.getUTCFullYear(),
    ay: t.getUTCMonth(),
    gun: t.getUTCDate(),
    haftaGunu: t.getUTCDay(),
    saat: `${twoDigits(t.getUTCHours())}:${twoDigits(t.getUTCMinutes())}`,
  };
}

/** The number of a moment's Turkish calendar day: the next day has the next number. */
export const turkishDayNumber = (moment: Date | number): number =>
  Math.floor((toMs(moment) + TR_OFFSET_MS) / DAY_MS);

/** True when both moments fall on the same day of the phone's calendar. */
export function ayniGun(a: Date | number, b: Date | number): boolean {
  const x = phoneClock(a);
  const y = phoneClock(b);
  return x.yil === y.yil && x.ay === y.ay && x.gun === y.gun;
}

/** The Turkish calendar day of a moment, YYYY-MM-DD. */
export function trTakvimGunu(moment: Date | number): string {
  const { yil, ay, gun } = turkishClock(moment);
  return `${String(yil).padStart(4, '0')}-${twoDigits(ay + 1)}-${twoDigits(gun)}`;
}
