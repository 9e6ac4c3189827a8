import { useEffect, useState } from 'react';
import { quietly } from '@/core/base/async';
import type { Stored } from '@/platform/stored';

interface Remembered<T> {
  store: Stored<unknown>;
  initial: T;
  /** Lays what was stored over what the screen holds. */
  restore(current: T, json: unknown): T;
  /** Written as soon as it has been read, not only after a change. */
  writeAtOnce?: boolean;
}

/**
 * A calculator's inputs, which come back at the next opening. Nothing is written before the read has ended, and after a
 * failed read only what the user has changed: the defaults never replace a record. A failed write stays silent. The third
 * value says whether the read has ended.
 */
export function useRemembered<T>({ store, initial, restore, writeAtOnce = false }: Remembered<T>) {
  const [{ value, read, due }, setState] = useState({ value: initial, read: false, due: false });
  useEffect(() => {
    store.read().then(
      (json) =>
        setState((state) => ({
          value: restore(state.value, json),
          read: true,
          due: state.due || writeAtOnce,
        })),
      () => setState((state) => ({ ...state, read: true })),
    );
  }, []);
  useEffect(() => {
    if (read && due) quietly(store.write(value));
  }, [store, value, read, due]);
  const change = (apply: (current: T) => T) =>
    setState((state) => ({ ...state, value: apply(state.value), due: true }));
  return [value, change, read] as const;
}
