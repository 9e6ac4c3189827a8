const parts = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);

/** Whether version a is below version b; "1.9" is below "1.10", "2" is "2.0". */
export function surumKucukMu(a: string, b: string): boolean {
  const left = parts(a);
  const right = parts(b);
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}
