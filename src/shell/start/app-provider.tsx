import { type ReactNode, useEffect, useState } from 'react';
import { chamberDocuments } from '@/shell/live/chamber-documents';
import { priceFeed } from '@/shell/live/price-feed';
import { sessions } from '@/shell/session/sessions';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { preferences } from '@/shell/state/preferences';
import { type AppBaglami, AppContext } from '@/shell/state/use-app';
import { startUp } from './start-up';

/**
 * One part of the app-wide state: it patches its own fields of the store, gives its actions, and works from `start`
 * until the function that `start` returns is called. A part can be started again afterwards.
 */
export interface AppPart<E = object> {
  eylemler: E;
  start(): () => void;
}

function createApp(): { baglam: AppBaglami; parcalar: AppPart[] } {
  const store = createAppStore();
  const gorunum = preferences(store);
  const fiyatlar = priceFeed(store);
  const oturumlar = sessions(store);
  const oda = chamberDocuments(store);
  const isler = startUp(store);
  const eylemler: AppEylemleri = {
    ...gorunum.eylemler,
    ...fiyatlar.eylemler,
    ...oturumlar.eylemler,
    ...oda.eylemler,
  };
  // They start in this order: what the first screen shows comes first.
  return { baglam: { store, eylemler }, parcalar: [gorunum, fiyatlar, isler, oturumlar, oda] };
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
