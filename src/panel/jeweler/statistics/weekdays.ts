import { gunCoz } from '@/core/members/monthly-report';
import { type MagazaIstatistigi, sum } from '@/core/members/statistics';
import { GUNLER } from '@/core/text/turkish';
import { type Line, strong } from './lines';

interface GunToplami {
  ad: string;
  n: number;
}

/** By the day's text alone: the phone's time zone has no say. */
function weekdayOf(date: string): number | null {
  const day = gunCoz(date);
  return day && new Date(Date.UTC(day.yil, day.ay, day.gun)).getUTCDay();
}

/** The seven weekdays by their views, most first; equals stay in the order from Sunday. None when nobody looked. */
export function yogunGunler(gunluk30: MagazaIstatistigi['gunluk30']): GunToplami[] {
  const gunler = GUNLER.map((ad, weekday) => ({
    ad,
    n: sum(gunluk30.filter(({ date }) => weekdayOf(date) === weekday).map(({ view }) => view)),
  }));
  return gunler.some(({ n }) => n > 0) ? gunler.sort((a, b) => b.n - a.n) : [];
}

/** A day that stands out, upwards or else downwards. */
export function weekdayHint(gunler: readonly GunToplami[]): Line | null {
  const [first, second] = gunler;
  const last = gunler.at(-1);
  if (!first || !second || !last) return null;
  const total = sum(gunler.map(({ n }) => n));
  const aboveAverage = Math.round(((7 * first.n - total) * 100) / total);
  if (second.n > 0 && 100 * first.n >= 115 * second.n && aboveAverage >= 15)
    return [
      strong(first.ad),
      ' günleri ortalamanın ',
      strong(`%${aboveAverage} üstünde`),
      '. Yeni ürün ve paylaşımlarını o güne denk getir.',
    ];
  // Below 70 % of the average of seven days.
  return 10 * last.n < total
    ? ['Günlerin birbirine yakın — ', strong(last.ad), ' belirgin şekilde sakin.']
    : null;
}
