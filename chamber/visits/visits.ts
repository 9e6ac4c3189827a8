import type { MagazaOlayi } from '@/core/api/public';
import { trTakvimGunu } from '@/core/base/clock';
import type { Ground } from '../base/ground';

export interface VisitCount {
  jewelerId: number;
  action: MagazaOlayi;
  /** Only with "urun". */
  productId: number | null;
  /** The Turkish day, YYYY-MM-DD. */
  day: string;
  /** A "web" tap of an app that counts Instagram taps among them. */
  mixed: boolean;
  count: number;
}

/** How often each shop was looked at, called and written to. */
export class Visits {
  readonly #counts = new Map<string, VisitCount>();
  readonly #now: () => number;

  constructor({ now }: Ground) {
    this.#now = now;
  }

  add(
    jewelerId: number,
    action: MagazaOlayi,
    { productId = null, day = trTakvimGunu(this.#now()), mixed = false, count = 1 }: Partial<VisitCount> = {},
  ) {
    const key = [jewelerId, action, productId, day, mixed].join('|');
    const before = this.#counts.get(key)?.count ?? 0;
    this.#counts.set(key, { jewelerId, action, productId, day, mixed, count: before + count });
  }

  of(jewelerId: number): VisitCount[] {
    return [...this.#counts.values()].filter((row) => row.jewelerId === jewelerId);
  }

  /** One day's counts of a shop, today's unless told otherwise: `{ view: 2, 'urun:7': 1 }`. */
  onDay(jewelerId: number, day = trTakvimGunu(this.#now())): Record<string, number> {
    const totals: Record<string, number> = {};
    for (const { action, productId, count } of this.of(jewelerId).filter((row) => row.day === day)) {
      const name = productId === null ? action : `${action}:${productId}`;
      totals[name] = (totals[name] ?? 0) + count;
    }
    return totals;
  }
}
