import { App as Router } from 'expo-router/build/qualified-entry';
import { startTransition, use, useEffect, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { holdDocuments } from '@/platform/documents/documents';
import { onceShown, opensOnFirstTab } from '@/platform/lifecycle/first-screen';
import { ilkPanoyuIste } from '@/shell/live/first-board';
import { afterFirstPrices, FirstTabWaits, RouterDrawn } from '@/shell/state/first-drawing';
import { mounts } from '@/shell/state/mounts';
import { AppContext, useApp } from '@/shell/state/use-app';
import { useStore } from '@/ui/use-store';
import { AppProvider } from './app-provider';
import { FirstScreen } from './first-screen';
import { fetchLaterScreens } from './later';

/** So long the router waits for the first board of all, which is on its way. */
const EN_GEC_MS = 400;

/**
 * The prices come first: they are drawn without the router, which takes longer to load than they do. Once they can be
 * read it brings the tabs, and only then draws the same prices again, to be touched.
 */
export function Root() {
  return <App key={useStore(mounts)} />;
}

function App() {
  // Before the modules below load.
  useState(ilkPanoyuIste);
  return (
    <AppProvider>
      <Screens />
    </AppProvider>
  );
}

function Screens() {
  const app = use(AppContext);
  const { colors } = useApp();
  // Nothing here outlives the screens: Android can close them and open new ones without starting the app afresh.
  const [router, setRouter] = useState(!opensOnFirstTab);
  const [firstTab, setFirstTab] = useState(!opensOnFirstTab);
  const [firstScreen, setFirstScreen] = useState(opensOnFirstTab);
  // Asked before the first frame is shown, so that nothing else comes between it and the router.
  useLayoutEffect(() => {
    if (app && !router) return afterFirstPrices(app.store, EN_GEC_MS, () => setRouter(true));
  }, [app, router]);
  // A transition, so that a tap on a tab goes first.
  const routerDrawn = () => startTransition(() => setFirstTab(true));
  useLayoutEffect(() => (firstTab ? onceShown(() => setFirstScreen(false)) : undefined), [firstTab]);
  // Today's board has been asked for already; the live connection can wait for the tabs.
  useLayoutEffect(() => (firstTab ? undefined : holdDocuments()), [firstTab]);
  useEffect(() => {
    if (firstTab) fetchLaterScreens();
  }, [firstTab]);
  return (
    <View style={{ flex: 1, backgroundColor: colors.appBg }}>
      {firstScreen && <FirstScreen />}
      <RouterDrawn value={routerDrawn}>
        <FirstTabWaits value={!firstTab}>{router && <Router />}</FirstTabWaits>
      </RouterDrawn>
    </View>
  );
}
