import { quietly } from '@/core/base/async';
import { storage } from './storage';

// What the first screen shows is read while the app is still loading, so that it is there when the screen is built.

type Degerler<K extends string> = Record<K, string | null>;

/** Keys that were read ahead and are not taken yet; undefined while their value is on its way. */
const okunan = new Map<string, string | null | undefined>();

/** Reads these keys ahead. */
export function readAhead(keys: readonly string[]): void {
  for (const key of keys) okunan.set(key, undefined);
  quietly(
    storage.getMany(keys).then((values) => {
      // A value that comes after its taker is dropped: an app that is opened again later would take it for today's.
      for (const key of keys) if (okunan.has(key)) okunan.set(key, values[key] ?? null);
    }),
  );
}

/** Calls back with the values of these keys: at once when they were read ahead, which holds for one time. */
export function firstRead<K extends string>(keys: readonly K[], use: (values: Degerler<K>) => void): void {
  const values = Object.fromEntries(keys.map((key) => [key, okunan.get(key)]));
  for (const key of keys) okunan.delete(key);
  if (Object.values(values).includes(undefined)) quietly(storage.getMany(keys).then(use));
  else use(values as Degerler<K>);
}
