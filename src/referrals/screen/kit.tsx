// What the sections of the referral screen are made of.
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { fixed, type Palette } from '@/core/theme';
import { Announced } from '@/ui/accessibility/announced';
import { Icon, type IconName } from '@/ui/icon';

interface SectionProps {
  colors: Palette;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const Section = ({ colors, style, children }: SectionProps) => (
  <View style={[shared.card, { backgroundColor: colors.card, borderColor: colors.hair }, style]}>
    {children}
  </View>
);

export const Label = ({ text, color }: { text: string; color: string }) => (
  <Text role="heading" style={[shared.label, { color }]}>
    {text}
  </Text>
);

/** A code to be read out to somebody: large, selectable, and spelled by a screen reader. */
export const BigCode = ({ name, code }: { name: string; code: string }) => (
  <Text selectable aria-label={[name, ...code].join(' ')} maxFontSizeMultiplier={1.1} style={styles.code}>
    {code}
  </Text>
);

interface ButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  text: string;
  icon?: IconName;
  /** Of the words and the icon. */
  color: string;
  fill?: string;
  outline?: string;
  /** A spinner takes the words' place. */
  busy?: boolean;
  /** The opacity while disabled. */
  dimmed?: number;
  style?: StyleProp<ViewStyle>;
}

export function Button({
  text,
  icon,
  color,
  fill,
  outline,
  busy,
  dimmed = 0.55,
  style,
  ...props
}: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={text}
      aria-busy={busy}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: fill, borderColor: outline ?? fill ?? 'transparent' },
        pressed && shared.pressed,
        props.disabled && { opacity: dimmed },
        style,
      ]}
      {...props}
    >
      {icon && <Icon name={icon} size={17} color={color} />}
      {/* The words keep their room, so that the button keeps its width. */}
      <Text maxFontSizeMultiplier={1.3} style={[styles.buttonText, { color }, busy && styles.unseen]}>
        {text}
      </Text>
      {busy && <ActivityIndicator size="small" color={color} style={StyleSheet.absoluteFill} />}
    </Pressable>
  );
}

export const SaveButton = (props: Omit<ButtonProps, 'text' | 'color'>) => (
  <Button text="Kaydet" color={fixed.bordo} fill={fixed.goldBright} {...props} />
);

export function Field({
  colors,
  wrong,
  style,
  ...props
}: TextInputProps & { colors: Palette; wrong: boolean }) {
  return (
    <TextInput
      autoCorrect={false}
      returnKeyType="done"
      placeholderTextColor={colors.inkFaint}
      maxFontSizeMultiplier={1.3}
      style={[
        styles.field,
        { backgroundColor: colors.appBg, color: colors.ink, borderColor: wrong ? colors.down : fixed.gold },
        style,
      ]}
      {...props}
    />
  );
}

/** What became of an entry, under its field. */
export const Message = ({ text, color }: { text: string; color: string }) => (
  <Announced text={text}>
    <Text style={[shared.note, { color }]}>{text}</Text>
  </Announced>
);

export const shared = StyleSheet.create({
  card: { borderRadius: 18, borderWidth: 1, padding: 16, gap: 12 },
  box: { borderRadius: 12, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  grow: { flexGrow: 1 },
  label: { flexShrink: 1, fontSize: 11.5, fontWeight: '800', letterSpacing: 1.2 },
  name: { fontSize: 15, fontWeight: '700' },
  body: { fontSize: 14, lineHeight: 20 },
  note: { fontSize: 12.5, lineHeight: 18 },
  bold: { fontWeight: '700' },
  figures: { fontVariant: ['tabular-nums'] },
  center: { textAlign: 'center' },
  pressed: { opacity: 0.7 },
});

const CODE_SPACING = 6;

const styles = StyleSheet.create({
  code: {
    fontSize: 36,
    fontWeight: '800',
    fontVariant: ['tabular-nums'],
    letterSpacing: CODE_SPACING,
    // The spacing after the last sign would push the code off the middle.
    paddingLeft: CODE_SPACING,
    textAlign: 'center',
    color: fixed.cream,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    minHeight: 46,
    paddingHorizontal: 14,
    borderRadius: 13,
    borderWidth: 1,
  },
  buttonText: { fontSize: 14.5, fontWeight: '700' },
  unseen: { opacity: 0 },
  field: {
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 13,
    borderWidth: 1.5,
    fontSize: 16,
  },
});
