import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { onReturn } from '@/platform/lifecycle/app-state';

/**
 * Works whenever the screen comes into sight: by a move in the app, or because the app itself comes back with this screen
 * open. Without `atFirst` not for the first time, where the screen loads anyway.
 */
export function useInSight(work: () => unknown, atFirst = true): void {
  const focused = useIsFocused();
  const skip = useRef(!atFirst);
  const run = useEffectEvent(() => void work());
  useEffect(() => {
    if (!focused) return;
    if (skip.current) skip.current = false;
    else run();
    return onReturn(() => run());
  }, [focused]);
}
