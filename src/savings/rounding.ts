// 0.29 × 100 is 28.999… in binary. One tolerance, far below a kuruş, keeps an exact sum from falling short.

const tolerance = (value: number) => 1e-9 + Math.abs(value) * 4 * Number.EPSILON;

export function roundDown(value: number, decimals = 0): number {
  const scale = 10 ** decimals;
  const scaled = value * scale;
  return Math.floor(scaled + tolerance(scaled)) / scale;
}

export const reaches = (value: number, target: number): boolean => value + tolerance(target) >= target;
