import { type ReactNode, useEffect, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { steadyNow } from '@/core/base/steady-clock';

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

function useRest(since: string | number, atFirst: boolean): boolean {
  const [rested, setRested] = useState(atFirst ? null : since);
  useEffect(() => {
    if (rested === since) return;
    let left = STEPS;
    const timer = setInterval(() => --left || setRested(since), STEP_MS);
    return () => clearInterval(timer);
  }, [since, rested]);
  return rested !== since;
}

/** Where a finger last came down, and when. */
let lastTouch = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY };

function noteTouch({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
  lastTouch = { x: pageX, y: pageY, at: steadyNow() };
  return false;
}

/** For a moment after something has gone or moved, nothing here takes a touch: it was meant for what lay there before. */
export function TouchRest({ since, atFirst = false, style, children }: Props) {
  const resting = useRest(since, atFirst);
  return (
    <View onStartShouldSetResponderCapture={noteTouch} style={style}>
      {children}
      {/* A phone drops a view that draws nothing, unless it is told to keep it. */}
      {resting && <View aria-hidden collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/** A window that comes later was not opened by that touch. */
const OPENS_WITHIN_MS = 1000;
/** The second tap of a double tap comes down this near to the first. */
const NEAR = 36;

/**
 * In a window that has just come: the second tap of the double tap that opened it hits nothing. All around it one can type
 * at once. A window that comes by itself rests as a whole.
 */
export function FingerRest() {
  const [{ x, y, at }] = useState(lastTouch);
  const [opened] = useState(steadyNow);
  const resting = useRest('', true);
  if (!resting) return null;
  const place =
    opened - at < OPENS_WITHIN_MS
      ? { position: 'absolute' as const, left: x - NEAR, top: y - NEAR, width: 2 * NEAR, height: 2 * NEAR }
      : StyleSheet.absoluteFill;
  return <View aria-hidden collapsable={false} style={place} />;
}
