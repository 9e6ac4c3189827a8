import { type ReactNode, useEffect, useState } from 'react';
import { counter } from '@/calculator/account/open-account';
import { chamberDocuments } from '@/shell/live/chamber-documents';
import { priceFeed } from '@/shell/live/price-feed';
import { sessions } from '@/shell/session/sessions';
import type { AppPart } from '@/shell/state/app-part';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { preferences } from '@/shell/state/preferences';
import { AppContext, type AppContextValue, useApp } from '@/shell/state/use-app';
import { Theme } from '@/ui/theme';
import { startUp } from './start-up';

function createApp(): { context: AppContextValue; parts: AppPart[] } {
  const store = createAppStore();
  const appearance = preferences(store);
  const prices = priceFeed(store);
  const accounts = sessions(store);
  const chamber = chamberDocuments(store);
  const jobs = startUp(store);
  const actions: AppEylemleri = {
    ...appearance.actions,
    ...prices.actions,
    ...accounts.actions,
    ...chamber.actions,
  };
  // They start in this order: what the first screen shows comes first.
  return {
    context: { store, actions },
    parts: [appearance, prices, jobs, accounts, chamber, counter(store)],
  };
}

/** The single owner of the app-wide state. */
export function AppProvider({ children }: { children: ReactNode }) {
  const [{ context, parts }] = useState(createApp);
  useEffect(() => {
    const stops = parts.map((part) => part.start());
    return () => {
      for (const stop of stops.reverse()) stop();
    };
  }, [parts]);
  return (
    <AppContext value={context}>
      <AppTheme>{children}</AppTheme>
    </AppContext>
  );
}

/** The kit's pieces know the colours, and nothing else of the app. */
function AppTheme({ children }: { children: ReactNode }) {
  const { colors, isDark } = useApp();
  return (
    <Theme colors={colors} isDark={isDark}>
      {children}
    </Theme>
  );
}
