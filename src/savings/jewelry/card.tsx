import { StyleSheet, View } from 'react-native';
import { UYGULAMA_ADI } from '@/core/settings';
import { formatTL } from '@/core/text/numbers';
import type { YayinEtiketi } from '@/core/text/times';
import { trBuyuk } from '@/core/text/turkish';
import { fixed, palette, serif } from '@/core/theme';
import { FittingYazi, Yazi } from '@/ui/picture/text';
import type { TakiDokumu } from './rules';
import { kalemYazilari } from './texts';

export const TAKI_KARTI_W = 360;

/** The picture that is shared; the same in both looks of the app. */
export function TakiKarti({
  dokum,
  title,
  etiket,
}: {
  dokum: TakiDokumu;
  title: string;
  etiket: YayinEtiketi | null;
}) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <FittingYazi style={styles.eyebrow}>{trBuyuk(title)}</FittingYazi>
        <Yazi style={styles.heading}>Takı hesabım</Yazi>
        {etiket && <Yazi style={styles.eyebrow}>{trBuyuk(etiket.ad)}</Yazi>}
      </View>
      <View style={styles.items}>
        {dokum.sayilanlar.map(kalemYazilari).map(({ kalem, tutar }, index) => (
          <View key={kalem}>
            {index > 0 && (
              <View style={styles.separator}>
                <View style={styles.dashes} />
              </View>
            )}
            <View style={styles.item}>
              <Yazi style={styles.name}>{kalem}</Yazi>
              <Yazi style={styles.amount}>{tutar}</Yazi>
            </View>
          </View>
        ))}
      </View>
      <View style={styles.total}>
        <Yazi style={styles.totalLabel}>TOPLAM</Yazi>
        <FittingYazi style={styles.totalAmount}>{formatTL(dokum.toplam)}</FittingYazi>
      </View>
      <Yazi style={styles.footer}>{`${UYGULAMA_ADI} uygulamasıyla hesaplandı · fiyatlar anlık değişir`}</Yazi>
    </View>
  );
}

const { ink, inkDim, hair } = palette.light;

const styles = StyleSheet.create({
  card: { backgroundColor: '#fbf8f3' },
  head: {
    backgroundColor: fixed.bordo,
    padding: 18,
    gap: 4,
    borderBottomWidth: 2,
    borderBottomColor: fixed.gold,
  },
  eyebrow: {
    fontSize: 11,
    fontWeight: '700',
    letterSpacing: 1.4,
    color: fixed.goldBright,
    textAlign: 'center',
  },
  heading: { fontFamily: serif, fontSize: 28, fontWeight: '700', color: fixed.cream, textAlign: 'center' },
  items: { paddingHorizontal: 20, paddingVertical: 8 },
  // Phones dash a border only when it goes all round: this shows the upper side of one.
  separator: { height: 1, overflow: 'hidden' },
  dashes: { height: 4, borderWidth: 1, borderStyle: 'dashed', borderColor: hair },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 11 },
  name: { flex: 1, fontSize: 15, color: ink },
  amount: { maxWidth: '60%', fontSize: 15, fontWeight: '700', color: ink },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 14,
    backgroundColor: fixed.goldBright,
  },
  totalLabel: { fontSize: 12, fontWeight: '800', letterSpacing: 1.4, color: fixed.bordo },
  totalAmount: {
    flex: 1,
    fontFamily: serif,
    fontSize: 26,
    fontWeight: '700',
    color: fixed.bordo,
    textAlign: 'right',
  },
  footer: { padding: 12, fontSize: 9.5, color: inkDim, textAlign: 'center' },
});
