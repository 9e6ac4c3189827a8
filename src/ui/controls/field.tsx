import { type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { withOurDigits } from '@/core/text/typed';
import { fixed } from '@/core/theme';
import { Icon, type IconName } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useTypedText } from '@/ui/use-unfinished';
import { useShapedText } from './use-shaped-text';

const SIZE = 16;
const LARGE_SIZE = 18.5;
const PADDING = 14;
const ICON_ROOM = 40;
const AFTER_ROOM = 44;
const MAX_FONT_SCALE = 1.3;
const SMALLEST_HINT = 10;
/** A letter's mean width in a Turkish sentence, in ems. */
const LETTER_WIDTH = 0.49;

/** The size at which a hint fits its room in the field: it can't wrap. */
function hintSize(hint: string, room: number, scale: number, most: number) {
  const fitting = room / (hint.length * LETTER_WIDTH);
  return Math.min(most, Math.max(SMALLEST_HINT, fitting) / scale);
}

export interface FieldProps extends Omit<TextInputProps, 'style' | 'onChange'> {
  ref?: Ref<TextInputInstance>;
  /** Stands over the field, and stays once it is filled. */
  label?: string;
  wrong?: boolean;
  /** Holds something that isn't saved yet. */
  changed?: boolean;
  /** Centred, and all figures of one width. */
  figures?: boolean;
  /** The one value that a page is about. */
  large?: boolean;
  /** Its signs stand apart, as those of a code that somebody reads out. */
  spaced?: boolean;
  /** Part of a list's row: it has an edge only while the user types. */
  bare?: boolean;
  /** At its start, like the magnifier of a search. */
  icon?: IconName;
  /** Lies on its end, like the cross that empties it. */
  after?: ReactNode;
  /** Its hint is no larger than this one would be: for fields that stand together. */
  hintLike?: string;
  /** What is typed here is no loss. */
  passing?: boolean;
  /** Around the field and its label. */
  style?: StyleProp<ViewStyle>;
}

/** Where the user types. Its edge turns gold meanwhile. */
export function Field(props: FieldProps) {
  const {
    label,
    wrong,
    changed,
    figures,
    large,
    spaced,
    hintLike = '',
    bare,
    passing,
    icon,
    after,
    style,
    onFocus,
    onBlur,
    value,
    onChangeText,
    ...input
  } = props;
  const { colors, large: largeText, onCard } = useTheme();
  const ground = onCard ? colors.appBg : colors.card;
  const scale = Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE);
  const [width, setWidth] = useState(0);
  const [focused, setFocused] = useState(false);
  const typed = useTypedText(passing ? '' : value);
  const text = useShapedText(value, onChangeText);
  const hint = value === '' && !input.multiline && !figures && input.placeholder;
  const resting = bare ? 'transparent' : colors.hair;
  const edge = wrong ? colors.down : focused || changed || large ? fixed.gold : resting;
  return (
    <View style={[styles.whole, style]}>
      {label !== undefined && <Caption aria-hidden>{label}</Caption>}
      <TextInput
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        aria-label={input.placeholder || label}
        placeholderTextColor={colors.inkFaint}
        selectionColor={colors.goldDim}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        {...input}
        value={text.shown}
        onChange={text.onChange}
        onChangeText={(next) => {
          typed();
          text.change(input.keyboardType ? withOurDigits(next) : next);
        }}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          text.leave();
          onBlur?.(event);
        }}
        style={[
          styles.field,
          { backgroundColor: bare ? 'transparent' : ground, borderColor: edge, color: colors.ink },
          largeText && styles.largeText,
          input.multiline && styles.multiline,
          figures && styles.figures,
          large && styles.large,
          spaced && styles.spaced,
          !!hint &&
            width > 0 &&
            !large && {
              fontSize: hintSize(
                hint.length > hintLike.length ? hint : hintLike,
                width - (icon ? ICON_ROOM : PADDING) - (after === undefined ? PADDING : AFTER_ROOM),
                scale,
                largeText ? LARGE_SIZE : SIZE,
              ),
            },
          bare && styles.bare,
          after !== undefined && styles.short,
          icon && styles.signed,
        ]}
      />
      {icon && <Icon name={icon} size={18} color={colors.inkFaint} style={styles.icon} />}
      {after !== undefined && <View style={styles.after}>{after}</View>}
    </View>
  );
}

/** A hidden entry: for a new password, unless `autoComplete` says otherwise. */
export function PasswordField(props: FieldProps) {
  return (
    <Field secureTextEntry autoCapitalize="none" autoCorrect={false} autoComplete="new-password" {...props} />
  );
}

const styles = StyleSheet.create({
  whole: { gap: 5, minWidth: 0 },
  field: {
    minWidth: 0,
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: PADDING,
    fontSize: SIZE,
    // A browser would draw a black ring over the edge.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  largeText: { fontSize: LARGE_SIZE },
  multiline: { minHeight: 90, paddingVertical: 12, textAlignVertical: 'top' },
  figures: { paddingHorizontal: 4, textAlign: 'center', fontVariant: ['tabular-nums'] },
  large: { minHeight: 56, borderWidth: 1.5, fontSize: 23, fontWeight: '700' },
  spaced: { letterSpacing: 3 },
  bare: { paddingHorizontal: 8 },
  short: { paddingRight: AFTER_ROOM },
  signed: { paddingLeft: ICON_ROOM },
  // Large text makes a field higher. Neither sign is used with a label.
  icon: { position: 'absolute', left: 14, top: '50%', marginTop: -9, pointerEvents: 'none' },
  after: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center' },
});
