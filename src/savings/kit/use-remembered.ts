import { useEffect, useState } from 'react';
import { quietly } from '@/core/base/async';
import type { Stored } from '@/platform/stored';

interface Remembered<T> {
  store: Stored<unknown>;
  initial: T;
  /** Lays what was stored over the first inputs. */
  restore(current: T, json: unknown): T;
  /** Written as soon as it has been read, not only after a change. */
  writeAtOnce?: boolean;
}

interface State<T> {
  value: T;
  read: boolean;
  due: boolean;
  /** What the user has changed before the read ended: it is done again to what was stored. */
  early: ((current: T) => T)[];
}

/**
 * A calculator's inputs, which come back at the next opening. Nothing is written before the read has ended, and after a
 * failed read only what the user has changed: the defaults never replace a record. A failed write stays silent. The third
 * value says whether the read has ended.
 */
export function useRemembered<T>({ store, initial, restore, writeAtOnce = false }: Remembered<T>) {
  const [{ value, read, due }, setState] = useState<State<T>>({
    value: initial,
    read: false,
    due: false,
    early: [],
  });
  useEffect(() => {
    store.read().then(
      (json) =>
        setState(({ due, early }) => ({
          value: early.reduce((current, apply) => apply(current), restore(initial, json)),
          read: true,
          due: due || writeAtOnce,
          early: [],
        })),
      () => setState((state) => ({ ...state, read: true })),
    );
  }, []);
  useEffect(() => {
    if (read && due) quietly(store.write(value));
  }, [store, value, read, due]);
  const change = (apply: (current: T) => T) =>
    setState(({ value, read, early }) => ({
      value: apply(value),
      read,
      due: true,
      early: read ? [] : [...early, apply],
    }));
  return [value, change, read] as const;
}
