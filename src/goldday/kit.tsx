// The small pieces that the gold-day screens are made of. They follow the theme and the large-text switch by themselves.
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextProps,
  View,
  type ViewStyle,
} from 'react-native';
import { kendi } from '@/core/base/readers';
import { fixed, type Palette, serif } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';

/** A colour of the theme by its name, or one written out. */
type Color = keyof Palette | `#${string}`;

const paint = (colors: Palette, color: Color) => kendi<string>(colors, color) ?? color;

/** Small texts gain the most: a heading is large already. */
const sized = (size: number, large: boolean) => (large ? size + 2.5 : size);

interface MetinProps extends TextProps {
  size?: number;
  color?: Color;
  bold?: boolean;
  /** In the serif face. */
  title?: boolean;
  center?: boolean;
}

export function Metin({ size = 15, color = 'ink', bold, title, center, style, ...props }: MetinProps) {
  const { colors, buyukYazi } = useApp();
  const fontSize = sized(size, buyukYazi);
  return (
    <Text
      {...props}
      style={[
        { fontSize, lineHeight: Math.round(fontSize * 1.35), color: paint(colors, color) },
        (bold || title) && shared.bold,
        title && { fontFamily: serif },
        center && { textAlign: 'center' },
        style,
      ]}
    />
  );
}

/** A small heading in capitals. */
export const Caption = ({ color = 'inkDim', children }: { color?: Color; children: ReactNode }) => (
  <Metin role="heading" size={12} color={color} bold style={styles.caption}>
    {children}
  </Metin>
);

export const Note = (props: MetinProps) => <Metin size={13} color="inkDim" {...props} />;

export function Badge({ text, ground, color }: { text: string; ground: Color; color: Color }) {
  const { colors } = useApp();
  return (
    <View style={[styles.badge, { backgroundColor: paint(colors, ground) }]}>
      <Metin size={11} color={color} bold maxFontSizeMultiplier={1.2}>
        {text}
      </Metin>
    </View>
  );
}

interface CardProps {
  edge?: Color;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Card({ edge = 'cardEdge', style, children }: CardProps) {
  const { colors } = useApp();
  return (
    <View style={[shared.card, { backgroundColor: colors.card, borderColor: paint(colors, edge) }, style]}>
      {children}
    </View>
  );
}

const LOOKS = {
  filled: { ground: fixed.bordo, edge: fixed.bordoMid, ink: fixed.cream },
  outlined: { ground: 'card', edge: 'hair', ink: 'accent' },
  danger: { ground: 'card', edge: 'hair', ink: 'down' },
  plain: { ground: '#00000000', edge: '#00000000', ink: 'inkDim' },
  gold: { ground: fixed.goldBright, edge: fixed.goldBright, ink: fixed.bordo2 },
  onBordo: { ground: '#00000000', edge: fixed.creamDim, ink: fixed.cream },
} satisfies Record<string, Record<string, Color>>;

interface ButtonProps {
  text: string;
  onPress: () => void;
  look?: keyof typeof LOOKS;
  color?: Color;
  icon?: IconName;
  disabled?: boolean;
  /** It was pressed, and waits. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Button({
  text,
  onPress,
  look = 'outlined',
  color,
  icon,
  disabled,
  busy,
  style,
}: ButtonProps) {
  const { colors } = useApp();
  const { ground, edge } = LOOKS[look];
  const ink = color ?? LOOKS[look].ink;
  return (
    <Pressable
      role="button"
      aria-busy={busy}
      disabled={disabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: paint(colors, ground), borderColor: paint(colors, edge) },
        { opacity: disabled ? 0.45 : pressed || busy ? 0.7 : 1 },
        style,
      ]}
    >
      {busy && <ActivityIndicator aria-hidden size="small" color={paint(colors, ink)} />}
      {icon && <Icon name={icon} size={19} color={paint(colors, ink)} />}
      <Metin color={ink} bold center style={shared.shrink}>
        {text}
      </Metin>
    </Pressable>
  );
}

/** A text field; without other settings, one for a name. */
export function Field({ style, ...props }: TextInputProps) {
  const { colors, buyukYazi } = useApp();
  return (
    <TextInput
      autoCapitalize="words"
      autoCorrect={false}
      placeholderTextColor={colors.inkFaint}
      selectionColor={colors.goldDim}
      {...props}
      style={[
        styles.field,
        { fontSize: sized(16, buyukYazi), color: colors.ink },
        { backgroundColor: colors.card, borderColor: colors.hair },
        style,
      ]}
    />
  );
}

export const shared = StyleSheet.create({
  card: { borderRadius: 18, borderWidth: 1, padding: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  section: { gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  shrink: { flexShrink: 1 },
  bold: { fontWeight: '700' },
  pressed: { opacity: 0.6 },
  /** A card of rows that reach its edges. */
  rows: { padding: 0, gap: 0, overflow: 'hidden' },
});

const styles = StyleSheet.create({
  caption: { letterSpacing: 1.1 },
  badge: { borderRadius: 999, paddingHorizontal: 9, paddingVertical: 3 },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 14,
    borderWidth: 1,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  field: { minHeight: 48, minWidth: 0, borderRadius: 13, borderWidth: 1, paddingHorizontal: 14 },
});
