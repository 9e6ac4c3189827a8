import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { FittingText } from '@/ui/text/fitting-text';
import { useFR } from './colors';
import { SERIF } from './type';

/** The card around a list of the eight products. */
export function Table({ titles, children }: { titles: ReactNode; children: ReactNode }) {
  const fr = useFR();
  return (
    <View style={[styles.card, { borderColor: fr.kenar }]}>
      <View style={[tableStyles.row, styles.titles, { backgroundColor: fr.zemin }]}>{titles}</View>
      {children}
    </View>
  );
}

export function ColumnTitle({ text, style }: { text: string; style: StyleProp<TextStyle> }) {
  return <FittingText style={[styles.title, { color: useFR().altin }, style]}>{text}</FittingText>;
}

export const tableStyles = StyleSheet.create({
  /** Give it `borderTopColor`. */
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 38,
    paddingHorizontal: 10,
    paddingVertical: 7,
    borderTopWidth: 1,
  },
  name: { fontFamily: SERIF, fontSize: 15, fontWeight: '700' },
  right: { textAlign: 'right' },
});

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 14, overflow: 'hidden' },
  titles: { minHeight: 0, borderTopWidth: 0 },
  title: { fontSize: 11, fontWeight: '700', letterSpacing: 0.8 },
});
