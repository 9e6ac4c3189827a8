import { type Href, router, useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

// The router's own answer to "can anything be dismissed?" is wrong until the first navigation: an app that a link
// started, with a sheet over the tabs, would be told no. So it is read from the navigation tree itself.

interface Durum {
  type?: string;
  index?: number;
  routes: { state?: Durum }[];
}

let kok: { current: { getRootState(): unknown } | null } | null = null;

/** The root stack lends its navigation tree to the questions below. */
export function useNavigationTree(): void {
  const ref = useNavigationContainerRef();
  useEffect(() => {
    kok = ref;
  }, [ref]);
}

/** Whether a screen lies over the tabs. */
export function ustteEkranVar(): boolean {
  let durum = kok?.current?.getRootState() as Durum | undefined;
  while (durum) {
    if (durum.type === 'stack' && durum.routes.length > 1) return true;
    durum = durum.routes[durum.index ?? durum.routes.length - 1]?.state;
  }
  return false;
}

/** Closes whatever lies over the tabs and selects the tab of this path, never stacking a second tab group. */
export function sekmeyeGit(yol: Href): void {
  if (ustteEkranVar()) router.dismissTo(yol);
  else router.navigate(yol);
}
