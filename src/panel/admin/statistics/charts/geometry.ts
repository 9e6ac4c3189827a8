// Where the bars, dots and labels of the charts lie. y grows downwards.

import { DAY_MS } from '@/core/base/clock';
import { readRecord } from '@/core/base/readers';
import { adet } from '../history';

export const BARS_HEIGHT = 69;
const BAR_GAP = 2;

export interface YeniGun {
  gun: string;
  yeni: number;
}

/** Of equal days, the later one. */
export const peakIndex = (gunler: YeniGun[]): number =>
  gunler.reduce((best, { yeni }, i) => (yeni >= gunler[best]!.yeni ? i : best), 0);

export function barLayout(gunler: YeniGun[], width: number) {
  const at = peakIndex(gunler);
  const peak = gunler[at]!.yeni;
  const barWidth = Math.max(1, (width - BAR_GAP * (gunler.length - 1)) / gunler.length);
  const left = (i: number) => i * (barWidth + BAR_GAP);
  const bars = gunler.map(({ yeni }, i) => {
    const flat = yeni <= 0;
    const height = flat ? 1.5 : Math.max(3, (yeni / peak) * 54);
    return { flat, x: left(i), y: BARS_HEIGHT - height, height, rx: flat ? 0 : Math.min(2, barWidth / 2) };
  });
  const centre = left(at) + barWidth / 2;
  const label =
    centre < 14
      ? ({ x: left(at), textAnchor: 'start' } as const)
      : centre > width - 14
        ? ({ x: left(at) + barWidth, textAnchor: 'end' } as const)
        : ({ x: centre, textAnchor: 'middle' } as const);
  return { barWidth, bars, label };
}

export const TREND = { height: 92, top: 16, bottom: 86 };
const LAST_SLOT = 29;

export type TrendAlani = 'aktif30g' | 'aktif24s';

export interface TrendPoint {
  slot: number;
  value: number;
  gun: string;
}

/** The recorded days among the thirty that end on `bitis`, oldest first. */
export function trendPoints(
  gecmis: ({ gun: string } & Record<TrendAlani, number>)[],
  alan: TrendAlani,
  bitis: string,
): TrendPoint[] {
  const dayStart = (gun: string) => Date.parse(`${gun}T00:00:00Z`);
  return gecmis
    .map(({ gun, [alan]: value }) => ({
      slot: LAST_SLOT - (dayStart(bitis) - dayStart(gun)) / DAY_MS,
      value,
      gun,
    }))
    .filter(({ slot }) => slot >= 0 && slot <= LAST_SLOT)
    .sort((a, b) => a.slot - b.slot);
}

/** Widened, so that a few devices more or less don't look like a landslide. */
function valueRange(values: number[]): [number, number] {
  let low = Math.min(...values);
  let high = Math.max(...values);
  const least = Math.max(1, 0.1 * high);
  if (high - low < least) {
    low = Math.max(0, (high + low) / 2 - least / 2);
    high = low + least;
  }
  const margin = 0.15 * (high - low);
  return [Math.max(0, low - margin), high + margin];
}

interface Dot {
  x: number;
  y: number;
}

/** Days that follow one another form a run. */
export function trendRuns(points: TrendPoint[], width: number): Dot[][] {
  const [low, high] = valueRange(points.map(({ value }) => value));
  const runs: Dot[][] = [];
  for (const [i, { slot, value }] of points.entries()) {
    if (points[i - 1]?.slot !== slot - 1) runs.push([]);
    runs.at(-1)!.push({
      x: 5 + (slot / LAST_SLOT) * (width - 10),
      y: TREND.top + (1 - (value - low) / (high - low)) * (TREND.bottom - TREND.top),
    });
  }
  return runs;
}

const versionKey = (version: string) =>
  version.split('.').reduce((key, part) => key * 1000 + adet(Number(part)), 0);

/** The three highest versions, and how many devices run the others. */
export function versionSpread(surumler: unknown) {
  const all = Object.entries(readRecord(surumler))
    .map(([version, count]) => ({ version, count: adet(count) }))
    .sort((a, b) => versionKey(b.version) - versionKey(a.version));
  const sum = (entries: typeof all) => entries.reduce((total, { count }) => total + count, 0);
  return { shown: all.slice(0, 3), total: sum(all), rest: sum(all.slice(3)) };
}
