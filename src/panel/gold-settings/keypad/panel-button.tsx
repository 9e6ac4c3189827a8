import { Pressable, StyleSheet, Text } from 'react-native';
import type { FrRenkleri } from '../kit/colors';
import { OLCEK } from '../kit/type';

type Kind = 'ana' | 'cizgi' | 'kirmizi' | 'ince';

interface Props {
  fr: FrRenkleri;
  yazi: string;
  tur: Kind;
  onPress: () => void;
  /** On the detail sheet, which scrolls: every kind is tall, and follows the phone's font scale all the way. */
  roomy?: boolean;
  /** Its share of a row. */
  flex?: number;
}

export function PanelDugme({ fr, yazi, tur, onPress, roomy = false, flex }: Props) {
  const { color, ...box } = {
    ana: { color: fr.bordoYazi, backgroundColor: fr.bordo },
    cizgi: { color: fr.ad, backgroundColor: fr.kart, borderColor: fr.bordo, borderWidth: 1.5 },
    kirmizi: { color: fr.kirmizi, backgroundColor: fr.kart, borderColor: fr.kirmizi, borderWidth: 2 },
    ince: { color: fr.ad, backgroundColor: fr.kart, borderColor: fr.kenar, borderWidth: 1 },
  }[tur];
  const strong = tur === 'ana' || tur === 'kirmizi';
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        box,
        { flex, minHeight: strong || roomy ? 52 : 48 },
        pressed && styles.faint,
      ]}
    >
      <Text
        maxFontSizeMultiplier={roomy ? undefined : OLCEK}
        style={[styles.text, strong && styles.strong, { color }]}
      >
        {yazi}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    borderRadius: 12,
    paddingHorizontal: 10,
    paddingVertical: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faint: { opacity: 0.75 },
  text: { fontSize: 15, fontWeight: '700', textAlign: 'center', fontVariant: ['tabular-nums'] },
  strong: { fontSize: 16, fontWeight: '800' },
});
