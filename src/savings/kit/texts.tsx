import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextProps, View, type ViewStyle } from 'react-native';
import { fixed, type Palette, serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';

const KINDS = {
  title: 'accent',
  caption: 'inkDim',
  name: 'ink',
  amount: 'num',
  body: 'inkDim',
  note: 'inkDim',
} as const;

interface Props extends TextProps {
  kind?: keyof typeof KINDS;
  tone?: keyof Palette;
}

/** The few kinds of text that the savings tools are set in. */
export function Words({ kind = 'body', tone = KINDS[kind], style, ...props }: Props) {
  const { colors } = useApp();
  return (
    <Text
      role={kind === 'title' ? 'heading' : undefined}
      style={[styles[kind], { color: colors[tone] }, style]}
      {...props}
    />
  );
}

export const Bold = ({ children }: { children: ReactNode }) => <Text style={styles.bold}>{children}</Text>;

/** For a narrow column: a line never ends between an amount and its "₺" or "₺ / gr". */
export const keepLira = (text: string): string =>
  text.replace(/ ₺( \/ )?/g, (found) => found.replace(/ /g, '\u00a0'));

/** Gold, thin enough to lie on a light or a dark ground. */
const GOLD_WASH = 'rgba(201, 161, 60, 0.14)';

interface CardProps {
  /** "gold": a gold border; "lit": on a gold ground too. */
  look?: 'plain' | 'gold' | 'lit';
  /** Makes the card one element for a screen reader. */
  accessible?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Card({ look = 'plain', style, ...props }: CardProps) {
  const { colors } = useApp();
  const backgroundColor = look === 'lit' ? GOLD_WASH : colors.card;
  const borderColor = look === 'plain' ? colors.cardEdge : fixed.gold;
  return <View style={[styles.card, { backgroundColor, borderColor }, style]} {...props} />;
}

export const layout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stack: { gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  /** The figures at a row's right end. */
  end: { alignItems: 'flex-end', maxWidth: '55%' },
  right: { textAlign: 'right' },
  center: { textAlign: 'center' },
  pressed: { opacity: 0.85 },
});

const styles = StyleSheet.create({
  title: { fontFamily: serif, fontSize: 19, fontWeight: '700' },
  caption: { fontSize: 11.5, fontWeight: '800', letterSpacing: 0.8 },
  name: { fontSize: 15, fontWeight: '700' },
  amount: { fontSize: 15.5, fontWeight: '700', fontVariant: ['tabular-nums'] },
  body: { fontSize: 14, lineHeight: 20 },
  note: { fontSize: 12.5, lineHeight: 18 },
  bold: { fontWeight: '700' },
  card: { borderRadius: 16, borderWidth: 1, padding: 14, gap: 10 },
});
