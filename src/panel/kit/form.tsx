import { type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  useWindowDimensions,
} from 'react-native';
import { fixed } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';
import { MAX_FONT_SCALE, panelStyles } from './styles';
import { PanelText } from './text';

interface BordoBtnProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  spoken?: string;
  icon?: IconName;
  /** Disabled, with a spinner before the label; most callers change the label instead. */
  busy?: boolean;
}

/** The primary button. */
export function BordoBtn({ label, onPress, spoken, icon, busy = false, disabled = busy }: BordoBtnProps) {
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, disabled && panelStyles.dimmed]}
    >
      {busy && <ActivityIndicator aria-hidden color={fixed.cream} />}
      {icon && <Icon name={icon} size={18} color={fixed.cream} />}
      <PanelText style={styles.buttonLabel}>{label}</PanelText>
    </Pressable>
  );
}

const INPUT = { fontSize: 16, padding: 14 };
const SMALLEST_HINT = 10;
/** A letter's mean width in a Turkish sentence, in ems. */
const LETTER_WIDTH = 0.49;

/** The size at which a hint fits a field of that width: it is often the field's only label, and can't wrap. */
function hintSize(hint: string, width: number, scale: number) {
  const fitting = (width - 2 * INPUT.padding) / (hint.length * LETTER_WIDTH);
  return Math.min(INPUT.fontSize, Math.max(SMALLEST_HINT, fitting) / scale);
}

/** `figures`: centred, and all of one width. */
export function Input({ figures, ...props }: Omit<TextInputProps, 'style'> & { figures?: boolean }) {
  const { colors } = useApp();
  const scale = Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE);
  const [width, setWidth] = useState(0);
  const hint = props.value === '' && !props.multiline && !figures && props.placeholder;
  return (
    <TextInput
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      aria-label={props.placeholder}
      placeholderTextColor={colors.inkFaint}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...props}
      style={[
        styles.input,
        { backgroundColor: colors.appBg, borderColor: colors.hair, color: colors.ink },
        props.multiline && styles.multiline,
        figures && styles.figures,
        !!hint && width > 0 && { fontSize: hintSize(hint, width, scale) },
      ]}
    />
  );
}

/** A hidden entry: for a new password, unless `autoComplete` says otherwise. */
export function PasswordInput(props: Omit<TextInputProps, 'style'>) {
  return (
    <Input secureTextEntry autoCapitalize="none" autoCorrect={false} autoComplete="new-password" {...props} />
  );
}

/** The small label above a field. */
export function FormEtiket({ children, style }: { children: ReactNode; style?: StyleProp<TextStyle> }) {
  return <PanelText style={[styles.label, style]}>{children}</PanelText>;
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    borderRadius: 14,
    paddingHorizontal: 14,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: fixed.bordo,
  },
  pressed: { backgroundColor: fixed.bordo2 },
  buttonLabel: { flexShrink: 1, fontSize: 15, fontWeight: '600', textAlign: 'center', color: fixed.cream },
  input: {
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: INPUT.padding,
    fontSize: INPUT.fontSize,
  },
  multiline: { minHeight: 90, paddingVertical: 12, textAlignVertical: 'top' },
  figures: { paddingHorizontal: 4, textAlign: 'center', fontVariant: ['tabular-nums'] },
  label: { fontSize: 11, fontWeight: '700', letterSpacing: 0.8, opacity: 0.55 },
});
