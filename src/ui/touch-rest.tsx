import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  /** Whatever changes when something has gone or moved. */
  since: string | number;
  /** What appears rests for its own first moment too: for a question that comes under a finger. */
  atFirst?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Longer than between the two taps of a double tap. */
const REST_MS = 400;

/** For a moment after something has gone or moved, nothing here takes a touch: it was meant for what lay there before. */
export function TouchRest({ since, atFirst = false, style, children }: Props) {
  const [rested, setRested] = useState(atFirst ? null : since);
  useEffect(() => {
    if (rested === since) return;
    const timer = setTimeout(setRested, REST_MS, since);
    return () => clearTimeout(timer);
  }, [since, rested]);
  return (
    <View style={style}>
      {children}
      {/* A phone drops a view that draws nothing, unless it is told to keep it. */}
      {rested !== since && <View aria-hidden collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}
