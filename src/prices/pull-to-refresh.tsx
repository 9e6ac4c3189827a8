import { useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { dovizTazele } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { useTheme } from '@/ui/theme';
import { piyasaTazele } from './market/store';
import type { Sayfa } from './use-page';

/**
 * Pulling refreshes what the shown page shows. The scroll view hands this element further props (on Android the whole
 * list as its child), which go through unchanged.
 */
export function PullToRefresh({
  sayfa,
  ...rest
}: { sayfa: Sayfa } & Omit<RefreshControlProps, 'refreshing' | 'onRefresh'>) {
  const { refreshing, refresh } = useApp();
  const { colors } = useTheme();
  const [ratesBusy, setRatesBusy] = useState(false);
  const [marketBusy, setMarketBusy] = useState(false);
  const refreshers = {
    altin: { refreshing, onRefresh: refresh },
    doviz: { refreshing: ratesBusy, onRefresh: () => during(dovizTazele, setRatesBusy) },
    piyasa: { refreshing: marketBusy, onRefresh: () => during(piyasaTazele, setMarketBusy) },
  }[sayfa];
  return (
    <RefreshControl
      {...rest}
      {...refreshers}
      tintColor={colors.accent}
      colors={[colors.accent]}
      progressBackgroundColor={colors.card}
    />
  );
}

async function during(job: () => Promise<unknown>, setBusy: (busy: boolean) => void) {
  setBusy(true);
  try {
    await job();
  } catch {
    // The list itself says what went wrong.
  } finally {
    setBusy(false);
  }
}
