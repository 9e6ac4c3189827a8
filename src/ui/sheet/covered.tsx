import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { WINDOW_MOVES_MS } from '@/platform/screen/window-motion';

const CoveredContext = createContext(false);

/** Whether another screen lies over the one that this stands in. */
export const useCovered = (): boolean => use(CoveredContext);

/** Around a screen. It counts as covered until the screen above has left: an iPhone shows no window before. */
export function Coverable({ covered, children }: { covered: boolean; children: ReactNode }) {
  const [wasCovered, setWasCovered] = useState(covered);
  useEffect(() => {
    if (covered || !WINDOW_MOVES_MS) return setWasCovered(covered);
    const timer = setTimeout(() => setWasCovered(false), WINDOW_MOVES_MS);
    return () => clearTimeout(timer);
  }, [covered]);
  return <CoveredContext value={covered || wasCovered}>{children}</CoveredContext>;
}
