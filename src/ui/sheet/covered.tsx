import { useIsFocused } from 'expo-router';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { moves } from '@/platform/screen/at-rest';
import { WINDOW_MOVES_MS } from '@/platform/screen/window-motion';

const CoveredContext = createContext(false);

/** Whether something else is in front of the screen that this stands in. */
export const useCovered = (): boolean => use(CoveredContext);

/** Around a screen. It counts as covered until the screen above has left: an iPhone shows no window before. */
export function Coverable({ covered, children }: { covered: boolean; children: ReactNode }) {
  const [wasCovered, setWasCovered] = useState(covered);
  useEffect(() => {
    moves();
    if (covered || !WINDOW_MOVES_MS) return setWasCovered(covered);
    const timer = setTimeout(() => setWasCovered(false), WINDOW_MOVES_MS);
    return () => clearTimeout(timer);
  }, [covered]);
  return <CoveredContext value={covered || wasCovered}>{children}</CoveredContext>;
}

/** Around a tab, whose windows leave and come back with it. */
export function CoverableTab({ children }: { children: ReactNode }) {
  const covered = useCovered();
  const focused = useIsFocused();
  return <CoveredContext value={covered || !focused}>{children}</CoveredContext>;
}
