import { sessizce } from '@/core/async';
import { fetchPrices } from '@/core/feed';
import type { FiyatAkisi } from '@/core/feed-types';
import { readAhead } from '@/platform/first-reads';
import { LOOK_KEYS } from './preferences';
import { ONBELLEK } from './price-board';

let istenen: Promise<FiyatAkisi> | null = null;

/**
 * Starts what the first screen waits for, before the rest of the app has even loaded. Today's board is asked for at
 * once: the live document needs its client first, which is slow to load.
 */
export function hazirlan(): void {
  readAhead([ONBELLEK, ...LOOK_KEYS]);
  istenen = fetchPrices();
  sessizce(istenen);
}

/** The board that was asked for at the start, for one taker. */
export function ilkPano(): Promise<FiyatAkisi> | null {
  const pano = istenen;
  istenen = null;
  return pano;
}
