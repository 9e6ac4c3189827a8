import { Pressable, StyleSheet, View } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';
import { MAX_FONT_SCALE, panelStyles } from './styles';
import { PanelText, type Tone } from './text';

interface ChipProps {
  label: string;
  onPress: () => void;
  /** Given, the chip is a choice that is on or off; left out, it is a small button. */
  selected?: boolean;
  role?: 'switch' | 'radio';
  spoken?: string;
  /** The colour of a small button's word and border. */
  tone?: Tone;
  /** The colour of a choice that is on. */
  fill?: Tone;
  /** A colour for the border alone. */
  frame?: string;
  disabled?: boolean;
}

export function Chip({
  label,
  onPress,
  selected,
  role,
  spoken,
  tone,
  fill = 'accent',
  frame,
  disabled,
}: ChipProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role={role ?? (selected === undefined ? 'button' : 'checkbox')}
      aria-checked={selected}
      aria-label={spoken}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        selected
          ? { backgroundColor: colors[fill], borderColor: colors[fill] }
          : { borderColor: frame ?? colors[tone ?? 'hair'] },
        (pressed || disabled) && panelStyles.dimmed,
      ]}
    >
      <PanelText tone={selected ? 'appBg' : (tone ?? 'inkDim')} style={styles.chipLabel}>
        {label}
      </PanelText>
    </Pressable>
  );
}

/** A state in a word; nothing to press. */
export function Badge({ label, tone = 'goldDim' }: { label: string; tone?: Tone }) {
  const { colors } = useApp();
  return (
    <View style={[styles.badge, { backgroundColor: `${colors[tone]}22` }]}>
      <PanelText tone={tone} style={styles.badgeLabel}>
        {label}
      </PanelText>
    </View>
  );
}

/** A figure over its name. Several in a row share its width. */
export function StatBox({ value, label }: { value: string; label: string }) {
  const { colors } = useApp();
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
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 18,
    paddingHorizontal: 13,
    paddingVertical: 4,
  },
  chipLabel: { fontSize: 13, fontWeight: '600', textAlign: 'center' },
  badge: { borderRadius: 8, paddingHorizontal: 8, paddingVertical: 3 },
  badgeLabel: { fontSize: 11, fontWeight: '700' },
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
