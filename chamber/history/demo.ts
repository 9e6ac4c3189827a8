import { type PriceRow, PURE_GRAM, pricesAt } from '../prices/demo';

// The demo market's past, counted back from today, so that yesterday looks the same whenever the chamber runs.

export const HISTORY_DAYS = 366;
const OPENS_MIN = 9 * 60 + 30;
export const CLOSES_MIN = 18 * 60 + 30;

/** A steady number from -1 to 1 for each place in the past. */
function noise(place: number): number {
  const wave = Math.sin(place * 12.9898 + 4.1414) * 43_758.5453;
  return (wave - Math.floor(wave)) * 2 - 1;
}

/** The gram of pure gold at closing time; a year ago it cost about a quarter less. */
const closingGram = (daysAgo: number) =>
  PURE_GRAM *
  Math.exp(-daysAgo * 0.0008) *
  (1 + 0.018 * Math.sin(daysAgo / 11) + 0.007 * Math.sin(daysAgo / 3.1) + 0.003 * noise(daysAgo));

export const closingPrices = (daysAgo: number): PriceRow[] => pricesAt(closingGram(daysAgo));

/** Half-hourly boards of one day, up to a minute of it, on the way from the last closing to `end`. */
export function dayPrices(daysAgo: number, until: number, end = closingGram(daysAgo)) {
  const start = closingGram(daysAgo + 1);
  const last = Math.min(until, CLOSES_MIN);
  const entries: { minute: number; prices: PriceRow[] }[] = [];
  for (let minute = OPENS_MIN; minute <= last; minute += 30) {
    const way = (minute - OPENS_MIN) / (CLOSES_MIN - OPENS_MIN);
    const wobble = minute === CLOSES_MIN ? 0 : 0.0015 * noise(daysAgo * 100 + minute / 30);
    entries.push({ minute, prices: pricesAt((start + (end - start) * way) * (1 + wobble)) });
  }
  return entries;
}
