import { useEffect, useState } from 'react';
import { WINDOW_MOVES_MS } from '@/platform/screen/window-motion';

/** Longer than any window takes on a busy phone. */
const SILENT_MS = 2000;

/**
 * Whether a window is shown, and what hears that it has come or gone. It follows what is wanted, but never turns back on its
 * way: an iPhone refuses that, and React Native doesn't ask again. An empty window would lie over the app for good.
 */
export function useInTurn(wanted: boolean): [shown: boolean, arrived: () => void] {
  const [shown, setShown] = useState(wanted);
  const [moving, setMoving] = useState(wanted);
  if (wanted !== shown && !moving) {
    setShown(wanted);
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
