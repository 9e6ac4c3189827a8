import { useEffect, useState } from 'react';
import { dayAtNoon, yerelIso } from '@/core/base/calendar';
import { onReturn } from '@/platform/lifecycle/app-state';

export const MINUTE_MS = 60_000;

/** The one clock of the screens. It looks when the minute turns and when the app comes back, and redraws for a change. */
function useClock(read: () => number, active = true): number {
  const [value, setValue] = useState(read);
  useEffect(() => {
    if (!active) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Aimed anew each time: an interval drifts off the whole minute, above all after the phone has slept. One that fires a
    // moment early aims at the same minute again.
    const look = () => {
      clearTimeout(timer);
      setValue(read);
      timer = setTimeout(look, MINUTE_MS - (Date.now() % MINUTE_MS));
    };
    look();
    const stop = onReturn(look);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [active]);
  return value;
}

/** The present moment, as of the last full minute. */
export const useNow = (): number => useClock(now);
const now = () => Date.now();

/** The number of the current minute; times `MINUTE_MS` it is a moment. It stands still while not `active`. */
export const useDakika = (active = true): number => useClock(minute, active);
const minute = () => Math.floor(Date.now() / MINUTE_MS);

/** Noon of today on the phone's calendar: a screen that stays open over midnight does not go on calling yesterday "today". */
export const useToday = (): number => useClock(today);
const today = () => dayAtNoon(yerelIso(Date.now()))?.getTime() ?? Date.now();
