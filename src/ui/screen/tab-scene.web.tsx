import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

const HIDDEN = { visibility: 'hidden' } as unknown as ViewStyle;

/**
 * Part of a tab's screen. In a browser the tabs in the background stay behind the front one; hidden, they cannot be
 * reached by the keyboard, and keep their scroll position.
 */
export function TabScene({ children, fill }: { children: ReactNode; fill?: boolean }) {
  const focused = useIsFocused();
  return <View style={[fill && { flex: 1 }, !focused && HIDDEN]}>{children}</View>;
}
