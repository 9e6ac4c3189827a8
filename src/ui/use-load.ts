import { useEffect, useRef, useState } from 'react';

interface LoadState<T> {
  /** The last good answer for this key; it stays beside an error and during a reload. */
  value: T | undefined;
  /** When that answer came, in ms. */
  at: number | null;
  /** Why the last load failed; it stays until one succeeds. */
  error: Error | null;
  loading: boolean;
}

interface Load<T> extends LoadState<T> {
  /**
   * Loads again. Never fails: gives what it read, or null. When a newer load has begun meanwhile, it ends with that one.
   */
  reload(): Promise<T | null>;
  /** Puts in what a save answered or the user changed. A load begun before it can't undo it, and is made again. */
  set(next: T | ((current: T | undefined) => T)): void;
}

const fresh = <K>(key: K) => ({ key, value: undefined, at: null, error: null, loading: key !== null });

/**
 * Loads on mounting, on a new `key` (a token, an id) and on `reload`; without a key it loads nothing. The latest-started
 * load wins, and nothing of a former key is ever shown: it may be another account's.
 */
export function useLoad<K extends string | number, T>(key: K | null, load: (key: K) => Promise<T>): Load<T> {
  const [state, setState] = useState<LoadState<T> & { key: K | null }>(() => fresh(key));
  const loader = useRef(load);
  /** Null after unmounting too. */
  const activeKey = useRef<K | null>(null);
  /** The load that counts; null while none is under way. */
  const latest = useRef<Promise<T | null> | null>(null);

  function reload(): Promise<T | null> {
    const runKey = activeKey.current;
    if (runKey === null) return Promise.resolve(null);
    const run: Promise<T | null> = loadOnce(runKey, () => run === latest.current);
    latest.current = run;
    return run;
  }

  async function loadOnce(runKey: K, counts: () => boolean): Promise<T | null> {
    setState((current) => (current.loading ? current : { ...current, loading: true }));
    let outcome: Partial<LoadState<T>>;
    try {
      outcome = { value: await loader.current(runKey), at: Date.now(), error: null };
    } catch (cause) {
      outcome = { error: cause instanceof Error ? cause : new Error('Bilinmeyen hata', { cause }) };
    }
    if (!counts()) return latest.current;
    latest.current = null;
    setState((current) => ({ ...current, ...outcome, loading: false }));
    return outcome.value ?? null;
  }

  function set(next: T | ((current: T | undefined) => T)) {
    // A save that ends after the key has changed speaks of the former one.
    if (key !== activeKey.current) return;
    setState((current) => ({
      ...current,
      value: typeof next === 'function' ? (next as (current: T | undefined) => T)(current.value) : next,
    }));
    if (latest.current) void reload();
  }

  useEffect(() => {
    loader.current = load;
  });
  useEffect(() => {
    activeKey.current = key;
    setState((current) => (current.key === key ? current : fresh(key)));
    void reload();
    return () => {
      activeKey.current = null;
      latest.current = null;
    };
  }, [key]);

  const { value, at, error, loading } = state.key === key ? state : fresh(key);
  return { value, at, error, loading, reload, set };
}
