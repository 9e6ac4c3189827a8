import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { fixed, type Palette } from '@/core/theme';
import { Label } from '@/ui/text/label';
import { paint, type Tone, useTheme } from '@/ui/theme';
import { Press, type PressProps } from './press';

type Look = 'accent' | 'bordo' | 'soft' | 'gold' | 'edge';

/** How a chosen chip looks: the accent chooses, and the other looks are for grounds and screens of their own. */
const chosen = (look: Look, colors: Palette) =>
  ({
    accent: { ground: colors.accent, edge: colors.accent, words: colors.appBg },
    bordo: { ground: fixed.bordo, edge: fixed.bordoMid, words: fixed.cream },
    soft: { ground: colors.seciliZemin, edge: colors.accent, words: colors.accent },
    gold: { ground: fixed.gold, edge: fixed.gold, words: fixed.bordo2 },
    edge: { ground: 'transparent', edge: fixed.gold, words: colors.goldDim },
  })[look];

export interface ChipProps extends Omit<PressProps, 'children' | 'role'> {
  label: string;
  /** Given, the chip is a choice that is on or off; left out, it is a small button. */
  selected?: boolean;
  role?: 'checkbox' | 'switch' | 'radio' | 'button' | 'tab';
  look?: Look;
  /** The colour of a small button's word and edge, or of a choice that is on. */
  tone?: Tone;
  /** The colour of the words of a choice that is off. */
  offTone?: Tone;
  /** One of a few that share a row evenly. Its label keeps to one line. */
  even?: boolean;
  /** Its label shrinks where others would take a second line. */
  oneLine?: boolean;
  before?: ReactNode;
  after?: ReactNode;
  /** Says what it is doing while `busy`. Without one a spinner takes the label's place. */
  busyLabel?: string;
}

export function Chip(props: ChipProps) {
  const {
    label,
    selected,
    role,
    look = 'accent',
    tone,
    offTone = 'ink',
    even,
    oneLine = even,
    before,
    after,
    busy = false,
    busyLabel,
    style,
    dim,
    ...press
  } = props;
  const { colors, large } = useTheme();
  const part = role ?? (selected === undefined ? 'button' : 'checkbox');
  const state =
    part === 'button' || part === 'tab' ? { 'aria-selected': selected } : { 'aria-checked': selected };
  const own = tone && paint(colors, tone);
  const plain = { ground: colors.card, edge: own ?? colors.hair, words: own ?? colors.ink };
  const on = own ? { ground: own, edge: own, words: colors.appBg } : chosen(look, colors);
  const off = selected === undefined ? plain : { ...plain, edge: colors.hair, words: paint(colors, offTone) };
  const { ground, edge, words } = selected ? on : off;
  const spins = busy && busyLabel === undefined;
  return (
    <Press
      role={part}
      {...state}
      dim={{ disabled: 0.4, ...dim }}
      {...press}
      busy={busy}
      style={[styles.chip, even && styles.even, { backgroundColor: ground, borderColor: edge }, style]}
    >
      {before}
      <Label
        oneLine={oneLine}
        style={[styles.label, { color: words }, large && styles.large, spins && styles.hidden]}
      >
        {(busy && busyLabel) || label}
      </Label>
      {after}
      {spins && (
        <View aria-hidden style={styles.spinner}>
          <ActivityIndicator size="small" color={words} />
        </View>
      )}
    </Press>
  );
}

interface ChoicesProps<K> {
  /** The group's spoken name. */
  label: string;
  options: readonly { key: K; label: string; spoken?: string; disabled?: boolean }[];
  value: K | null;
  onChange: (key: K) => void;
  look?: Look;
  /** They share one row evenly. */
  even?: boolean;
  disabled?: boolean;
  dim?: PressProps['dim'];
  style?: StyleProp<ViewStyle>;
  chipStyle?: StyleProp<ViewStyle>;
}

/** One of a few. */
export function Choices<K extends string | number>(props: ChoicesProps<K>) {
  const { label, options, value, onChange, look, even, disabled, dim, style, chipStyle } = props;
  return (
    <View role="radiogroup" aria-label={label} style={[styles.row, !even && styles.wrap, style]}>
      {options.map((option) => (
        <Chip
          key={option.key}
          role="radio"
          label={option.label}
          spoken={option.spoken}
          selected={option.key === value}
          disabled={disabled || option.disabled}
          dim={dim}
          look={look}
          even={even}
          style={chipStyle}
          onPress={() => onChange(option.key)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderRadius: 18,
    paddingHorizontal: 13,
    paddingVertical: 4,
  },
  even: { flex: 1, minWidth: 0, paddingHorizontal: 6 },
  label: { flexShrink: 1, fontSize: 13, fontWeight: '600', textAlign: 'center' },
  large: { fontSize: 15.5 },
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: 8 },
  wrap: { flexWrap: 'wrap' },
});
