import { quietly } from '@/core/base/async';
import { fetchPrices } from '@/core/feed/feed';
import type { FiyatAkisi } from '@/core/feed/types';

let istenen: Promise<FiyatAkisi> | null = null;

/**
 * Asks for today's board while the app is still loading: the live document needs its client first, which is slow to
 * load.
 */
export function ilkPanoyuIste(): void {
  istenen = fetchPrices();
  quietly(istenen);
}

/** The board that was asked for at the start, for one taker. */
export function ilkPano(): Promise<FiyatAkisi> | null {
  const pano = istenen;
  istenen = null;
  return pano;
}
