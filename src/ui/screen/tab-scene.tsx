import type { ReactNode } from 'react';

/** Part of a tab's screen. A phone takes the tabs in the background off the screen by itself. */
export function TabScene({ children }: { children: ReactNode; fill?: boolean }) {
  return children;
}
