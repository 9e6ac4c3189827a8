import type { ReactNode } from 'react';
import {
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
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { layout, Words } from './texts';
import type { Saved } from './use-saved';

interface ButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  text: string;
  look?: 'filled' | 'outlined' | 'dashed' | 'bare';
  /** The colour of the words, unless the button is filled. */
  tone?: keyof Palette;
  style?: StyleProp<ViewStyle>;
}

export function Button({ text, look = 'filled', tone = 'accent', style, ...props }: ButtonProps) {
  const { colors, isDark } = useApp();
  const filled = look === 'filled';
  const onAccent = isDark ? fixed.bordo2 : fixed.cream;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [
        styles.button,
        filled ? { backgroundColor: colors.accent } : styles[look],
        look === 'outlined' && { backgroundColor: colors.card, borderColor: colors.hair },
        pressed && styles.pressed,
        props.disabled && styles.disabled,
        style,
      ]}
      {...props}
    >
      <Text style={[styles.buttonText, { color: filled ? onAccent : colors[tone] }]}>{text}</Text>
    </Pressable>
  );
}

interface ChipProps {
  text: string;
  spoken?: string;
  selected: boolean;
  onPress: () => void;
  /** One of a few that share a row evenly. */
  even?: boolean;
}

export function Chip({ text, spoken, selected, onPress, even }: ChipProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      aria-selected={selected}
      hitSlop={3}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        even && styles.even,
        selected ? styles.chosen : { backgroundColor: colors.card, borderColor: colors.hair },
        pressed && styles.pressed,
      ]}
    >
      <Text
        style={[styles.chipText, even && styles.evenText, { color: selected ? fixed.bordo2 : colors.ink }]}
      >
        {text}
      </Text>
    </Pressable>
  );
}

export function Field({ large, style, ...props }: TextInputProps & { large?: boolean }) {
  const { colors } = useApp();
  return (
    <TextInput
      autoCorrect={false}
      placeholderTextColor={colors.inkFaint}
      maxFontSizeMultiplier={1.4}
      style={[
        styles.field,
        { backgroundColor: colors.card, borderColor: colors.hair, color: colors.num },
        large && styles.largeField,
        style,
      ]}
      {...props}
    />
  );
}

interface TickProps {
  text: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** A line under the text. */
  detail?: string;
  /** At the row's right end. */
  children?: ReactNode;
}

export function Tick({ text, checked, onChange, detail, children }: TickProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      style={[layout.row, styles.tick]}
    >
      <View style={[styles.box, checked ? styles.chosen : { borderColor: colors.inkFaint }]}>
        {checked && <Icon name="checkmark" size={17} color={fixed.bordo2} />}
      </View>
      <View style={layout.fill}>
        <Words kind="name" style={styles.tickText}>
          {text}
        </Words>
        {detail !== undefined && <Words kind="note">{detail}</Words>}
      </View>
      {children}
    </Pressable>
  );
}

/** Stands where records belong that the phone would not give. */
export function ReadFailed({ saved }: { saved: Pick<Saved<unknown>, 'loading' | 'reload'> }) {
  return (
    <Button
      text="Bilgiler okunamadı — tekrar dene"
      look="outlined"
      tone="down"
      disabled={saved.loading}
      onPress={saved.reload}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    borderRadius: 14,
    paddingHorizontal: 14,
    paddingVertical: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  outlined: { borderWidth: 1 },
  dashed: { borderWidth: 1.5, borderStyle: 'dashed', borderColor: fixed.gold },
  bare: { minHeight: 44, minWidth: 44, paddingHorizontal: 4, paddingVertical: 4 },
  buttonText: { fontSize: 15, fontWeight: '700', textAlign: 'center' },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.5 },
  chip: {
    minHeight: 38,
    maxWidth: '100%',
    borderRadius: 19,
    borderWidth: 1,
    paddingHorizontal: 13,
    paddingVertical: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  even: { flex: 1, minHeight: 42, borderRadius: 12, paddingHorizontal: 0 },
  chosen: { backgroundColor: fixed.goldBright, borderColor: fixed.gold },
  chipText: { fontSize: 13, fontWeight: '700' },
  evenText: { fontSize: 15 },
  field: {
    minHeight: 46,
    minWidth: 0,
    borderRadius: 12,
    borderWidth: 1,
    paddingHorizontal: 12,
    paddingVertical: 8,
    fontSize: 16,
  },
  largeField: { minHeight: 56, borderWidth: 1.5, borderColor: fixed.gold, fontSize: 23, fontWeight: '700' },
  tick: { minHeight: 44 },
  tickText: { fontSize: 14.5, fontWeight: '600' },
  box: {
    width: 24,
    height: 24,
    borderRadius: 7,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
