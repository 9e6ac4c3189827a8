import { StyleSheet } from 'react-native';
import { fixed } from '@/core/theme';
import { Press, type PressProps } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

interface Props extends Omit<PressProps, 'children'> {
  title: string;
  /** The title's colour while the chip is not selected. */
  color: string;
  /** The second line; it keeps its room when there is none. */
  note: string | null;
  selected: boolean;
}

/** A day or an hour to choose: two lines, so that a whole day of them fits a row. */
export function TimeChip({ title, color, note, selected, style, ...press }: Props) {
  const { colors, large } = useTheme();
  return (
    <Press
      {...press}
      aria-selected={selected}
      style={[
        styles.chip,
        selected ? styles.selected : { backgroundColor: colors.card, borderColor: colors.hair },
        style,
      ]}
    >
      <FittingText
        style={[styles.title, { fontSize: large ? 17 : 14, color: selected ? fixed.cream : color }]}
      >
        {title}
      </FittingText>
      <FittingText
        style={[
          styles.note,
          { fontSize: large ? 13 : 11, color: selected ? fixed.creamDim : colors.inkFaint },
        ]}
      >
        {note ?? '\u00a0'}
      </FittingText>
    </Press>
  );
}

const styles = StyleSheet.create({
  chip: {
    justifyContent: 'center',
    gap: 2,
    minHeight: 52,
    paddingVertical: 7,
    borderRadius: 13,
    borderWidth: 1,
  },
  selected: { backgroundColor: fixed.bordo, borderColor: fixed.bordoMid },
  title: { fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'center' },
  note: { textAlign: 'center' },
});
