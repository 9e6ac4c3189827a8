// A long list inside a body that scrolls as a whole: it draws its first cards, and more as the end comes near.
import { useEffect, useState } from 'react';
import { DeviceEventEmitter, type ScrollViewProps } from 'react-native';

const NEAR_END = 'panel-body-near-end';
const FIRST = 8;
const MORE = 16;

/** Props for the scrolling body. */
export const reportsItsEnd: ScrollViewProps = {
  scrollEventThrottle: 16,
  onScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) {
    if (contentOffset.y + 2 * layoutMeasurement.height >= contentSize.height)
      DeviceEventEmitter.emit(NEAR_END, contentSize.height);
  },
};

/** How many of `total` cards to draw. A new `key` (a search, a filter) starts again with the first ones. */
export function useGrowingCount(key: string, total: number, first = FIRST): number {
  const [state, setState] = useState({ key, count: first, height: 0 });
  if (state.key !== key) setState({ key, count: first, height: 0 });
  useEffect(() => {
    // The same height again: the cards that were added have not been laid out yet.
    const subscription = DeviceEventEmitter.addListener(NEAR_END, (height: number) =>
      setState((current) =>
        current.height === height || current.count >= total
          ? current
          : { ...current, count: current.count + MORE, height },
      ),
    );
    return () => subscription.remove();
  }, [total]);
  return state.count;
}
