import { useEffect, useState } from 'react';
import { onReturn } from '@/platform/lifecycle/app-state';

export const MINUTE_MS = 60_000;
/** A timer that fires a moment early would still find the old minute. */
const MARGIN_MS = 50;

const currentMinute = () => Math.floor(Date.now() / MINUTE_MS);

/** The number of the current minute; times `MINUTE_MS` it is a moment. It stands still while not `active`. */
export function useDakika(active = true): number {
  const [minute, setMinute] = useState(currentMinute);
  useEffect(() => {
    if (!active) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Aimed anew each time: an interval drifts off the whole minute, above all after the phone has slept.
    const tick = () => {
      clearTimeout(timer);
      setMinute(currentMinute());
      timer = setTimeout(tick, MINUTE_MS - (Date.now() % MINUTE_MS) + MARGIN_MS);
    };
    tick();
    const stop = onReturn(tick);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [active]);
  return minute;
}
