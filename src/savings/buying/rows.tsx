import { StyleSheet, View } from 'react-native';
import { formatTL } from '@/core/text/numbers';
import { serif } from '@/core/theme';
import { Card } from '@/ui/card';
import { useTheme } from '@/ui/theme';
import { layout, Words } from '../kit/texts';
import { type Fiyatlar, kurNotu } from '../prices';
import { reaches } from '../rounding';
import type { AlimSatiri } from './rules';
import { satirYazilari } from './texts';

export function PurchaseRows({ satirlar, fiyatlar }: { satirlar: AlimSatiri[]; fiyatlar: Fiyatlar }) {
  const { colors } = useTheme();
  if (satirlar.length === 0) return null;
  return (
    <Card style={styles.card}>
      {satirlar.map((satir, index) => {
        const { kod, ad, birimAd } = satir;
        const { miktar, birim } = satirYazilari(satir);
        const not = kurNotu(kod, fiyatlar);
        const artan = reaches(satir.artan, 1) ? `${formatTL(satir.artan)} artar` : null;
        const spoken = [`${ad}: ${miktar} ${birimAd}`, `birim ${birim}`, not?.okunan, artan];
        return (
          <View
            key={kod}
            accessible
            aria-label={spoken.filter(Boolean).join(', ')}
            style={[
              layout.row,
              styles.row,
              index > 0 && { borderTopWidth: 1, borderTopColor: colors.cardEdge },
            ]}
          >
            <View style={layout.fill}>
              <Words kind="name">{ad}</Words>
              <Words kind="note">
                {`birim ${birim}`}
                {not && <Words kind="note" tone="goldDim">{` · ${not.metin}`}</Words>}
                {artan && ` · ${artan}`}
              </Words>
            </View>
            <View style={layout.end}>
              <Words kind="amount" tone="accent" maxFontSizeMultiplier={1.2} style={styles.count}>
                {miktar}
              </Words>
              <Words kind="note">{birimAd}</Words>
            </View>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: 2 },
  row: { paddingVertical: 9 },
  count: { fontFamily: serif, fontSize: 21, textAlign: 'right' },
});
