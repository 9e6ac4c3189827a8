import { StyleSheet, type TextProps } from 'react-native';
import { paint, type Tone, useTheme } from '@/ui/theme';
import { BoundedText } from './bounded-text';

/** The small words over a field or a group. With `role="heading"` a screen reader can jump to them. */
export function Caption({ tone = 'inkDim', style, ...props }: TextProps & { tone?: Tone }) {
  const { colors, large } = useTheme();
  return (
    <BoundedText
      maxFontSizeMultiplier={1.3}
      {...props}
      style={[styles.caption, { color: paint(colors, tone) }, large && styles.large, style]}
    />
  );
}

const styles = StyleSheet.create({
  caption: { fontSize: 11.5, fontWeight: '700', letterSpacing: 0.6 },
  large: { fontSize: 14 },
});
