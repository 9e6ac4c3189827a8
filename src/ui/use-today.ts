import { useEffect, useState } from 'react';
import { ayniGun } from '@/core/base/clock';
import { onReturn } from '@/platform/lifecycle/app-state';

/**
 * A moment of today on the phone's calendar, in ms. Redraws when the day turns, so that a screen that stays open over
 * midnight does not go on calling yesterday "today".
 */
export function useToday(): number {
  const [moment, setMoment] = useState(Date.now);
  useEffect(() => {
    const check = () => setMoment((last) => (ayniGun(last, Date.now()) ? last : Date.now()));
    check();
    const timer = setInterval(check, 30_000);
    const stop = onReturn(check);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, []);
  return moment;
}
