import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import { getMe } from '@/core/api/jeweler';
import type { PanelHesapBilgisi } from '@/core/api/records';
import { quietly } from '@/core/base/async';
import type { PaketBilgisi } from '@/core/members/packages';
import { useApp } from '@/shell/state/use-app';

/** Known by identity: a record that is not in here has just been read by the panel. */
const shown = new WeakSet<PaketBilgisi>();

/** Reads the account at every later return to the card: its use counts change, and a membership may have been renewed. */
export function useFreshAccount(
  paketBilgi: PaketBilgisi | null,
  onRead: (me: PanelHesapBilgisi) => void,
): void {
  const { jewelerToken } = useApp();
  const focused = useIsFocused();

  useEffect(() => {
    if (!focused || !jewelerToken) return;
    if (paketBilgi && !shown.has(paketBilgi)) {
      shown.add(paketBilgi);
      return;
    }
    let current = true;
    quietly(getMe(jewelerToken).then((me) => current && onRead(me)));
    return () => {
      current = false;
    };
  }, [focused, jewelerToken, paketBilgi]);
}
