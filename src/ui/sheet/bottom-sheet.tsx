import { StyleSheet, Text, View } from 'react-native';
import { serif } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';
import { SheetFrame, type SheetFrameProps } from './sheet-frame';

interface Props extends Omit<SheetFrameProps, 'header' | 'background'> {
  title: string;
  /** The word beside the title that closes the sheet; null for none. */
  closeText?: string | null;
  background?: string;
}

/** A sheet under the app's usual heading. */
export function BottomSheet({ title, closeText = 'Vazgeç', background, ...frame }: Props) {
  const { colors, large } = useTheme();
  const header = (
    <View style={styles.header}>
      <Text role="heading" style={[styles.title, { color: colors.accent, fontSize: large ? 24 : 19 }]}>
        {title}
      </Text>
      {closeText !== null && (
        <Press
          disabled={frame.locked}
          onPress={() => frame.onClose()}
          dim={{ pressed: 0.5, disabled: 0.5 }}
          style={styles.close}
        >
          <Text style={[styles.closeText, { color: colors.inkDim, fontSize: large ? 19 : 15 }]}>
            {closeText}
          </Text>
        </Press>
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
});
