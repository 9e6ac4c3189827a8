// The demo currency market. Everything is worked out from the lira's price of a dollar and each currency's own mood.

interface RateRule {
  /** Lira for one unit, half-way between buying and selling, when the demo starts. */
  mid: number;
  /** How far it strays from the dollar's slow climb. */
  mood: number;
}

export const RATES: Readonly<Record<string, RateRule>> = {
  USDTRY: { mid: 46.215, mood: 0 },
  EURTRY: { mid: 54.18, mood: 1 },
  GBPTRY: { mid: 61.94, mood: 1.2 },
  CHFTRY: { mid: 58.06, mood: 0.9 },
  AUDTRY: { mid: 30.58, mood: 1.4 },
  SARTRY: { mid: 12.318, mood: 0 },
  CADTRY: { mid: 33.47, mood: 0.8 },
  JPYTRY: { mid: 0.297, mood: 1.1 },
  GUMUSTRY: { mid: 95.2, mood: 3 },
};

export const GRAMS_IN_OUNCE = 31.1034768;

const wave = (daysAgo: number, phase: number) =>
  0.012 * Math.sin(daysAgo / 13 + phase) + 0.003 * Math.sin(daysAgo * 1.1 + phase * 2);

/** The middle rate at closing time, counted back from today, so that yesterday looks the same whenever asked. */
export function closingRate(code: string, daysAgo: number): number {
  const rule = RATES[code];
  if (!rule) return 0;
  const phase = Object.keys(RATES).indexOf(code);
  const strayed = rule.mood * (wave(daysAgo, phase) - wave(0, phase));
  return rule.mid * Math.exp(-daysAgo * 0.0006) * (1 + strayed);
}
