import { type Href, router, useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

// The router's own answer to "can anything be dismissed?" is wrong until the first navigation: an app that a link
// started, with a sheet over the tabs, would be told no. So it is read from the navigation tree itself.

interface Durum {
  type?: string;
  index?: number;
  routes: { name?: string; state?: Durum }[];
}

let kok: { current: { getRootState(): unknown } | null } | null = null;

/** The root stack lends its navigation tree to the questions below. */
export function useNavigationTree(): void {
  const ref = useNavigationContainerRef();
  useEffect(() => {
    kok = ref;
  }, [ref]);
}

/** The name of the screen that lies over the tabs, if there is one. */
function topScreen(): string | undefined {
  let state = kok?.current?.getRootState() as Durum | undefined;
  while (state) {
    if (state.type === 'stack' && state.routes.length > 1) return state.routes.at(-1)?.name ?? '';
    state = state.routes[state.index ?? state.routes.length - 1]?.state;
  }
}

export const ustteEkranVar = (): boolean => topScreen() !== undefined;

/** Opens the screen that a notification names. A story takes the place of the one that plays. */
export function openOnTop(path: string): void {
  if (topScreen() === 'hikaye' && path.startsWith('/hikaye?')) router.replace(path as Href);
  else router.push(path as Href);
}

/** Closes whatever lies over the tabs and selects the tab of this path, never stacking a second tab group. */
export function sekmeyeGit(yol: Href): void {
  if (ustteEkranVar()) router.dismissTo(yol);
  else router.navigate(yol);
}
