import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { faded, fixed, serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useLeave } from '@/ui/screen/use-leave';
import { Theme } from '@/ui/theme';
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
    <Theme large={useApp().buyukYazi}>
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
    </Theme>
  );
}

export function PriceSheet({ children, offScreen }: { children: ReactNode; offScreen?: ReactNode }) {
  const close = useLeave('/');
  return (
    <Ground offScreen={offScreen}>
      {children}
      <Press onPress={close} style={styles.close}>
        <SheetText size={15} style={styles.underlined}>
          Kapat
        </SheetText>
      </Press>
    </Ground>
  );
}

/** The sheet of something that has no price to show. */
export function EmptySheet({ title, text }: { title: string; text: string }) {
  const close = useLeave('/');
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
      <Button look="gold" label="Kapat" onPress={close} style={styles.close} />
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
    backgroundColor: faded(fixed.cream, 0.3),
  },
  close: { alignSelf: 'center', minHeight: 46, justifyContent: 'center', paddingHorizontal: 36 },
  underlined: { color: fixed.cream, textDecorationLine: 'underline' },
  empty: { gap: 10, marginTop: 56, marginBottom: 12, paddingHorizontal: 12 },
  title: { fontFamily: serif, fontSize: 23, color: fixed.cream, textAlign: 'center' },
  centred: { textAlign: 'center' },
});
