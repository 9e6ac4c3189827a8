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
export const keepIfEqual = <T>(previous: T, next: T): T => (esit(previous, next) ? previous : next);

/**
 * A list that keeps the identity of every unchanged element, and its own when nothing changed at all.
 * `keyOf` finds an element's earlier self.
 */
export function keepUnchanged<T>(previous: readonly T[], next: T[], keyOf: (item: T) => unknown): T[] {
  const earlier = new Map(previous.map((item) => [keyOf(item), item]));
  const result = next.map((item, i) => {
    // Its own place first: two elements may share a key.
    const candidate = esit(previous[i], item) ? previous[i] : earlier.get(keyOf(item));
    return candidate !== undefined && esit(candidate, item) ? candidate : item;
  });
  return previous.length === result.length && result.every((item, i) => item === previous[i])
    ? (previous as T[])
    : result;
}
