import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Press, type PressProps } from '@/ui/controls/press';
import { Label } from '@/ui/text/label';
import { type FrRenkleri, useFR } from './colors';
import { Simge, type SimgeAdi } from './icon';
import { OLCEK } from './type';

const look = (ground: string, edge: string, words: string, width = 1) => ({ ground, edge, words, width });

const looks = (fr: FrRenkleri) => ({
  /** What the screen is for. By night its edge lifts it off the dark ground. */
  main: look(fr.bordo, fixed.bordoMid, fr.bordoYazi),
  outlined: look(fr.zemin, fr.cizgi, fr.ad),
  /** A step up or down. */
  step: look(fr.secZemin, fr.cizgi, fr.ad),
  edged: look(fr.kart, fr.isDark ? fixed.bordoMid : fr.bordo, fr.ad, 1.5),
  thin: look(fr.kart, fr.kenar, fr.ad),
  /** One of the values that a price may take. */
  choice: look(fr.secZemin, fr.altinKenar, fr.rakam, 1.5),
  /** Lets a doubtful price pass. */
  red: look(fr.kart, fr.kirmizi, fr.kirmizi, 2),
  /** Publishes in spite of big changes. */
  warning: look(fr.onayDugme, fr.onayDugme, '#ffffff'),
  discard: look('#b03a2e', '#b03a2e', '#ffffff'),
  /** A main button that is off. */
  off: look(fr.kapaliZemin, fr.kapaliZemin, fr.soluk),
});

type Look = keyof ReturnType<typeof looks>;
const STRONG: readonly Look[] = ['main', 'choice', 'red', 'warning', 'off'];

export interface ToolButtonProps extends Omit<PressProps, 'children'> {
  label?: string;
  look?: Look;
  icon?: SimgeAdi;
  /** Where the button leads. */
  arrow?: 'sag' | 'ileri';
  /** Of the words. */
  size?: number;
  /** The label shrinks where others would take a second line, as it does beside an arrow. */
  oneLine?: boolean;
  /** The words follow the phone's font scale all the way. */
  free?: boolean;
  /** A second line, in small. */
  detail?: string;
  /** The label says what it is doing while `busy`: the spinner stands before it, not in its place. */
  telling?: boolean;
}

/** The tool's one button. */
export function ToolButton(props: ToolButtonProps) {
  const {
    label,
    look: name = 'outlined',
    icon,
    arrow,
    size,
    oneLine,
    free,
    detail,
    telling,
    ...press
  } = props;
  const fr = useFR();
  const { ground, edge, words: color, width } = looks(fr)[name];
  const strong = STRONG.includes(name);
  const sign = name === 'step' ? { boyut: 20, kalinlik: 2.6 } : { boyut: 16 };
  const spins = press.busy && !telling;
  const maxFontSizeMultiplier = free ? undefined : OLCEK;
  return (
    <Press
      {...press}
      style={[styles.button, { backgroundColor: ground, borderColor: edge, borderWidth: width }, press.style]}
    >
      {icon && <Simge ad={icon} renk={color} {...sign} />}
      {press.busy && telling && <ActivityIndicator size="small" color={color} />}
      {label !== undefined && (
        <View style={styles.words}>
          <Label
            oneLine={oneLine || Boolean(arrow)}
            maxFontSizeMultiplier={maxFontSizeMultiplier}
            style={[
              styles.label,
              strong && styles.strong,
              { color },
              size !== undefined && { fontSize: size },
              spins && styles.unseen,
            ]}
          >
            {label}
          </Label>
          {!!detail && (
            <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={[styles.detail, { color }]}>
              {detail}
            </Text>
          )}
        </View>
      )}
      {arrow && <Simge ad={arrow} boyut={arrow === 'sag' ? 13 : 18} renk={color} />}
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
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 12,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
  words: { flexShrink: 1, minWidth: 0 },
  label: {
    fontSize: 15,
    fontWeight: '700',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  detail: { fontSize: 12, textAlign: 'center' },
  strong: { fontSize: 16, fontWeight: '800' },
  // The label keeps its room, and so the button its size.
  unseen: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
