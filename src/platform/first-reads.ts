import { sessizce } from '@/core/async';
import { storage } from './storage';

// What the first screen shows is read while the app is still loading, so that it is there when the screen is built.

type Degerler<K extends string> = Record<K, string | null>;

const okunan = new Map<string, string | null>();

/** Reads these keys ahead. */
export function readAhead(keys: readonly string[]): void {
  sessizce(
    storage.getMany(keys).then((values) => {
      for (const key of keys) okunan.set(key, values[key] ?? null);
    }),
  );
}

/** Calls back with the values of these keys: at once when they were read ahead, which holds for one time. */
export function firstRead<K extends string>(keys: readonly K[], use: (values: Degerler<K>) => void): void {
  if (!keys.every((key) => okunan.has(key))) {
    sessizce(storage.getMany(keys).then(use));
    return;
  }
  const values = Object.fromEntries(keys.map((key) => [key, okunan.get(key)])) as Degerler<K>;
  for (const key of keys) okunan.delete(key);
  use(values);
}
