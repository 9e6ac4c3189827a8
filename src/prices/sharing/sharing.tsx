import { useEffect, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import type { Sayfa } from '@/prices/use-page';
import { useApp, useAppValue } from '@/shell/state/use-app';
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
/** On a screen narrower than this, measured in letters of normal size, the button's words would lie on buy prices. */
const ROOM_FOR_WORDS = 385;

/** How wide the button stands: it goes from 1 to 0 once, after a while or when the user reads on, and stays there. */
function useOneCollapse(kaydi: boolean): Animated.Value {
  const { buyukYazi } = useApp();
  const { width, fontScale } = useWindowDimensions();
  const roomy = !buyukYazi && width / fontScale >= ROOM_FOR_WORDS;
  const [unfolded] = useState(() => new Animated.Value(roomy ? 1 : 0));
  const [timeIsUp, setTimeIsUp] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setTimeIsUp(true), UNFOLDED_MS);
    return () => clearTimeout(timer);
  }, []);
  const folded = kaydi || timeIsUp || !roomy;
  useEffect(() => {
    // A width can't be animated outside JavaScript.
    if (folded) Animated.timing(unfolded, { toValue: 0, duration: 200, useNativeDriver: false }).start();
  }, [folded, unfolded]);
  return unfolded;
}
