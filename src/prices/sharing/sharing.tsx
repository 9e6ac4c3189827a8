import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { Sayfa } from '@/prices/use-page';
import { useAppValue } from '@/shell/state/use-app';
import { CurrencySharing } from './currency';
import { GoldSharing } from './gold';
import { useTemplateChoice } from './template';
import { paylasabilirMi } from './texts';

interface Props {
  sayfa: Sayfa;
  /** The user has begun to scroll through the list. */
  kaydi: boolean;
}

/** Sharing of the gold board and the currency rates; nothing is drawn while the user may not share. */
export function PriceSharing({ sayfa, kaydi }: Props) {
  const izinli = useAppValue(paylasabilirMi);
  const acilim = useOneCollapse(kaydi);
  const sablon = useTemplateChoice();
  if (!izinli) return null;
  if (sayfa === 'altin') return <GoldSharing acilim={acilim} sablon={sablon} />;
  return sayfa === 'doviz' ? <CurrencySharing acilim={acilim} /> : null;
}

const ACIK_KALMA_MS = 4000;

/** How wide the button stands: it goes from 1 to 0 once, after a while or when the user reads on, and stays there. */
function useOneCollapse(kaydi: boolean): Animated.Value {
  const [acilim] = useState(() => new Animated.Value(1));
  const [sureDoldu, setSureDoldu] = useState(false);
  useEffect(() => {
    const sayac = setTimeout(() => setSureDoldu(true), ACIK_KALMA_MS);
    return () => clearTimeout(sayac);
  }, []);
  const kuculdu = kaydi || sureDoldu;
  useEffect(() => {
    // A width can't be animated outside JavaScript.
    if (kuculdu) Animated.timing(acilim, { toValue: 0, duration: 200, useNativeDriver: false }).start();
  }, [kuculdu, acilim]);
  return acilim;
}
