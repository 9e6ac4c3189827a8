// Moments as the panels' lists tell them, by the phone's calendar and clock.
import { gecerliTarih, phoneClock, type TimeInput, twoDigits } from '@/core/base/clock';
import { gunAy } from '@/core/text/days';

/** "5 Oca 2027"; "—" for what names no moment. */
export function kisaTarih(time: unknown): string {
  const moment = gecerliTarih(time);
  if (!moment) return '—';
  const day = phoneClock(moment);
  return `${gunAy(day, true)} ${day.yil}`;
}

/** "5 Oca 14:07"; null for what names no moment. */
export function kisaZaman(time: unknown): string | null {
  const moment = gecerliTarih(time);
  if (!moment) return null;
  const day = phoneClock(moment);
  return `${gunAy(day, true)} ${day.saat}`;
}

/** "05.01.2027 09:30" */
export function tarihSaat(time: TimeInput, { seconds = false } = {}): string {
  const moment = gecerliTarih(time);
  if (!moment) return '—';
  const { gun, ay, yil, saat } = phoneClock(moment);
  return `${twoDigits(gun)}.${twoDigits(ay + 1)}.${yil} ${saat}${seconds ? `:${twoDigits(moment.getSeconds())}` : ''}`;
}
