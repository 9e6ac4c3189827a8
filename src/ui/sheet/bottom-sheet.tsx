import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type Palette, serif } from '@/core/theme';
import { SheetFrame, type SheetFrameProps } from './sheet-frame';

interface Props extends Omit<SheetFrameProps, 'header' | 'background'> {
  title: string;
  /** The word beside the title that closes the sheet; null for none. */
  closeText?: string | null;
  colors: Palette;
  background?: string;
  buyukYazi?: boolean;
}

/** A sheet under the app's usual heading. */
export function BottomSheet({ title, closeText = 'Vazgeç', colors, background, buyukYazi, ...frame }: Props) {
  const header = (
    <View style={styles.header}>
      <Text role="heading" style={[styles.title, { color: colors.accent, fontSize: buyukYazi ? 24 : 19 }]}>
        {title}
      </Text>
      {closeText !== null && (
        <Pressable
          accessibilityRole="button"
          disabled={frame.locked}
          onPress={() => frame.onClose()}
          style={({ pressed }) => [styles.close, (pressed || frame.locked) && styles.faint]}
        >
          <Text style={[styles.closeText, { color: colors.inkDim, fontSize: buyukYazi ? 19 : 15 }]}>
            {closeText}
          </Text>
        </Pressable>
      )}
    </View>
  );
  return <SheetFrame {...frame} background={background ?? colors.appBg} header={header} />;
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    marginTop: 10,
    marginBottom: 4,
    paddingHorizontal: 18,
  },
  title: { flex: 1, fontFamily: serif, fontWeight: '700' },
  // Its word, not its touch area, ends at the sheet's margin.
  close: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 12, marginRight: -12 },
  closeText: { fontWeight: '600' },
  faint: { opacity: 0.5 },
});
