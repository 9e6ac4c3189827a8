import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** A browser never says that a swipe has ended: it has, when nothing has moved for this long. */
const AT_REST_MS = 120;

/** Props for a sideways list of `count` pages, each `width` wide. `onPage` hears on which one it came to rest. */
export function useSwipeEnd(width: number, count: number, onPage: (page: number) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // An offset means nothing among other pages.
  useEffect(() => () => clearTimeout(timer.current), [width, count]);

  const rest = (offset: number) => {
    clearTimeout(timer.current);
    if (width > 0) onPage(Math.max(0, Math.min(count - 1, Math.round(offset / width))));
  };
  return {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: ScrollEvent) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(rest, AT_REST_MS, nativeEvent.contentOffset.x);
    },
    onMomentumScrollEnd: ({ nativeEvent }: ScrollEvent) => rest(nativeEvent.contentOffset.x),
  };
}
