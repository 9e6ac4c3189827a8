import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon, type IconName } from '@/ui/icon';
import { Label } from '@/ui/text/label';
import { paint, type Tone, useTheme } from '@/ui/theme';
import { Press, type PressProps } from './press';

const CLEAR = '#00000000';

/** Bordo acts, by day and by night. A name of the palette changes with the look, a colour stays. */
const LOOKS = {
  /** What the screen is for. By day its edge is unseen; by night it lifts the button off a dark card. */
  main: { ground: fixed.bordo, edge: fixed.bordoMid, words: fixed.cream },
  /** What stands beside it. */
  outlined: { ground: 'card', edge: 'hair', words: 'accent' },
  /** On burgundy, black or a photo. */
  gold: { ground: fixed.goldBright, edge: fixed.gold, words: fixed.bordo },
  /** Confirms a step that can't be undone. */
  danger: { ground: 'down', edge: 'down', words: '#ffffff' },
  whatsapp: { ground: fixed.whatsapp, edge: fixed.whatsapp, words: '#ffffff' },
  /** "+ …", which adds to a list. */
  dashed: { ground: CLEAR, edge: fixed.gold, words: 'accent' },
  /** "Vazgeç". */
  text: { ground: CLEAR, edge: CLEAR, words: 'inkDim' },
} satisfies Record<string, Record<'ground' | 'edge' | 'words', Tone>>;

export interface ButtonProps extends Omit<PressProps, 'children'> {
  label: string;
  look?: keyof typeof LOOKS;
  icon?: IconName;
  /** In the icon's place, where the icon font has none. */
  before?: ReactNode;
  /** The colour of the words. */
  tone?: Tone;
  /** Says what it is doing while `busy`. Without one a spinner takes the label's place. */
  busyLabel?: string;
  low?: boolean;
  /** The label shrinks where others would take a second line. */
  oneLine?: boolean;
}

export function Button(props: ButtonProps) {
  const {
    label,
    look = 'main',
    icon,
    before,
    tone,
    busyLabel,
    low,
    oneLine,
    busy = false,
    style,
    ...press
  } = props;
  const { colors, large } = useTheme();
  const { ground, edge, words } = LOOKS[look];
  const color = paint(colors, tone ?? words);
  const spins = busy && busyLabel === undefined;
  return (
    <Press
      {...press}
      busy={busy}
      style={[
        styles.button,
        low && styles.low,
        look === 'dashed' && styles.dashed,
        { backgroundColor: paint(colors, ground), borderColor: paint(colors, edge) },
        style,
      ]}
    >
      {before}
      {icon && <Icon name={icon} size={18} color={color} style={spins && styles.hidden} />}
      <Label
        oneLine={oneLine}
        style={[styles.label, { color }, large && styles.large, spins && styles.hidden]}
      >
        {(busy && busyLabel) || label}
      </Label>
      {spins && (
        <View aria-hidden style={styles.spinner}>
          <ActivityIndicator color={color} />
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderRadius: 14,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  low: { minHeight: 44 },
  dashed: { borderWidth: 1.5, borderStyle: 'dashed' },
  label: { flexShrink: 1, fontSize: 15, fontWeight: '700', textAlign: 'center' },
  large: { fontSize: 17.5 },
  // The label keeps its room, and so the button its size.
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
