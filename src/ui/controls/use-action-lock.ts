import { useRef, useState } from 'react';

/** Lets one action run at a time. A second tap that comes before the screen has redrawn is refused as well. */
export function useIslemKilidi() {
  const suruyor = useRef(false);
  const [mesgul, setMesgul] = useState(false);
  const [calistir] = useState(() => async (eylem: () => Promise<unknown>): Promise<void> => {
    if (suruyor.current) return;
    suruyor.current = true;
    setMesgul(true);
    try {
      await eylem();
    } finally {
      suruyor.current = false;
      setMesgul(false);
    }
  });
  return { mesgul, calistir };
}

/** The same for several controls, each with a key: only the one that works is locked, and looks busy. */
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
