import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';

/** The small capitals over a group. */
export function Caption({ children, header = true }: { children: ReactNode; header?: boolean }) {
  const { colors } = useApp();
  return (
    <Text role={header ? 'heading' : undefined} style={[styles.caption, { color: colors.goldDim }]}>
      {children}
    </Text>
  );
}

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
  const { colors } = useApp();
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
  caption: { flexShrink: 1, fontSize: 10.5, fontWeight: '800', letterSpacing: 1.1 },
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
