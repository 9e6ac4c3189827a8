import { type ReactNode, useEffect, useState } from 'react';
import { type AppEylemleri, type AppStore, createAppStore } from './app-state';
import { chamberDocuments } from './chamber-documents';
import { priceFeed } from './price-feed';
import { sessions } from './sessions';
import { AppContext } from './use-app';

/**
 * One part of the app-wide state: it patches its own fields of the store, gives its actions, and works from `start`
 * until the function that `start` returns is called. A part can be started again afterwards.
 */
export interface AppPart<E> {
  eylemler: E;
  start(): () => void;
}

function createApp(store: AppStore = createAppStore()) {
  const parcalar = [priceFeed(store), sessions(store), chamberDocuments(store)] as const;
  const eylemler: AppEylemleri = Object.assign({}, ...parcalar.map((parca) => parca.eylemler));
  return { baglam: { store, eylemler }, parcalar };
}

/** The single owner of the app-wide state. */
export function AppProvider({ children }: { children: ReactNode }) {
  const [{ baglam, parcalar }] = useState(createApp);
  useEffect(() => {
    const birak = parcalar.map((parca) => parca.start());
    return () => {
      for (const bitir of birak.reverse()) bitir();
    };
  }, [parcalar]);
  return <AppContext value={baglam}>{children}</AppContext>;
}
