import { useIsFocused } from 'expo-router';
import { type ReactNode, use, useLayoutEffect, useState } from 'react';
import { AppContext, type AppContextValue } from './use-app';

function gate({ store, actions }: AppContextValue) {
  const listeners = new Set<() => void>();
  const tell = () => {
    for (const listener of [...listeners]) listener();
  };
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const open = () => {
    tell();
    return store.subscribe(tell);
  };
  return { context: { store: { ...store, subscribe }, actions }, open };
}

/**
 * For a tab that stays mounted and shows prices: while it is out of sight it hears of no change of the app state, and it
 * catches up before it is seen again.
 */
export function WhileFocused({ children }: { children: ReactNode }) {
  const app = use(AppContext);
  const focused = useIsFocused();
  const [gated] = useState(() => app && gate(app));
  useLayoutEffect(() => (focused ? gated?.open() : undefined), [focused, gated]);
  return <AppContext value={gated?.context ?? null}>{children}</AppContext>;
}
