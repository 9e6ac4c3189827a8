import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { MAX_FONT_SCALE } from './styles';
import { PanelText } from './text';

/** A figure over its name. Several in a row share its width. */
export function StatBox({ value, label }: { value: string; label: string }) {
  const { colors } = useTheme();
  return (
    <View accessible style={[styles.box, { backgroundColor: colors.appBg, borderColor: colors.hair }]}>
      <FittingText maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.figure, { color: colors.accent }]}>
        {value}
      </FittingText>
      <PanelText tone="inkDim" style={styles.boxLabel}>
        {label}
      </PanelText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignSelf: 'stretch',
    gap: 2,
    borderWidth: 1,
    borderRadius: 14,
    paddingHorizontal: 3,
    paddingVertical: 12,
  },
  figure: { fontSize: 20, fontWeight: '800', textAlign: 'center', fontVariant: ['tabular-nums'] },
  boxLabel: { fontSize: 11.5, textAlign: 'center' },
});
