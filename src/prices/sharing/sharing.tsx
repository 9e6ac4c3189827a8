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
  const allowed = useAppValue(paylasabilirMi);
  const unfolded = useOneCollapse(kaydi);
  const sablon = useTemplateChoice();
  if (!allowed) return null;
  if (sayfa === 'altin') return <GoldSharing unfolded={unfolded} sablon={sablon} />;
  return sayfa === 'doviz' ? <CurrencySharing unfolded={unfolded} /> : null;
}

const UNFOLDED_MS = 4000;

/** How wide the button stands: it goes from 1 to 0 once, after a while or when the user reads on, and stays there. */
function useOneCollapse(kaydi: boolean): Animated.Value {
  const [unfolded] = useState(() => new Animated.Value(1));
  const [timeIsUp, setTimeIsUp] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setTimeIsUp(true), UNFOLDED_MS);
    return () => clearTimeout(timer);
  }, []);
  const folded = kaydi || timeIsUp;
  useEffect(() => {
    // A width can't be animated outside JavaScript.
    if (folded) Animated.timing(unfolded, { toValue: 0, duration: 200, useNativeDriver: false }).start();
  }, [folded, unfolded]);
  return unfolded;
}
