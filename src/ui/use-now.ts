import { useEffect, useState } from 'react';
import { onReturn } from '@/platform/lifecycle/app-state';

const MINUTE_MS = 60_000;

/** The present moment, renewed when the minute turns and when the app comes back. */
export function useNow(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const renew = () => setNow(Date.now());
    const timer = setTimeout(renew, MINUTE_MS - (now % MINUTE_MS));
    const stop = onReturn(renew);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [now]);
  return now;
}
