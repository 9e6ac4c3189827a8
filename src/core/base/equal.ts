/** Deep equality of JSON-like values. */
export function esit(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return false;
  if (Array.isArray(a) !== Array.isArray(b)) return false;
  const x = Object.keys(a);
  if (x.length !== Object.keys(b).length) return false;
  return x.every((k) => Object.hasOwn(b, k) && esit((a as never)[k], (b as never)[k]));
}

/** The old value when the new one says the same, so that identity changes only with content. */
export const ayniysaEski = <T>(eski: T, yeni: T): T => (esit(eski, yeni) ? eski : yeni);

/**
 * A list that keeps the identity of every unchanged element, and its own when nothing changed at all.
 * `anahtar` finds an element's earlier self.
 */
export function listeyiKoru<T>(eski: readonly T[], yeni: T[], anahtar: (oge: T) => unknown): T[] {
  const onceki = new Map(eski.map((oge) => [anahtar(oge), oge]));
  const sonuc = yeni.map((oge, i) => {
    // Its own place first: two elements may share a key.
    const aday = esit(eski[i], oge) ? eski[i] : onceki.get(anahtar(oge));
    return aday !== undefined && esit(aday, oge) ? aday : oge;
  });
  return eski.length === sonuc.length && sonuc.every((oge, i) => oge === eski[i]) ? (eski as T[]) : sonuc;
}
