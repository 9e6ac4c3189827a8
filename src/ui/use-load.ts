import { useEffect, useRef, useState } from 'react';

interface LoadState<T> {
  /** The last good answer for this key; it stays beside an error and during a reload. */
  value: T | undefined;
  /** Why the last load failed; it stays until one succeeds. */
  error: Error | null;
  loading: boolean;
}

interface Load<T> extends LoadState<T> {
  /** Loads again. Never fails: the outcome is in `value` and `error`. */
  reload(): Promise<void>;
  /** Puts in what a save answered or the user changed. A load begun before it can't undo it. */
  set(next: T | ((current: T | undefined) => T)): void;
}

const fresh = <K>(key: K) => ({ key, value: undefined, error: null, loading: key !== null });

/**
 * Loads on mounting, on a new `key` (a token, an id) and on `reload`; without a key it loads nothing. The latest-started
 * load wins, and nothing of a former key is ever shown: it may be another account's.
 */
export function useLoad<K extends string | number, T>(key: K | null, load: (key: K) => Promise<T>): Load<T> {
  const [state, setState] = useState<LoadState<T> & { key: K | null }>(() => fresh(key));
  const loader = useRef(load);
  /** Null after unmounting too. */
  const activeKey = useRef<K | null>(null);
  const latestRun = useRef(0);

  async function reload() {
    const runKey = activeKey.current;
    if (runKey === null) return;
    latestRun.current += 1;
    const run = latestRun.current;
    setState((current) => (current.loading ? current : { ...current, loading: true }));
    let outcome: Partial<LoadState<T>>;
    try {
      outcome = { value: await loader.current(runKey), error: null };
    } catch (cause) {
      outcome = { error: cause instanceof Error ? cause : new Error('Bilinmeyen hata', { cause }) };
    }
    if (run === latestRun.current) setState((current) => ({ ...current, ...outcome, loading: false }));
  }

  function set(next: T | ((current: T | undefined) => T)) {
    // A save that ends after the key has changed speaks of the former one.
    if (key !== activeKey.current) return;
    latestRun.current += 1;
    setState((current) => ({
      ...current,
      value: typeof next === 'function' ? (next as (current: T | undefined) => T)(current.value) : next,
      loading: false,
    }));
  }

  useEffect(() => {
    loader.current = load;
  });
  useEffect(() => {
    activeKey.current = key;
    setState((current) => (current.key === key ? current : fresh(key)));
    reload();
    return () => {
      activeKey.current = null;
      latestRun.current += 1;
    };
  }, [key]);

  const { value, error, loading } = state.key === key ? state : fresh(key);
  return { value, error, loading, reload, set };
}
