import { StyleSheet, Text } from 'react-native';
import type { Palette } from '@/core/theme';
import { useTheme } from './theme';

/** A state in a word; nothing to press. */
export function Badge({ label, tone = 'goldDim' }: { label: string; tone?: keyof Palette }) {
  const { colors } = useTheme();
  const color = colors[tone];
  return (
    <Text maxFontSizeMultiplier={1.3} style={[styles.badge, { color, backgroundColor: `${color}22` }]}>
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
});
