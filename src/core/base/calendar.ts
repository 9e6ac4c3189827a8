// Days of the phone's own calendar. They are counted by calendar fields: where clocks change, a day is not 24 hours.

type Moment = Date | number;

const pad = (n: number, width: number) => String(n).padStart(width, '0');

/** The key of a moment's day: YYYY-MM-DD. Keys sort as their days do. */
export function yerelIso(moment: Moment): string {
  const date = new Date(moment);
  return `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1, 2)}-${pad(date.getDate(), 2)}`;
}

/**
 * A key's day at local noon; null for anything that names no day. `new Date(key)` would be midnight UTC, which is the
 * day before west of Greenwich.
 */
export function dayAtNoon(key: unknown): Date | null {
  const fields = typeof key === 'string' && /^(\d{4})-(\d{2})-(\d{2})$/.exec(key);
  if (!fields) return null;
  const noon = new Date(Number(fields[1]), Number(fields[2]) - 1, Number(fields[3]), 12);
  return yerelIso(noon) === key ? noon : null;
}

/** Turns round what begins with the newest day. Any other list stays as it came, also where days repeat or can't be read. */
export function oldestFirst<T>(items: T[], keyOf: (item: T) => unknown): T[] {
  const [first, last] = [items[0], items.at(-1)].map((item) => item && dayAtNoon(keyOf(item)));
  return first && last && first > last ? [...items].reverse() : items;
}

/** So many days on, or back when negative, at that hour of the day. */
export function addDays(moment: Moment, days: number, hour = 12): Date {
  const date = new Date(moment);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, hour);
}

/** How often the day turns from one moment to the other; negative when `to` is the earlier. */
export const daysBetween = (from: Moment, to: Moment): number => dayNumber(to) - dayNumber(from);

function dayNumber(moment: Moment): number {
  const date = new Date(moment);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;
}

/** The same day and time of the phone's calendar, some years on. 29 February may become 1 March. */
export function yilSonra(tarih: Date, yil: number): Date {
  const sonra = new Date(tarih);
  sonra.setFullYear(sonra.getFullYear() + yil);
  return sonra;
}
