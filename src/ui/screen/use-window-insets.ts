import { type EdgeInsets, initialWindowMetrics, useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * The edges for a `Modal`, which covers the whole window. The screen that opens it may be an iPhone's sheet, which begins
 * below the status bar and so has no upper edge of its own.
 */
export function useWindowInsets(): EdgeInsets {
  const insets = useSafeAreaInsets();
  return { ...insets, top: Math.max(insets.top, initialWindowMetrics?.insets.top ?? 0) };
}
