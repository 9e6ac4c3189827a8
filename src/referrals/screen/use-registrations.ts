import { useEffect, useEffectEvent, useState } from 'react';
import { inBackground } from '@/platform/lifecycle/app-state';
import { davetKayit } from '@/shell/invites/invites';

/** The winner stands at the counter and waits to see the handover arrive. */
const PRIZE_PERIOD_MS = 25_000;

/** Registers the phone at every focus, when asked to, and quietly again and again while a prize waits. */
export function useRegistrations(focused: boolean, prizeWaits: boolean) {
  const [refreshing, setRefreshing] = useState(false);
  const [firstDone, setFirstDone] = useState(false);
  // An answer that changes nothing draws nothing, though a deadline may have passed since.
  const [, setTicks] = useState(0);

  async function refresh() {
    setRefreshing(true);
    await davetKayit({ zorla: true });
    setRefreshing(false);
    setFirstDone(true);
  }

  const onFocus = useEffectEvent(refresh);
  useEffect(() => {
    if (focused) onFocus();
  }, [focused]);

  useEffect(() => {
    if (!focused || !prizeWaits) return;
    const timer = setInterval(async () => {
      if (inBackground()) return;
      await davetKayit({ zorla: true });
      setTicks((count) => count + 1);
    }, PRIZE_PERIOD_MS);
    return () => clearInterval(timer);
  }, [focused, prizeWaits]);

  return { refreshing, firstDone, refresh };
}
