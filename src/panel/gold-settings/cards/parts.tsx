// What the cards of the main screen are drawn with.
import type { ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { FittingText } from '@/ui/text/fitting-text';
import { type FrRenkleri, useFR } from '../kit/colors';
import { Simge, type SimgeAdi } from '../kit/icon';
import { OLCEK, RAKAM, SERIF } from '../kit/type';

type Renk = Exclude<keyof FrRenkleri, 'c' | 'isDark'>;

export function Metin({ renk = 'yazi', style, ...props }: TextProps & { renk?: Renk }) {
  const fr = useFR();
  return <Text {...props} style={[{ color: fr[renk] }, style]} />;
}

/** A small line under or beside the main thing. */
export function Note({ renk = 'soluk', style, ...props }: TextProps & { renk?: Renk }) {
  return <Metin renk={renk} {...props} style={[parts.note, style]} />;
}

/** An amount. It shrinks rather than lose a digit. */
export function Tutar({ boyut, style, ...props }: TextProps & { boyut: number }) {
  const fr = useFR();
  return <FittingText {...props} style={[RAKAM, { fontSize: boyut, color: fr.rakam }, style]} />;
}

export function Kart({ style, ...props }: ViewProps) {
  const fr = useFR();
  return (
    <View {...props} style={[styles.card, { backgroundColor: fr.kart, borderColor: fr.kenar }, style]} />
  );
}

export function Ayrac() {
  const fr = useFR();
  return <View style={[styles.divider, { backgroundColor: fr.ayrac }]} />;
}

/** Points down while its part is folded, up while it is open. */
export function KatlamaOku({ acik }: { acik: boolean }) {
  const fr = useFR();
  return (
    <View style={acik && styles.turned}>
      <Simge ad="asagiOk" boyut={18} renk={fr.ad} />
    </View>
  );
}

type PressProps = Omit<PressableProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Anything to press: it answers the finger. */
export function Press({ style, ...props }: PressProps) {
  return <Pressable role="button" {...props} style={({ pressed }) => [style, pressed && styles.pressed]} />;
}

interface DugmeProps extends PressProps {
  yazi?: string;
  /** With a sign the button leads to a sheet, and says so by a chevron. */
  simge?: SimgeAdi;
}

/** An outlined button. */
export function Dugme({ yazi, simge, style, children, ...props }: DugmeProps) {
  const fr = useFR();
  return (
    <Press
      {...props}
      style={[parts.button, styles.outlined, { backgroundColor: fr.zemin, borderColor: fr.cizgi }, style]}
    >
      {simge && <Simge ad={simge} renk={fr.ad} />}
      {children ?? (
        <FittingText maxFontSizeMultiplier={OLCEK} style={[parts.buttonText, { color: fr.ad }]}>
          {yazi}
        </FittingText>
      )}
      {simge && <Simge ad="sag" boyut={13} renk={fr.ad} />}
    </Press>
  );
}

export const parts = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  shrink: { flexShrink: 1 },
  note: { fontSize: 12.5, fontVariant: ['tabular-nums'] },
  bold: { fontWeight: '700' },
  name: { fontFamily: SERIF, fontWeight: '700' },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 12,
    paddingHorizontal: 12,
  },
  buttonText: { flexShrink: 1, fontSize: 14.5, fontWeight: '700', textAlign: 'center' },
});

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 18, padding: 14, gap: 10 },
  divider: { height: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
  pressed: { opacity: 0.6 },
  outlined: { borderWidth: 1 },
});
