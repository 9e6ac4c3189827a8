// The texts of the gold-day screens, and the few ways in which these lie beside each other.
import { StyleSheet, type TextProps } from 'react-native';
import { type Palette, serif } from '@/core/theme';
import { BoundedText } from '@/ui/text/bounded-text';
import { useTheme } from '@/ui/theme';

interface MetinProps extends TextProps {
  size?: number;
  tone?: keyof Palette;
  bold?: boolean;
  /** In the serif face. */
  title?: boolean;
  center?: boolean;
}

/** With the app's large text small words gain the most: a heading is large already. */
export function Metin({ size = 15, tone = 'ink', bold, title, center, style, ...props }: MetinProps) {
  const { colors, large } = useTheme();
  const fontSize = large ? size + 2.5 : size;
  return (
    <BoundedText
      {...props}
      style={[
        { fontSize, lineHeight: Math.round(fontSize * 1.35), color: colors[tone] },
        (bold || title) && shared.bold,
        title && { fontFamily: serif },
        center && { textAlign: 'center' },
        style,
      ]}
    />
  );
}

export const Note = (props: MetinProps) => <Metin size={13} tone="inkDim" {...props} />;

export const shared = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  section: { gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  shrink: { flexShrink: 1 },
  bold: { fontWeight: '700' },
  /** A card of rows that reach its edges. */
  rows: { padding: 0, gap: 0, overflow: 'hidden' },
});
