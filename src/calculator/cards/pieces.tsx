import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

/** An amount at the right end of a row. It shrinks before it is cut. */
export function Amount({ children, style }: { children: string; style: StyleProp<TextStyle> }) {
  return <FittingText style={[styles.amount, style]}>{children}</FittingText>;
}

interface SatirProps {
  sol: string;
  alt?: string;
  sag: string;
  renk?: string;
  kalin?: boolean;
}

export function Satir({ sol, alt, sag, renk, kalin = false }: SatirProps) {
  const { colors } = useTheme();
  return (
    <View
      accessible
      aria-label={`${sol}: ${sag}${alt ? `, ${alt}` : ''}`}
      style={[styles.row, { borderBottomColor: colors.hair }]}
    >
      <View style={styles.left}>
        <Text style={[styles.label, { color: colors.ink, fontWeight: kalin ? '700' : '500' }]}>{sol}</Text>
        {alt ? <Text style={[styles.under, { color: colors.inkFaint }]}>{alt}</Text> : null}
      </View>
      <Amount style={{ color: renk ?? colors.num, fontSize: kalin ? 17 : 14 }}>{sag}</Amount>
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { maxWidth: '58%', fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'right' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  left: { flex: 1 },
  label: { fontSize: 14 },
  under: { fontSize: 11, marginTop: 1 },
});
