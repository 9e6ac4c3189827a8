import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { trBuyuk } from '@/core/text/turkish';
import type { Palette } from '@/core/theme';
import { Press } from '@/ui/controls/press';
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
  const content = (
    <>
      <Text numberOfLines={1} style={[styles.ad, { color: colors.goldDim }]}>
        {trBuyuk(ad)}
      </Text>
      <View style={[styles.rule, { backgroundColor: colors.hair }]} />
    </>
  );
  const place = [styles.header, ilk && styles.ilk];
  if (!acilir) {
    return (
      <View accessible role="heading" aria-label={ad} style={place}>
        {content}
      </View>
    );
  }
  return (
    <Press
      aria-expanded={acik}
      spoken={`${ad}, ${sayi} kalem`}
      hint={acik ? 'Listeyi kapatır' : 'Listeyi açar'}
      hitSlop={6}
      dim={{ pressed: 0.6 }}
      onPress={onDegistir}
      style={place}
    >
      {content}
      <Text style={[styles.sayi, { color: colors.inkFaint }]}>{sayi} kalem</Text>
      <Icon name={acik ? 'chevron-up' : 'chevron-down'} size={15} color={colors.inkFaint} />
    </Press>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 22, paddingBottom: 4 },
  ilk: { paddingTop: 0 },
  // The line height leaves room for the dot of the "İ".
  ad: { flexShrink: 1, fontSize: 11, lineHeight: 16, fontWeight: '800', letterSpacing: 1.4 },
  rule: { flex: 1, minWidth: 16, height: StyleSheet.hairlineWidth },
  sayi: { fontSize: 11.5, lineHeight: 16 },
});
