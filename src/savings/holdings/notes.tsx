import { StyleSheet, Text, View } from 'react-native';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { fiyatNiteleyici } from '@/core/text/times';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { Bold, layout, Words } from '../kit/texts';
import type { PortfoyOzeti } from './summary';

export function EmptySavings() {
  return (
    <View style={styles.empty}>
      <Text aria-hidden style={styles.coin}>
        🪙
      </Text>
      <Words kind="title" style={layout.center}>
        Birikimin henüz boş
      </Words>
      <Words style={layout.center}>
        {
          'Elindeki altını, dövizi ve gümüşü ekle; değerini ve altınının günlük kazancını her gün buradan takip et.\n\nBilgilerin yalnızca bu telefonda saklanır.'
        }
      </Words>
    </View>
  );
}

const YAKLASIK_NOTU =
  'Alışı yayınlanmayan ayarlı altın (14 · 18 · 8 ayar) has karşılığıyla yaklaşık değerlenir: gram × milyem × 24 ayar alışı; bozdururken kuyumcunun teklifi farklı olabilir.';
const dovizNotu = (eski: boolean) =>
  `Döviz ve gümüş ${eski ? 'son' : 'güncel'} alış kuruyla değerlenir; banka ve döviz bürosu fiyatları farklı olabilir.`;

/** Under the holdings: what was left out of the total, and how the rest was valued. */
export function ValuationNotes({
  ozet,
  dovizVar,
  eski,
}: {
  ozet: PortfoyOzeti;
  dovizVar: boolean;
  eski: boolean;
}) {
  const niteleyici = fiyatNiteleyici(usePriceLabel()) ?? 'güncel';
  const rest = [
    ' fiyatına göre hesaplanır.',
    ozet.yaklasikVar && YAKLASIK_NOTU,
    ozet.dovizDegerli && eski && DOVIZ_ESKI_NOTU,
    dovizVar && dovizNotu(eski),
    'Düzenlemek için dokun, silmek için basılı tut.',
  ];
  return (
    <>
      {ozet.degerlenemeyen > 0 && (
        <Words kind="note" tone="goldDim">
          Alış fiyatı yayınlanmayan ya da şu an alınamayan kalemler (—) toplama dahil edilmedi.
        </Words>
      )}
      <Words kind="note">
        {`Değerler ${niteleyici} `}
        <Bold>alış</Bold>
        {rest.filter(Boolean).join(' ')}
      </Words>
    </>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 8, paddingTop: 12, paddingHorizontal: 16 },
  coin: { fontSize: 40 },
});
