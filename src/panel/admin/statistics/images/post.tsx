import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { phoneClock } from '@/core/base/clock';
import { formatTL } from '@/core/text/numbers';
import { fiyatAni, tarihliZaman } from '@/core/text/times';
import { trBuyuk } from '@/core/text/turkish';
import { faded, fixed, serif } from '@/core/theme';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { MAGAZA_SATIRI, tarihYaz, UYGULAMA_ADI } from '@/ui/picture/canvas';
import { FittingYazi, Yazi } from '@/ui/picture/text';
import { istSayi } from '../numbers';
import { OZELLIKLER, Seal } from './paint';

export const POST_SIZE = { width: 340, height: 425 };

const CODES = ['24_AYAR', '22_AYAR', 'CEYREK', 'YARIM', 'ATA', 'BESLI'];

/** The 4:5 image: the number of devices over the board's main prices. */
export function PostImage({ devices, now }: { devices: number; now: number }) {
  const { products, yayin, updatedAtIso, lastUpdate, degisimAtIso } = useApp();
  const shown = CODES.flatMap((wanted) => products.find(({ code }) => code === wanted) ?? []);
  // Prices that no longer move, or no longer reach this phone, must not go out under the present minute.
  const etiket = usePriceLabel();
  const an = fiyatAni(yayin, updatedAtIso, lastUpdate, degisimAtIso);
  const stamp = etiket
    ? `${etiket.ad} · ${tarihliZaman(an.iso, an.saat, now)}`
    : `${tarihYaz(now)}  ·  ${phoneClock(now).saat}`;
  return (
    <View style={styles.image}>
      <View style={styles.row}>
        <Seal size={46} style={styles.seal} />
        <View style={styles.grow}>
          <FittingYazi style={styles.name}>{UYGULAMA_ADI}</FittingYazi>
          <FittingYazi style={styles.stamp}>{stamp}</FittingYazi>
        </View>
      </View>
      <View style={[styles.row, styles.strip]}>
        <Yazi style={styles.devices}>{istSayi(devices)}</Yazi>
        <Yazi style={[styles.grow, styles.claim]}>Tolvazlı bu uygulamayı kullanıyor</Yazi>
      </View>
      <View style={styles.grid}>
        {shown.map(({ code, name, alis, satis }) => (
          <View key={code} style={styles.cell}>
            <FittingYazi style={styles.product}>{trBuyuk(name)}</FittingYazi>
            <FittingYazi style={styles.sell}>{formatTL(satis)}</FittingYazi>
            <FittingYazi style={styles.buy}>alış {formatTL(alis)}</FittingYazi>
          </View>
        ))}
      </View>
      <View style={styles.features}>
        {OZELLIKLER.map((feature, i) => (
          <Fragment key={feature}>
            {i > 0 && <View style={styles.bar} />}
            <Yazi style={styles.feature}>{feature}</Yazi>
          </Fragment>
        ))}
      </View>
      <View style={styles.foot}>
        <Yazi style={styles.stores}>{MAGAZA_SATIRI}</Yazi>
      </View>
    </View>
  );
}

const HAIR = faded(fixed.goldBright, 0.3);

const styles = StyleSheet.create({
  image: {
    ...POST_SIZE,
    gap: 9,
    borderWidth: 2,
    borderColor: fixed.gold,
    borderRadius: 22,
    paddingHorizontal: 16,
    paddingVertical: 14,
    overflow: 'hidden',
    backgroundColor: fixed.bordo,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 11 },
  grow: { flex: 1 },
  seal: { borderRadius: 13 },
  name: { fontFamily: serif, fontSize: 19, lineHeight: 25, fontWeight: '700', color: fixed.cream },
  stamp: { fontSize: 11.5, lineHeight: 16, color: fixed.goldBright },
  strip: { height: 48, borderRadius: 13, paddingHorizontal: 14, backgroundColor: fixed.gold },
  devices: { fontFamily: serif, fontSize: 28, fontWeight: '700', color: fixed.bordo2 },
  claim: { fontSize: 12.5, lineHeight: 16, fontWeight: '700', color: fixed.bordo2 },
  grid: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', gap: 7 },
  cell: {
    width: 148,
    height: 67,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: HAIR,
    borderRadius: 12,
    paddingHorizontal: 11,
    backgroundColor: fixed.bordo2,
  },
  product: { fontSize: 9.5, lineHeight: 13, fontWeight: '700', letterSpacing: 0.6, color: fixed.creamDim },
  sell: {
    fontSize: 19,
    lineHeight: 25,
    fontWeight: '800',
    color: fixed.goldBright,
    fontVariant: ['tabular-nums'],
  },
  buy: { fontSize: 10.5, lineHeight: 14, color: fixed.creamDim, fontVariant: ['tabular-nums'] },
  features: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 9 },
  bar: { width: 1, height: 11, backgroundColor: HAIR },
  feature: { fontSize: 11, lineHeight: 15, fontWeight: '600', color: fixed.cream },
  foot: { borderTopWidth: 1, borderTopColor: HAIR, paddingTop: 8 },
  stores: { fontSize: 11, lineHeight: 15, fontWeight: '700', textAlign: 'center', color: fixed.goldBright },
});
