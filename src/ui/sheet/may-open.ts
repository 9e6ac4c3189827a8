import { useEffect, useState } from 'react';
import { quietly } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { atRest } from '@/platform/screen/at-rest';
import { WINDOW_MOVES_MS } from '@/platform/screen/window-motion';
import { useStore } from '@/ui/use-store';
import { useCovered } from './covered';

/** How many windows are open. */
export const windowsOpen = createStore(0);

/**
 * For a window that no touch opens: whether it may open yet. An iPhone never shows one that is opened beside another, or
 * while that one still leaves.
 */
export function useMayOpen(): boolean {
  const [mayOpen, setMayOpen] = useState(!WINDOW_MOVES_MS);
  const taken = useStore(windowsOpen) > 0;
  const covered = useCovered();
  useEffect(() => {
    if (mayOpen || taken || covered) return;
    let waits = true;
    quietly(atRest().then(() => waits && setMayOpen(true)));
    return () => {
      waits = false;
    };
  }, [mayOpen, taken, covered]);
  return mayOpen;
}
