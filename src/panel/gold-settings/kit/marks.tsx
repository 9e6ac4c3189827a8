import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { type FrRenkleri, useFR } from './colors';

interface DashProps {
  renk: string;
  kalinlik?: number;
  parca?: number;
  bosluk?: number;
}

/** Drawn dash by dash: phones draw a dashed border only around a whole box. */
export function KesikCizgi({ renk, kalinlik = 1, parca = 4, bosluk = 3 }: DashProps) {
  const [width, setWidth] = useState(0);
  const dash = { width: parca, height: kalinlik, backgroundColor: renk };
  const offsets = Array.from({ length: Math.ceil(width / (parca + bosluk)) }, (_, i) => i * (parca + bosluk));
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
      style={[styles.line, { height: kalinlik }]}
    >
      {offsets.map((left) => (
        <View key={left} style={[styles.dash, dash, { left }]} />
      ))}
    </View>
  );
}

const badgeLooks = (fr: FrRenkleri) => ({
  draft: { ground: fr.taslakZemin, color: fr.altin },
  /** Equal to the chamber's prices, or different. */
  same: { ground: fr.odaAyniZemin, color: fr.odaAyniYazi },
  different: { ground: fr.odaFarkZemin, color: fr.odaFarkYazi },
  plain: { ground: fr.tusZemin, color: fr.soluk },
});

/** A state in a few words. */
export function ToolBadge({ text, look }: { text: string; look: keyof ReturnType<typeof badgeLooks> }) {
  const { ground, color } = badgeLooks(useFR())[look];
  return (
    <View style={[styles.badge, { backgroundColor: ground }]}>
      <Text style={[styles.badgeText, { color }]}>{text}</Text>
    </View>
  );
}

export const TaslakRozet = ({ yazi }: { yazi: string }) => <ToolBadge text={yazi} look="draft" />;

interface LabelProps {
  children: ReactNode;
  fr: FrRenkleri;
  style?: StyleProp<TextStyle>;
}

export function BolumEt({ children, fr, style }: LabelProps) {
  return <Text style={[styles.label, { color: fr.altin }, style]}>{children}</Text>;
}

const styles = StyleSheet.create({
  line: { alignSelf: 'stretch', overflow: 'hidden' },
  // Out of the flow, or the dashes would hold the line at the widest it has ever been.
  dash: { position: 'absolute', top: 0 },
  badge: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
  badgeText: { fontSize: 12, fontWeight: '700', fontVariant: ['tabular-nums'] },
  label: { fontSize: 12, fontWeight: '700', letterSpacing: 1.2 },
});
