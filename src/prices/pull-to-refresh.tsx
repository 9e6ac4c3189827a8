import { useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { dovizTazele } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { piyasaTazele } from './market/store';
import type { Sayfa } from './use-page';

/**
 * Pulling refreshes what the shown page shows. The scroll view hands this element further props (on Android the whole
 * list as its child), which go through unchanged.
 */
export function PullToRefresh({
  sayfa,
  ...kalan
}: { sayfa: Sayfa } & Omit<RefreshControlProps, 'refreshing' | 'onRefresh'>) {
  const { colors, refreshing, refresh } = useApp();
  const [dovizMesgul, setDovizMesgul] = useState(false);
  const [piyasaMesgul, setPiyasaMesgul] = useState(false);
  const yenile = {
    altin: { refreshing, onRefresh: refresh },
    doviz: { refreshing: dovizMesgul, onRefresh: () => surdukce(dovizTazele, setDovizMesgul) },
    piyasa: { refreshing: piyasaMesgul, onRefresh: () => surdukce(piyasaTazele, setPiyasaMesgul) },
  }[sayfa];
  return (
    <RefreshControl
      {...kalan}
      {...yenile}
      tintColor={colors.accent}
      colors={[colors.accent]}
      progressBackgroundColor={colors.card}
    />
  );
}

async function surdukce(is: () => Promise<unknown>, setMesgul: (mesgul: boolean) => void) {
  setMesgul(true);
  try {
    await is();
  } catch {
    // The list itself says what went wrong.
  } finally {
    setMesgul(false);
  }
}
