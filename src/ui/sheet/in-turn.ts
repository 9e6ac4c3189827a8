import { useEffect, useLayoutEffect, useState } from 'react';
import { createStore } from '@/core/base/store';
import { WINDOW_MOVES_MS } from '@/platform/screen/window-motion';
import { useStore } from '@/ui/use-store';

/** Longer than any window takes on a busy phone. */
const SILENT_MS = 2000;

/** The windows that are open, that wait for those before them, and that still leave. */
const line = createStore<readonly object[]>([]);

/** Whether no other window is in front of this one in the line. */
function useFirstInLine(inLine: boolean): boolean {
  const [me] = useState({});
  const first = useStore(line)[0];
  useLayoutEffect(() => {
    if (!inLine || !WINDOW_MOVES_MS) return;
    line.set((all) => [...all, me]);
    return () => {
      // Also hears of a window that a screen has closed.
      const leaving = {};
      line.set((all) => all.map((each) => (each === me ? leaving : each)));
      setTimeout(() => line.set((all) => all.filter((each) => each !== leaving)), WINDOW_MOVES_MS);
    };
  }, [inLine, me]);
  return first === me;
}

/**
 * Whether a window is shown, and what hears that it has come or gone. An iPhone refuses a window that is to come beside
 * another one, or while that still leaves, and one that is to turn back on its way. React Native doesn't ask again: the first
 * would never come, and the second lie over the app for good, empty. So each waits its turn.
 */
export function useInTurn(wanted: boolean): [shown: boolean, arrived: () => void] {
  const [shown, setShown] = useState(false);
  const [moving, setMoving] = useState(false);
  const first = useFirstInLine(wanted || shown);
  const next = wanted && first;
  if (next !== shown && !moving) {
    setShown(next);
    setMoving(true);
  }
  // A window that a screen has closed reports nothing. Anew for each turn: one may follow the last in the same frame.
  useEffect(() => {
    if (!moving) return;
    const timer = setTimeout(() => setMoving(false), SILENT_MS);
    return () => clearTimeout(timer);
  }, [moving, shown]);
  return [WINDOW_MOVES_MS ? shown : wanted, () => setMoving(false)];
}
