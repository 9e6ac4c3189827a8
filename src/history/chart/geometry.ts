/** The lowest and highest price that a chart must cover; the data behind it may be wider than what is plotted. */
export interface Uclar {
  min: number;
  max: number;
}

export const uclariBul = (values: readonly number[]): Uclar => ({
  min: Math.min(...values),
  max: Math.max(...values),
});

/**
 * The points of a price line as "x,y", for two values or more, and the prices at its lower and upper edge. Values are
 * spread by their place, not by their date: a missing day leaves no gap.
 */
export function cizgiNoktalari(
  values: readonly number[],
  width: number,
  height: number,
  inset: number,
  uclar?: Uclar | null,
) {
  const lo = Math.min(...values, uclar?.min ?? Number.POSITIVE_INFINITY);
  const hi = Math.max(...values, uclar?.max ?? Number.NEGATIVE_INFINITY);
  const span = hi - lo || 1;
  const points = values.map((value, i) => {
    const x = inset + (i * (width - 2 * inset)) / (values.length - 1);
    const y = height - inset - ((value - lo) / span) * (height - 2 * inset);
    return `${x.toFixed(1)},${y.toFixed(1)}`;
  });
  return { points, lo, hi };
}
