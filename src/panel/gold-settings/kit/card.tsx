import { StyleSheet, View, type ViewProps } from 'react-native';
import { Card } from '@/ui/card';
import { type FrRenkleri, useFR } from './colors';
import { Simge, type SimgeAdi } from './icon';

export function Kart({ style, ...props }: ViewProps) {
  const fr = useFR();
  return <Card {...props} style={[styles.card, { borderColor: fr.kenar }, style]} />;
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

const looks = (fr: FrRenkleri) => ({
  /** About the draft. */
  draft: { ground: fr.taslakZemin, edge: fr.taslakKenar, sign: fr.altin },
  alarm: { ground: fr.kirmiziZemin, edge: fr.kirmizi, sign: fr.kirmizi },
  /** Equal to the chamber's prices, or different. */
  same: { ground: fr.odaAyniZemin, edge: fr.odaAyniKenar, sign: fr.odaAyniYazi },
  different: { ground: fr.odaFarkZemin, edge: fr.odaFarkKenar, sign: fr.odaFarkYazi },
});

interface StripProps extends ViewProps {
  look: keyof ReturnType<typeof looks>;
  icon?: SimgeAdi;
}

/** Something to know before going on, framed in its colour. */
export function Strip({ look, icon, style, children, ...view }: StripProps) {
  const { ground, edge, sign } = looks(useFR())[look];
  return (
    <View {...view} style={[styles.strip, { backgroundColor: ground, borderColor: edge }, style]}>
      {icon && (
        <View style={styles.sign}>
          <Simge ad={icon} renk={sign} />
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, gap: 10 },
  divider: { height: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
  strip: {
    flexDirection: 'row',
    gap: 8,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 12,
    paddingVertical: 9,
  },
  sign: { paddingTop: 2 },
});
