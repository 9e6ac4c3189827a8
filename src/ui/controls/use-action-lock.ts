import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { createStore } from '@/core/base/store';

/** The locks that are held. */
const held = createStore<ReadonlySet<unknown>>(new Set());

/**
 * Lets one action run at a time. A second tap that comes before the screen has redrawn is refused as well. With a name
 * the lock outlives its card: who closes it while it saves, and opens it again, can't send the same once more. Such an
 * action waits for nothing but the server, which answers or is given up.
 */
export function useIslemKilidi(name?: string) {
  const [key] = useState<unknown>(() => name ?? {});
  const mesgul = useSyncExternalStore(held.subscribe, () => held.get().has(key));
  const [calistir] = useState(() => async (eylem: () => Promise<unknown>): Promise<void> => {
    if (held.get().has(key)) return;
    held.set((keys) => new Set(keys).add(key));
    try {
      await eylem();
    } finally {
      held.set((keys) => new Set([...keys].filter((each) => each !== key)));
    }
  });
  return { mesgul, calistir };
}

/**
 * For a card that opens while the one before it still saves: what it has read may not hold that save yet, and is renewed
 * once it ends.
 */
export function useRenewedAfter(mesgul: boolean, renew: () => unknown): void {
  const owed = useRef(mesgul);
  const run = useEffectEvent(() => void renew());
  useEffect(() => {
    if (mesgul || !owed.current) return;
    owed.current = false;
    run();
  }, [mesgul]);
}

/** The lock for several controls, each with a key: only the one that works is locked, and looks busy. */
export function useActionLocks<K>() {
  const keys = useRef(new Set<K>());
  const [running, setRunning] = useState<readonly K[]>([]);
  const [run] = useState(() => async (key: K, action: () => Promise<unknown>): Promise<void> => {
    if (keys.current.has(key)) return;
    keys.current.add(key);
    setRunning([...keys.current]);
    try {
      await action();
    } finally {
      keys.current.delete(key);
      setRunning([...keys.current]);
    }
  });
  return { running, run };
}
