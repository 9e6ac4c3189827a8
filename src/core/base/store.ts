/** A value that outlives screens, with listeners. `useStore` in `@/ui/use-store` is the hook over it. */
export interface Store<T> {
  get(): T;
  /** Replaces the value; the same identity tells nobody. */
  set(next: T | ((eski: T) => T)): void;
  subscribe(listener: () => void): () => void;
}

export function createStore<T>(ilk: T): Store<T> {
  let deger = ilk;
  const dinleyenler = new Set<() => void>();
  return {
    get: () => deger,
    set(next) {
      const yeni = typeof next === 'function' ? (next as (eski: T) => T)(deger) : next;
      if (Object.is(yeni, deger)) return;
      deger = yeni;
      for (const dinleyen of [...dinleyenler]) dinleyen();
    },
    subscribe(dinleyen) {
      dinleyenler.add(dinleyen);
      return () => {
        dinleyenler.delete(dinleyen);
      };
    },
  };
}
