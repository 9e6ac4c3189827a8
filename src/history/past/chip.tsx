import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { fixed } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';

interface Props {
  role: 'tab' | 'button';
  title: string;
  /** The title's colour while the chip is not selected. */
  color: string;
  /** The second line; it keeps its room when there is none. */
  note: string | null;
  spoken: string;
  selected: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

/** A day or an hour to choose. */
export function Chip({ role, title, color, note, spoken, selected, onPress, style }: Props) {
  const { colors, buyukYazi } = useApp();
  return (
    <Pressable
      role={role}
      aria-label={spoken}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        selected ? styles.selected : { backgroundColor: colors.card, borderColor: colors.hair },
        pressed && !selected && styles.pressed,
        style,
      ]}
    >
      <FittingText
        style={[styles.title, { fontSize: buyukYazi ? 17 : 14, color: selected ? fixed.cream : color }]}
      >
        {title}
      </FittingText>
      <FittingText
        style={[
          styles.note,
          { fontSize: buyukYazi ? 13 : 11, color: selected ? fixed.creamDim : colors.inkFaint },
        ]}
      >
        {note ?? '\u00a0'}
      </FittingText>
    </Pressable>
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
  selected: { backgroundColor: fixed.bordo, borderColor: fixed.bordo },
  pressed: { opacity: 0.6 },
  title: { fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'center' },
  note: { textAlign: 'center' },
});
