import { type StyleProp, StyleSheet, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import { plainArrow } from '@/core/text/arrow';
import { tied } from '@/core/text/tied';
import type { Palette } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { BoundedText } from '@/ui/text/bounded-text';
import { useTheme } from '@/ui/theme';
import { MAX_FONT_SCALE } from './styles';

/** A colour of the theme, by its name. */
export type Tone = keyof Palette;

type PanelTextProps = TextProps & { tone?: Tone };

/** Every text of the panels: in a colour of the theme, and with a bound on its growth. */
export function PanelText({ tone = 'ink', style, children, ...props }: PanelTextProps) {
  const { colors } = useTheme();
  return (
    <BoundedText maxFontSizeMultiplier={MAX_FONT_SCALE} {...props} style={[{ color: colors[tone] }, style]}>
      {typeof children === 'string' ? tied(children) : children}
    </BoundedText>
  );
}

/** An explanation. With the tone "inkFaint" it is a side note, with "down" an error line. */
export function Muted({ tone = 'inkDim', style, ...props }: PanelTextProps) {
  return <PanelText tone={tone} {...props} style={[styles.muted, style]} />;
}

interface TextLinkProps {
  label: string;
  onPress: () => void;
  /** What a screen reader says, where the label alone is not enough. */
  spoken?: string;
  tone?: Tone;
  disabled?: boolean;
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A word to press; "…" while it works. */
export function TextLink({ label, spoken, tone = 'accent', busy, ...press }: TextLinkProps) {
  return (
    <Press {...press} spoken={spoken ?? (busy ? label : undefined)} busy={busy} hitSlop={9}>
      <PanelText tone={tone} style={styles.link}>
        {busy ? '…' : plainArrow(label)}
      </PanelText>
    </Press>
  );
}

interface ErrorLinkProps {
  text: string;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
}

/** A red line that offers its own remedy. Without `onPress` it only tells. */
export function ErrorLink({ text, onPress, style }: ErrorLinkProps) {
  return (
    <Press disabled={!onPress} dim={{ disabled: 1 }} hitSlop={12} onPress={onPress}>
      <Muted tone="down" style={style}>
        {text}
      </Muted>
    </Press>
  );
}

const styles = StyleSheet.create({
  muted: { fontSize: 13, lineHeight: 19 },
  link: { fontSize: 14, fontWeight: '700', paddingVertical: 4 },
});
