import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { getMe } from '@/core/api/jeweler';
import { quietly } from '@/core/base/async';
import { type PaketBilgisi, paketBilgisiCoz } from '@/core/members/packages';
import { onReturn } from '@/platform/lifecycle/app-state';
import { useApp } from '@/shell/state/use-app';

/** Known by identity: a record that is not in here has just been read by the panel. */
const shown = new WeakSet<PaketBilgisi>();

/** The panel's package when it is fresh; at every later return its use counts are read again. */
export function usePackageInUse(paketBilgi: PaketBilgisi | null) {
  const { jewelerToken } = useApp();
  const focused = useIsFocused();
  const [own, setOwn] = useState<PaketBilgisi | null>(null);
  const [simdi, setSimdi] = useState(Date.now);

  // A panel left open for days must not show the days that were left then.
  useEffect(() => onReturn(() => setSimdi(Date.now())), []);

  useEffect(() => {
    if (!focused || !jewelerToken) return;
    setSimdi(Date.now());
    if (paketBilgi && !shown.has(paketBilgi)) {
      shown.add(paketBilgi);
      setOwn(null);
      return;
    }
    let current = true;
    quietly(getMe(jewelerToken).then((me) => current && setOwn(paketBilgisiCoz(me))));
    return () => {
      current = false;
    };
  }, [focused, jewelerToken, paketBilgi]);

  return { paketBilgi: own ?? paketBilgi, simdi };
}
