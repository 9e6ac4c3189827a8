import { StyleSheet, View } from 'react-native';
import { raporSayi } from '@/core/members/monthly-report';
import { fixed } from '@/core/theme';
import { buyuk, UYGULAMA_ADI } from '@/ui/picture/canvas';
import { FittingYazi, Yazi } from '@/ui/picture/text';
import { type LogoProps, RoundLogo } from '../pictures/logo';
import { type AylikRapor, raporKutulari } from './summary';

export const RAPOR_W = 320;

/** The report as it is sent to others: it marks no product as hidden. */
export function RaporGorseli({ ozet, magaza, ...logo }: LogoProps & { ozet: AylikRapor; magaza: string }) {
  const { donemYazi, gor, ulasan, enYogunGun, enCokBakilan } = ozet;
  return (
    <View style={styles.sheet}>
      <View style={styles.row}>
        <RoundLogo {...logo} name={magaza || 'Kuyumcu'} size={48} ring={2} fontSize={20} />
        <View style={styles.grow}>
          <Yazi numberOfLines={2} style={styles.shop}>
            {magaza}
          </Yazi>
          <Yazi style={styles.kind}>AYLIK MAĞAZA RAPORU</Yazi>
        </View>
      </View>
      <Yazi style={styles.period}>{`${donemYazi} · son 30 gün`}</Yazi>
      <View style={styles.band}>
        <Yazi style={styles.viewers}>{raporSayi(gor)}</Yazi>
        <Yazi style={styles.bandText}>kişi mağazayı görüntüledi</Yazi>
      </View>
      {ulasan > 0 && (
        <Yazi style={styles.contacts}>
          <Yazi style={styles.bright}>{`${raporSayi(ulasan)} kişi`}</Yazi> iletişime geçti
        </Yazi>
      )}
      <View style={styles.grid}>
        {raporKutulari(ozet).map(({ ad, deger }) => (
          <View key={ad} style={styles.box}>
            <FittingYazi style={[styles.figure, styles.bright]}>{raporSayi(deger)}</FittingYazi>
            <Yazi numberOfLines={2} style={styles.boxLabel}>
              {buyuk(ad)}
            </Yazi>
          </View>
        ))}
      </View>
      {enYogunGun && (
        <View style={[styles.row, styles.ruled, styles.section]}>
          <Yazi style={[styles.label, styles.grow]}>EN YOĞUN GÜN</Yazi>
          <Yazi style={styles.day}>{enYogunGun}</Yazi>
        </View>
      )}
      {enCokBakilan.length > 0 && (
        <View style={[styles.section, styles.products]}>
          <Yazi style={styles.label}>EN ÇOK BAKILAN ÜRÜNLER</Yazi>
          {enCokBakilan.map(({ id, ad, n }, i) => (
            <View key={id} style={styles.row}>
              <Yazi style={styles.place}>{i + 1}</Yazi>
              <Yazi numberOfLines={1} style={[styles.product, styles.grow]}>
                {ad}
              </Yazi>
              <Yazi style={styles.count}>{raporSayi(n)}</Yazi>
            </View>
          ))}
        </View>
      )}
      <View style={styles.space} />
      <View style={[styles.ruled, styles.footer]}>
        <Yazi style={styles.appName}>{buyuk(UYGULAMA_ADI)}</Yazi>
        <Yazi style={styles.source}>uygulamasındaki mağaza istatistikleri</Yazi>
      </View>
    </View>
  );
}

const DIM = 'rgba(255,255,255,0.65)';

const styles = StyleSheet.create({
  sheet: {
    width: RAPOR_W,
    minHeight: 400,
    padding: 20,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: fixed.gold,
    backgroundColor: fixed.bordo,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  shop: { fontFamily: 'KartSerif', fontSize: 21, lineHeight: 24, color: fixed.cream },
  kind: { marginTop: 2, fontSize: 9.5, fontWeight: '700', letterSpacing: 1.5, color: fixed.goldBright },
  period: { marginTop: 12, fontSize: 11.5, color: fixed.creamDim },
  band: {
    alignItems: 'center',
    marginTop: 10,
    paddingTop: 4,
    paddingBottom: 10,
    borderRadius: 12,
    backgroundColor: fixed.gold,
  },
  viewers: { fontFamily: 'KartSerif', fontSize: 34, fontVariant: ['lining-nums'], color: fixed.bordo },
  bandText: { fontSize: 12.5, fontWeight: '700', color: fixed.bordo },
  contacts: { marginTop: 10, fontSize: 13, textAlign: 'center', color: fixed.cream },
  bright: { fontWeight: '800', color: fixed.goldBright },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 12 },
  box: {
    flexBasis: '30%',
    flexGrow: 1,
    gap: 2,
    padding: 8,
    borderRadius: 6,
    borderLeftWidth: 2,
    borderLeftColor: fixed.gold,
    backgroundColor: 'rgba(0,0,0,0.22)',
  },
  figure: { fontSize: 17 },
  boxLabel: { fontSize: 8.5, fontWeight: '700', letterSpacing: 0.4, color: DIM },
  ruled: { paddingTop: 10, borderTopWidth: 1, borderTopColor: 'rgba(255,255,255,0.14)' },
  section: { marginTop: 12 },
  label: { fontSize: 9, fontWeight: '700', letterSpacing: 1.2, color: DIM },
  day: { fontFamily: 'KartSerif', fontSize: 19, color: fixed.goldBright },
  products: { gap: 3 },
  place: {
    width: 10,
    fontFamily: 'KartSerif',
    fontSize: 17,
    fontVariant: ['lining-nums'],
    color: fixed.gold,
  },
  product: { fontSize: 12.5, color: fixed.goldBright },
  count: { fontSize: 12.5, fontWeight: '700', color: fixed.cream },
  space: { flexGrow: 1, minHeight: 14 },
  footer: { alignItems: 'center', gap: 2 },
  appName: { fontFamily: 'KartCinzel', fontSize: 11, letterSpacing: 2, color: fixed.goldBright },
  source: { fontSize: 10, color: fixed.creamDim },
});
