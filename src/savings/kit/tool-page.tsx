import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed, serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useAyril } from '@/ui/screen/use-leave';

interface Props {
  title: string;
  /** Lies outside the scrolling content, as a share card must. */
  aside?: ReactNode;
  children: ReactNode;
}

/** A calculator over the tabs: the brand's band, and a page that makes room for the keyboard. */
export function ToolPage({ title, aside, children }: Props) {
  const { colors } = useApp();
  const insets = useSafeAreaInsets();
  const keyboardRoom = useKeyboardRoom();
  const leave = useAyril('/');
  return (
    <View style={[styles.page, { backgroundColor: colors.appBg }]}>
      <View style={[styles.band, { paddingTop: insets.top + 8 }]}>
        <Text role="heading" maxFontSizeMultiplier={1.4} style={styles.title}>
          {title}
        </Text>
        <Pressable role="button" aria-label="Kapat" onPress={leave} style={styles.close}>
          <Text allowFontScaling={false} style={styles.cross}>
            ✕
          </Text>
        </Pressable>
      </View>
      <ScrollView
        {...keyboardRoom}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 28 }]}
      >
        {children}
      </ScrollView>
      {aside}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 4,
    paddingBottom: 8,
    backgroundColor: fixed.bordo,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
  },
  title: { flex: 1, fontFamily: serif, fontSize: 21, fontWeight: '700', color: fixed.cream },
  close: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  cross: { fontSize: 20, color: fixed.cream },
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 16, gap: 14 },
});
