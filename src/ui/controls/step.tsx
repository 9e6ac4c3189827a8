import { StyleSheet } from 'react-native';
import { BoundedText } from '@/ui/text/bounded-text';
import { useTheme } from '@/ui/theme';
import { Press, type PressProps } from './press';

interface Props extends Omit<PressProps, 'children' | 'spoken'> {
  sign: '−' | '+' | '‹' | '›' | '↑' | '↓';
  /** A screen reader can't say the sign. */
  spoken: string;
}

/** One key beside a value that goes up and down. */
export function Step({ sign, style, ...press }: Props) {
  const { colors } = useTheme();
  return (
    <Press dim={{ disabled: 0.35 }} {...press} style={[styles.key, { borderColor: colors.hair }, style]}>
      <BoundedText aria-hidden maxFontSizeMultiplier={1.3} style={[styles.sign, { color: colors.accent }]}>
        {sign}
      </BoundedText>
    </Press>
  );
}

const styles = StyleSheet.create({
  key: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
  },
  sign: { fontSize: 20, lineHeight: 24, fontWeight: '700' },
});
