import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { trBuyuk } from '@/core/text/turkish';
import type { Palette } from '@/core/theme';
import { Icon } from '@/ui/icon';

interface Props {
  ad: string;
  colors: Palette;
  /** The first group stands closer to the status line. */
  ilk: boolean;
  acilir: boolean;
  acik: boolean;
  sayi: number;
  onDegistir: () => void;
}

export const GrupBasligi = memo(function GrupBasligi(props: Props) {
  const { ad, colors, ilk, acilir, acik, sayi, onDegistir } = props;
  const adVeCizgi = (
    <>
      <Text numberOfLines={1} style={[styles.ad, { color: colors.goldDim }]}>
        {trBuyuk(ad)}
      </Text>
      <View style={[styles.cizgi, { backgroundColor: colors.hair }]} />
    </>
  );
  const yer = [styles.baslik, ilk && styles.ilk];
  if (!acilir) {
    return (
      <View accessible role="heading" aria-label={ad} style={yer}>
        {adVeCizgi}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-expanded={acik}
      aria-label={`${ad}, ${sayi} kalem`}
      accessibilityHint={acik ? 'Listeyi kapatır' : 'Listeyi açar'}
      hitSlop={6}
      onPress={onDegistir}
      style={({ pressed }) => [yer, pressed && styles.basili]}
    >
      {adVeCizgi}
      <Text style={[styles.sayi, { color: colors.inkFaint }]}>{sayi} kalem</Text>
      <Icon name={acik ? 'chevron-up' : 'chevron-down'} size={15} color={colors.inkFaint} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  baslik: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 22, paddingBottom: 4 },
  ilk: { paddingTop: 0 },
  basili: { opacity: 0.6 },
  // The line height leaves room for the dot of the "İ".
  ad: { flexShrink: 1, fontSize: 11, lineHeight: 16, fontWeight: '800', letterSpacing: 1.4 },
  cizgi: { flex: 1, minWidth: 16, height: StyleSheet.hairlineWidth },
  sayi: { fontSize: 11.5, lineHeight: 16 },
});
