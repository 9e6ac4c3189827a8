import { isRecord } from './readers';

/** Deep equality of JSON-like values. */
export function esit(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return false;
  if (Array.isArray(a) !== Array.isArray(b)) return false;
  const x = Object.keys(a);
  if (x.length !== Object.keys(b).length) return false;
  return x.every((k) => Object.hasOwn(b, k) && esit((a as never)[k], (b as never)[k]));
}

/** Whether all that `part` says stands in `whole` too, however deep. What is missing and what is null say the same. */
export const contains = (whole: unknown, part: unknown): boolean =>
  isRecord(part)
    ? isRecord(whole) && Object.entries(part).every(([key, value]) => contains(whole[key], value))
    : esit(whole ?? null, part ?? null);

/** The old value when the new one says the same, so that identity changes only with content. */
export const keepIfEqual = <T>(previous: T, next: T): T => (esit(previous, next) ? previous : next);

/**
 * A list that keeps the identity of every unchanged element, and its own when nothing changed at all.
 * `keyOf` finds an element's earlier self.
 */
export function keepUnchanged<T>(previous: readonly T[], next: T[], keyOf: (item: T) => unknown): T[] {
  const earlier = new Map(previous.map((item) => [keyOf(item), item]));
  const result = next.map((item, i) => {
    // Its own place first: two elements may share a key, and most have not moved.
    if (i < previous.length && esit(previous[i], item)) return previous[i] as T;
    const candidate = earlier.get(keyOf(item));
    return candidate !== undefined && esit(candidate, item) ? candidate : item;
  });
  return previous.length === result.length && result.every((item, i) => item === previous[i])
    ? (previous as T[])
    : result;
}

/** The new value, in which every record and list, however deep, is its earlier self if that says the same. */
export function keepEqualParts<T>(previous: unknown, next: T): T {
  if (previous === next || typeof previous !== 'object' || typeof next !== 'object') return next;
  if (previous === null || next === null || Array.isArray(previous) !== Array.isArray(next)) return next;
  const before = previous as Record<string, unknown>;
  const result = (Array.isArray(next) ? [] : {}) as Record<string, unknown>;
  const keys = Object.keys(next);
  let same = keys.length === Object.keys(before).length;
  for (const key of keys) {
    result[key] = keepEqualParts(before[key], (next as Record<string, unknown>)[key]);
    same &&= Object.hasOwn(before, key) && result[key] === before[key];
  }
  return (same ? before : result) as T;
}
