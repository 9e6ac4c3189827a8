import { App as Router } from 'expo-router/build/qualified-entry';
import { use, useEffect, useLayoutEffect, useState } from 'react';
import { fetchLaterScreens } from '@/later/later';
import { opensOnFirstTab } from '@/platform/lifecycle/first-screen';
import { FirstScreen } from '@/prices/first-screen';
import { ilkPanoyuIste } from '@/shell/live/first-board';
import { AppProvider } from '@/shell/start/app-provider';
import { afterFirstPrices, RouterDrawn } from '@/shell/start/first-drawing';
import { mounts } from '@/shell/start/mounts';
import { AppContext } from '@/shell/state/use-app';
import { useStore } from '@/ui/use-store';

/** So long the router waits for the first board of all, which is on its way. */
const EN_GEC_MS = 400;

/**
 * The prices come first: they are drawn without the router, which takes longer to load than they do. Once they can be
 * read it draws the same screen over them, and all the others.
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
  const baglam = use(AppContext);
  // Nothing here outlives the screens: Android can close them and open new ones without starting the app afresh.
  const [cizildi, setCizildi] = useState(false);
  const [acik, setAcik] = useState(!opensOnFirstTab);
  // Asked before the first frame is shown, so that nothing else comes between it and the router.
  useLayoutEffect(() => {
    if (baglam && !acik) return afterFirstPrices(baglam.store, EN_GEC_MS, () => setAcik(true));
  }, [baglam, acik]);
  useEffect(() => {
    if (cizildi || !opensOnFirstTab) fetchLaterScreens();
  }, [cizildi]);
  return (
    <RouterDrawn value={setCizildi}>
      {opensOnFirstTab && !cizildi && <FirstScreen />}
      {acik && <Router />}
    </RouterDrawn>
  );
}
