import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

const GIZLI = { visibility: 'hidden' } as unknown as ViewStyle;

/**
 * Part of a tab's screen. In a browser the tabs in the background stay behind the front one; hidden, they cannot be
 * reached by the keyboard, and keep their scroll position.
 */
export function TabScene({ children, dolgu }: { children: ReactNode; dolgu?: boolean }) {
  const onde = useIsFocused();
  return <View style={[dolgu && { flex: 1 }, !onde && GIZLI]}>{children}</View>;
}
