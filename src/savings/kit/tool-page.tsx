import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TitleBand } from '@/ui/screen/title-band';
import { useKeyboardRoom } from '@/ui/screen/use-keyboard';
import { useTheme } from '@/ui/theme';

interface Props {
  title: string;
  /** Lies outside the scrolling content, as a share card must. */
  aside?: ReactNode;
  children: ReactNode;
}

/** A calculator over the tabs: the brand's band, and a page that makes room for the keyboard. */
export function ToolPage({ title, aside, children }: Props) {
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  const keyboardRoom = useKeyboardRoom();
  return (
    <View style={[styles.page, { backgroundColor: colors.appBg }]}>
      <TitleBand title={title} />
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
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 16, gap: 14 },
});
