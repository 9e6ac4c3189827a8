import { StyleSheet, Text } from 'react-native';
import { fixed, type Palette } from '@/core/theme';
import { useTheme } from './theme';

interface Props {
  label: string;
  tone?: keyof Palette;
  /** On its colour in full, for what the eye should find first. */
  solid?: boolean;
}

/** A state in a word; nothing to press. */
export function Badge({ label, tone, solid }: Props) {
  const { colors, large } = useTheme();
  const color = colors[tone ?? 'goldDim'];
  const paint = !solid
    ? { color, backgroundColor: `${color}22` }
    : tone
      ? { color: colors.card, backgroundColor: color }
      : { color: fixed.bordo2, backgroundColor: fixed.goldBright };
  return (
    <Text maxFontSizeMultiplier={1.3} style={[styles.badge, paint, large && styles.large]}>
      {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    borderRadius: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
    fontSize: 11,
    fontWeight: '700',
    overflow: 'hidden',
  },
  large: { fontSize: 13.5 },
});
