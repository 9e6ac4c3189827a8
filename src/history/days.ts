// Days of the phone's calendar, written YYYY-MM-DD, and their names.
import { addDays, dayAtNoon, yerelIso } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { gunAy, gunAyYil } from '@/core/text/days';
import { GUNLER } from '@/core/text/turkish';

export const gunMu = (value: unknown): value is string => dayAtNoon(value) !== null;

/** Oldest first; equal days keep their order. */
export const tariheGore = (a: { date: string }, b: { date: string }): number =>
  a.date < b.date ? -1 : a.date > b.date ? 1 : 0;

/** Of a key that `gunMu` has let through. */
export const gunOku = (tarih: string) => phoneClock(dayAtNoon(tarih) ?? Number.NaN);

export const haftaGunuAdi = (tarih: string): string => GUNLER[gunOku(tarih).haftaGunu] ?? '';

/** "Bugün", "Dün" or the weekday. */
export function gunAdi(tarih: string, now: number): string {
  if (tarih === yerelIso(now)) return 'Bugün';
  return tarih === yerelIso(addDays(now, -1)) ? 'Dün' : haftaGunuAdi(tarih);
}

/** "5 Mart" */
export const kisaTarih = (tarih: string): string => gunAy(gunOku(tarih));

/** "5 Mart Çarşamba" */
export const tamTarih = (tarih: string): string => `${kisaTarih(tarih)} ${haftaGunuAdi(tarih)}`;

/** "5 Mart", with its year when that is not this one. */
export const tarihAdi = (tarih: string, now: number = Date.now()): string =>
  gunAyYil(gunOku(tarih), phoneClock(now));
