import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAltBarPayi } from '@/shell/frame/tab-bar';

/** The bar's own space and edges, and the keypad's distance from the tab bar. */
const AROUND = 28;

/**
 * What the fields and the keypad need of the screen. On a small one the notes give way first: `notesFit` says
 * whether they can stand in the bar. Where that isn't enough, the keys are to be `low`.
 */
export function useRoom() {
  const bar = useAltBarPayi();
  const [heights, setHeights] = useState({ screen: 0, result: 0, notes: 0, entry: 0 });
  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      const { height } = nativeEvent.layout;
      // A note under the fields comes and goes with the product: the notes above are not to move each time.
      setHeights((held) => ({ ...held, [part]: part === 'entry' ? Math.max(held.entry, height) : height }));
    };
  const { screen, result, notes, entry } = heights;
  const left = screen === 0 ? Number.POSITIVE_INFINITY : screen - result - entry - AROUND - bar;
  return { measure, notesFit: left >= notes, low: left < 0 };
}
