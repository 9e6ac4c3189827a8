import type { Figure } from './table';

const ROUNDS = 15;
const ROUND_MS = 40;
/** How much longer each part of an input may take when there are twice as many: noise alone, or what sorting costs. */
const STEADY = 1.1;
export const SORTED = 1.25;

export const many = <T>(count: number, make: (i: number) => T) =>
  Array.from({ length: count }, (_, i) => make(i));

/** Runs a rule for a moment; gives its runs per second. */
function speed(rule: () => unknown): number {
  const start = performance.now();
  let runs = 0;
  let passed = 0;
  do {
    rule();
    runs++;
    passed = performance.now() - start;
  } while (passed < ROUND_MS);
  return (runs / passed) * 1000;
}

/** Whether a rule takes twice as long for twice the input, and no longer. */
export function growth(
  name: string,
  what: string,
  make: (size: number) => () => unknown,
  size: number,
  limit = STEADY,
): Figure {
  const sizes = [size / 2, size] as const;
  const rules = sizes.map(make);
  const speeds: [number[], number[]] = [[], []];
  for (let round = -3; round < ROUNDS; round++)
    rules.forEach((rule, i) => {
      const measured = speed(rule);
      if (round >= 0) speeds[i]!.push(measured);
    });
  const [small, large] = speeds.map((each) => Math.max(...each)) as [number, number];
  const factor = small / large / 2;
  const perSecond = (value: number) => Math.round(value).toLocaleString('en');
  return {
    name: `${name}, ${size} ${what}`,
    app: `${perSecond(large)} / s`,
    floor: `${perSecond(small)} / s with ${sizes[0]}`,
    ratio: `${factor.toFixed(2)} × the time per ${what.replace(/s$/, '')}`,
    goal: `≤ ${limit} ×`,
    reached: factor <= limit,
  };
}
