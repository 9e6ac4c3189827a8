// A campaign's days as they are typed: Turkish calendar days, wherever the phone is.
import { DAY_MS, TR_OFFSET_MS, turkishClock, twoDigits } from '@/core/base/clock';

/** GG.AA.YYYY */
export function gunMetni(ms: number): string {
  const { gun, ay, yil } = turkishClock(ms);
  return `${twoDigits(gun)}.${twoDigits(ay + 1)}.${yil}`;
}

/** The first millisecond of a typed day, or its last; null for a day that does not exist. */
export function gunCoz(text: string, gunSonu: boolean): number | null {
  const fields = /^\s*(\d{1,2})[./-](\d{1,2})[./-](\d{4})\s*$/.exec(text);
  if (!fields) return null;
  const [day, month, year] = [Number(fields[1]), Number(fields[2]), Number(fields[3])];
  const ms = Date.UTC(year, month - 1, day) + (gunSonu ? DAY_MS - 1 : 0) - TR_OFFSET_MS;
  return gunMetni(ms) === `${twoDigits(day)}.${twoDigits(month)}.${year}` ? ms : null;
}

/** The last of so many days, the first one counted. */
export const lastDayText = (start: number, days: number): string => gunMetni(start + (days - 1) * DAY_MS);
