import { type Href, router, useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';
import { kendi, readRecord, readText } from '@/core/base/readers';

// The router's own answer to "can anything be dismissed?" is wrong until the first navigation: an app that a link
// started, with a sheet over the tabs, would be told no. So it is read from the navigation tree itself.

interface Screen {
  name?: string;
  params?: object;
  state?: Durum;
}

interface Durum {
  type?: string;
  index?: number;
  routes: Screen[];
}

let kok: { current: { getRootState(): unknown } | null } | null = null;

/** The root stack lends its navigation tree to the questions below. */
export function useNavigationTree(): void {
  const ref = useNavigationContainerRef();
  useEffect(() => {
    kok = ref;
  }, [ref]);
}

/** The open screens: the same thing again as long as nobody has gone anywhere. */
export const screensNow = (): unknown => kok?.current?.getRootState();

/** The screen that lies over the tabs, if there is one. */
function topScreen(): Screen | undefined {
  let state = screensNow() as Durum | undefined;
  while (state) {
    if (state.type === 'stack' && state.routes.length > 1) return state.routes.at(-1);
    state = state.routes[state.index ?? state.routes.length - 1]?.state;
  }
}

export const ustteEkranVar = (): boolean => topScreen() !== undefined;

/** A screen's address without what follows the question mark: "/urun/CEYREK" for the route "urun/[code]". */
const addressOf = ({ name = '', params }: Screen): string =>
  `/${name.replace(/\[(\w+)\]/g, (_, key) => readText(kendi(readRecord(params), key)))}`;

/** Opens the screen that a notification names, but never over itself. A story takes the place of the one that plays. */
export function openOnTop(path: string): void {
  const top = topScreen();
  const [address, query] = path.split('?');
  if (!top || addressOf(top) !== address) router.push(path as Href);
  else if (query !== undefined) router.replace(path as Href);
}

/** Closes whatever lies over the tabs and selects the tab of this path, never stacking a second tab group. */
export function sekmeyeGit(yol: Href): void {
  if (ustteEkranVar()) router.dismissTo(yol);
  else router.navigate(yol);
}
