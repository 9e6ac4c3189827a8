import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed, serif } from '@/core/theme';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useAyril } from '@/ui/screen/use-leave';
import { SheetText } from './pieces';

// The price sheets of products and currencies. They are burgundy in both themes.

const MAX_WIDTH = 560;

/** The window less the margins of the sheet and of the chart's box. */
export const useChartWidth = (): number => Math.min(useWindowDimensions().width, MAX_WIDTH) - 60;

/** `offScreen` lies outside the scrolling column. */
function Ground({ children, offScreen }: { children: ReactNode; offScreen?: ReactNode }) {
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardRoom();
  return (
    <View style={[styles.ground, { paddingTop: insets.top }]}>
      <ScrollView
        {...keyboard}
        keyboardShouldPersistTaps="handled"
        indicatorStyle="white"
        contentContainerStyle={[styles.column, { paddingBottom: insets.bottom + 24 }]}
      >
        <View style={styles.handle} />
        {children}
      </ScrollView>
      {offScreen}
    </View>
  );
}

export function PriceSheet({ children, offScreen }: { children: ReactNode; offScreen?: ReactNode }) {
  const close = useAyril('/');
  return (
    <Ground offScreen={offScreen}>
      {children}
      <Pressable
        role="button"
        onPress={close}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <SheetText size={15} style={styles.underlined}>
          Kapat
        </SheetText>
      </Pressable>
    </Ground>
  );
}

/** The sheet of something that has no price to show. */
export function EmptySheet({ title, text }: { title: string; text: string }) {
  const close = useAyril('/');
  return (
    <Ground>
      <View style={styles.empty}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <SheetText size={14.5} style={styles.centred}>
          {text}
        </SheetText>
      </View>
      <Pressable
        role="button"
        onPress={close}
        style={({ pressed }) => [styles.close, styles.filled, pressed && styles.pressed]}
      >
        <SheetText size={15} style={styles.onGold}>
          Kapat
        </SheetText>
      </Pressable>
    </Ground>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: fixed.bordo },
  column: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    alignSelf: 'center',
    paddingTop: 20,
    paddingHorizontal: 18,
    gap: 14,
  },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    borderRadius: 2,
    backgroundColor: 'rgba(247,236,221,0.3)',
  },
  close: { alignSelf: 'center', minHeight: 46, justifyContent: 'center', paddingHorizontal: 36 },
  underlined: { color: fixed.cream, textDecorationLine: 'underline' },
  filled: { borderRadius: 999, backgroundColor: fixed.goldBright },
  onGold: { color: fixed.bordo, fontWeight: '700' },
  pressed: { opacity: 0.6 },
  empty: { gap: 10, marginTop: 56, marginBottom: 12, paddingHorizontal: 12 },
  title: { fontFamily: serif, fontSize: 23, color: fixed.cream, textAlign: 'center' },
  centred: { textAlign: 'center' },
});
