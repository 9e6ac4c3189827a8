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

/** Longer than between the two taps of a slow double tap. Counted in steps, since a busy phone hands a tap on late: what it
 * was busy with may take up one step, but not the whole rest. */
const STEPS = 5;
const STEP_MS = 100;

/** For a moment after something has gone or moved, nothing here takes a touch: it was meant for what lay there before. */
export function TouchRest({ since, atFirst = false, style, children }: Props) {
  const [rested, setRested] = useState(atFirst ? null : since);
  useEffect(() => {
    if (rested === since) return;
    let left = STEPS;
    const timer = setInterval(() => --left || setRested(since), STEP_MS);
    return () => clearInterval(timer);
  }, [since, rested]);
  return (
    <View style={style}>
      {children}
      {/* A phone drops a view that draws nothing, unless it is told to keep it. */}
      {rested !== since && <View aria-hidden collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}
