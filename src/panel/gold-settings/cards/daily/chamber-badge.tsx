import { StyleSheet, View } from 'react-native';
import { type FrRenkleri, useFR } from '@/panel/gold-settings/kit/colors';
import { Simge } from '@/panel/gold-settings/kit/icon';
import { OLCEK } from '@/panel/gold-settings/kit/type';
import { FittingText } from '@/ui/text/fitting-text';

interface Props {
  tur: 'ayni' | 'bos' | 'farkli';
  yazi: string;
  yukari?: boolean;
  asagi?: boolean;
}

function look({ tur, yukari, asagi }: Props, fr: FrRenkleri) {
  if (tur === 'ayni')
    return { fill: fr.odaAyniZemin, edge: fr.odaAyniKenar, ink: fr.odaAyniYazi, sign: 'tamam' } as const;
  if (tur === 'bos') return { fill: fr.tusZemin, edge: fr.kenar, ink: fr.soluk, sign: null };
  const sign = yukari ? 'yukari' : asagi ? 'asagi' : null;
  return { fill: fr.odaFarkZemin, edge: fr.odaFarkKenar, ink: fr.odaFarkYazi, sign } as const;
}

/** How a price stands against the chamber's. */
export function OdaRozeti(props: Props) {
  const { fill, edge, ink, sign } = look(props, useFR());
  return (
    <View
      accessible
      role="group"
      aria-label={props.yazi}
      style={[styles.pill, { backgroundColor: fill, borderColor: edge }]}
    >
      {sign && <Simge ad={sign} boyut={12} kalinlik={2.8} renk={ink} />}
      <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.text, { color: ink }]}>
        {props.yazi}
      </FittingText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 999,
    paddingHorizontal: 9,
    paddingVertical: 3,
  },
  text: { flexShrink: 1, fontSize: 12, fontWeight: '700', fontVariant: ['tabular-nums'] },
});
