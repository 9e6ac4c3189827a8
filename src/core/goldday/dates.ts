// The calendar of a gold day. Its dates are local midnights of the phone's own calendar.
import { addDays, daysBetween, yerelIso } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { gunAyYil } from '@/core/text/days';
import { GUNLER } from '@/core/text/turkish';

export const bugunBasi = (now = Date.now()): Date => addDays(now, 0, 0);

export const tarihYaz = (tarih: Date): string => yerelIso(tarih);

/** The day of a YYYY-MM-DD text, which is not checked. */
export function tarihOku(text: string): Date {
  const [year = Number.NaN, month = Number.NaN, day = Number.NaN] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}

/** The same day of the month so many months on; a shorter month gives its last day. */
export function ayEkle(tarih: Date, months: number): Date {
  const [year, month] = [tarih.getFullYear(), tarih.getMonth() + months];
  const length = new Date(year, month + 1, 0, 12).getDate();
  return new Date(year, month, Math.min(tarih.getDate(), length));
}

/** Always counted from the start: a group that begins on the 31st comes back to it after February. */
export function turTarihi({ baslangic, siklik }: { baslangic: string; siklik: string }, no: number): Date {
  const start = tarihOku(baslangic);
  return siklik === 'hafta' ? addDays(start, 7 * no, 0) : ayEkle(start, no);
}

/** Negative for a day that is past. */
export const kalanGun = (tarih: Date, now = Date.now()): number => daysBetween(now, tarih);

/** "15 Mart", "15 Mart 2027 Pazartesi": the year only when it is not this one. */
export function tarihMetni(tarih: Date, withWeekday = false, now = Date.now()): string {
  const reading = phoneClock(tarih);
  return `${gunAyYil(reading, phoneClock(now))}${withWeekday ? ` ${GUNLER[reading.haftaGunu]}` : ''}`;
}
