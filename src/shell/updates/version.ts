const parcalar = (surum: string) => surum.split('.').map((parca) => Number.parseInt(parca, 10) || 0);

/** Whether version a is below version b; "1.9" is below "1.10", "2" is "2.0". */
export function surumKucukMu(a: string, b: string): boolean {
  const sol = parcalar(a);
  const sag = parcalar(b);
  for (let i = 0; i < Math.max(sol.length, sag.length); i++) {
    const fark = (sol[i] ?? 0) - (sag[i] ?? 0);
    if (fark !== 0) return fark < 0;
  }
  return false;
}
