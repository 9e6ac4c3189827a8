// A long list inside a body that scrolls as a whole: it draws its first rows, and more as their end comes near.
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { DeviceEventEmitter, Dimensions, type ScrollViewProps, View, type ViewInstance } from 'react-native';

const SCROLLED = 'panel-body-scrolled';
const FIRST = 8;
const MORE = 16;

/** Props for the scrolling body. */
export const tellsOfScrolling: ScrollViewProps = {
  scrollEventThrottle: 16,
  onScroll: () => DeviceEventEmitter.emit(SCROLLED),
};

interface Growing {
  /** How many rows to draw. */
  drawn: number;
  /** Has to stand right behind them. */
  end: ReactNode;
}

/** For a list of `total` rows. A new `key` (a search, a filter) starts again with the first ones. */
export function useGrowingCount(key: string, total: number, first = FIRST): Growing {
  const [state, setState] = useState({ key, count: first });
  if (state.key !== key) setState({ key, count: first });
  const { count } = state;
  const whole = count >= total;

  const end = useRef<ViewInstance>(null);
  const look = useEffectEvent(() =>
    end.current?.measureInWindow((_left, top) => {
      if (top < 2 * Dimensions.get('window').height)
        setState((current) => (current.count === count ? { ...current, count: count + MORE } : current));
    }),
  );
  useEffect(() => {
    if (whole) return;
    // Also without a touch: the rows just added may not fill the window.
    look();
    const subscription = DeviceEventEmitter.addListener(SCROLLED, look);
    return () => subscription.remove();
  }, [count, whole]);

  return { drawn: count, end: whole ? null : <View ref={end} collapsable={false} /> };
}
