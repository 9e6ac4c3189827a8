import { Children, type ReactNode } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { tied } from '@/core/text/tied';
import { type Palette, serif } from '@/core/theme';
import { BoundedText } from '@/ui/text/bounded-text';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

const KINDS = {
  title: 'accent',
  name: 'ink',
  amount: 'num',
  body: 'inkDim',
  note: 'inkDim',
} as const;

interface Props extends TextProps {
  kind?: keyof typeof KINDS;
  tone?: keyof Palette;
}

/** No line begins with a "·" either. */
const keepTogether = (part: ReactNode) =>
  typeof part === 'string' ? tied(part).replace(/ · /g, '\u00a0· ') : part;

/** The few kinds of text that the savings tools are set in. An amount keeps to one line, whole. */
export function Words({ kind = 'body', tone = KINDS[kind], style, children, ...props }: Props) {
  const { colors } = useTheme();
  const Line = kind === 'amount' ? FittingText : BoundedText;
  return (
    <Line
      role={kind === 'title' ? 'heading' : undefined}
      style={[styles[kind], { color: colors[tone] }, style]}
      {...props}
    >
      {Children.map(children, keepTogether)}
    </Line>
  );
}

export const Bold = ({ children }: { children: ReactNode }) => (
  <Text style={styles.bold}>{Children.map(children, keepTogether)}</Text>
);

export const layout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stack: { gap: 8 },
  /** A sheet's buttons, which stay in sight. */
  footer: { gap: 8, marginTop: 12, marginHorizontal: 18 },
  fill: { flex: 1, minWidth: 0 },
  /** The figures at a row's right end. */
  end: { alignItems: 'flex-end', maxWidth: '55%' },
  /** A button of one word at a row's right end, in line with what stands above it. */
  word: { minWidth: 44, paddingHorizontal: 0 },
  right: { textAlign: 'right' },
  center: { textAlign: 'center' },
});

const styles = StyleSheet.create({
  title: { fontFamily: serif, fontSize: 19, fontWeight: '700' },
  name: { fontSize: 15, fontWeight: '700' },
  amount: { fontSize: 15.5, fontWeight: '700', fontVariant: ['tabular-nums'] },
  body: { fontSize: 14, lineHeight: 20 },
  note: { fontSize: 12.5, lineHeight: 18 },
  bold: { fontWeight: '700' },
});
