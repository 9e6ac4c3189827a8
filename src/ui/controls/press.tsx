import {
  type DimensionValue,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

export interface PressProps extends Omit<PressableProps, 'style' | 'disabled'> {
  /** What a screen reader says, where the words inside are not enough. */
  spoken?: string;
  hint?: string;
  /** It was pressed, and works: it takes no other press, and says so. */
  busy?: boolean;
  disabled?: boolean;
  /** Other shades than the usual, from 0 to 1. */
  dim?: { pressed?: number; disabled?: number };
  /** What changes while it is pressed, in place of the usual shade. */
  pressedStyle?: ViewStyle;
  style?: StyleProp<ViewStyle>;
}

/** What a finger hits for sure. */
const SMALLEST_TARGET = 44;
const missing = (size: DimensionValue | undefined) =>
  typeof size === 'number' ? Math.max(0, (SMALLEST_TARGET - size) / 2) : 0;

/** Everything that can be pressed. It alone knows how pressed, busy and disabled look, and how far a finger may miss. */
export function Press(all: PressProps) {
  const { spoken, hint, busy = false, disabled = false, dim, pressedStyle, style, ...props } = all;
  const { height, minHeight, width, minWidth } = StyleSheet.flatten(style) ?? {};
  const [above, beside] = [missing(height ?? minHeight), missing(width ?? minWidth)];
  const resting = dim?.disabled ?? 0.6;
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      accessibilityHint={hint}
      aria-busy={busy || undefined}
      hitSlop={{ top: above, bottom: above, left: beside, right: beside }}
      {...props}
      disabled={disabled || busy}
      style={({ pressed }) => [
        style,
        pressed && pressedStyle,
        ((pressed && !pressedStyle) || disabled || busy) && {
          opacity: disabled && !busy ? resting : (dim?.pressed ?? 0.7),
        },
      ]}
    />
  );
}
