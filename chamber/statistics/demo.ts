import type { MagazaOlayi } from '@/core/api/public';
import { DAY_MS, trTakvimGunu, turkishClock } from '@/core/base/clock';
import type { JewelerRecord } from '../members/record';
import type { VisitCount } from '../visits/visits';

/** Views of a usual day. */
const VIEWS = { premium: 38, standart: 12, yok: 2 };
/** From Sunday: people buy gold before the weekend's weddings. */
const WEEKDAYS = [0.45, 0.9, 0.85, 0.95, 1, 1.15, 1.6];
/** Taps for each view. */
const TAPS: [MagazaOlayi, number, keyof JewelerRecord][] = [
  ['wa', 0.07, 'whatsapp'],
  ['call', 0.04, 'phone'],
  ['web', 0.015, 'website'],
  ['ig', 0.02, 'instagram'],
  ['yol', 0.03, 'address'],
];

/** From 0 to 1, and the same at every start. */
const noise = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43_758.5453) % 1;

/** A shop's last 30 days, with a slowly growing audience. */
export function demoVisits(jeweler: JewelerRecord, now: number): VisitCount[] {
  return Array.from({ length: 30 }, (_, ago) => {
    const moment = now - ago * DAY_MS;
    const row = { jewelerId: jeweler.id, day: trTakvimGunu(moment), productId: null, mixed: false };
    let seed = jeweler.id * 10_000 + ago * 100;
    const about = (mean: number) => Math.floor(mean + noise(++seed));
    const views =
      VIEWS[jeweler.membership] *
      (WEEKDAYS[turkishClock(moment).haftaGunu] ?? 1) *
      (1.1 - ago / 90) *
      (0.85 + 0.3 * noise(seed));
    return [
      { ...row, action: 'view' as const, count: about(views) },
      ...TAPS.map(([action, share, field]) => ({
        ...row,
        action,
        count: jeweler[field] ? about(views * share) : 0,
      })),
      // Nobody scrolls far down a showcase.
      ...jeweler.products.slice(0, 6).map(({ id, active }, place) => ({
        ...row,
        action: 'urun' as const,
        productId: id,
        count: active ? about((views * 0.16) / (place + 1)) : 0,
      })),
    ];
  }).flat();
}
