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

/** The same for several controls of which one works at a time. `running` says which, so that it alone looks busy. */
export function useRunning<K>() {
  const { mesgul, calistir } = useIslemKilidi();
  const [last, setLast] = useState<K | null>(null);
  const run = (which: K, action: () => Promise<unknown>) =>
    calistir(() => {
      setLast(which);
      return action();
    });
  return { running: mesgul ? last : null, run };
}
