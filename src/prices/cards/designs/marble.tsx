import { StyleSheet, View } from 'react-native';
import { Defs, Line, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';
import { ODA_KAYNAK_IKI_SATIR } from '@/core/feed/feed';
import { trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { type FiyatKartiVerisi, useKartMetinleri } from '@/prices/cards/data';
import { Dip, Tablo } from '@/prices/cards/pieces';
import { useHeight } from '@/prices/cards/use-height';
import { WholeName } from '@/prices/cards/whole-name';
import { KART_W, Yazi } from '@/ui/picture/text';

/** An inscription on white marble, with a vein of gold. */
export function Mermer(veri: FiyatKartiVerisi) {
  const { kimlik, odadan, etiket, tarih } = useKartMetinleri(veri);
  const { yukseklik, onLayout } = useHeight(760);
  return (
    <View style={styles.kart} onLayout={onLayout}>
      <Marble h={yukseklik} />
      <WholeName ad={trBuyuk(kimlik.ad)} enKucuk={0.5} sigan={34} style={styles.ad} />
      <Yazi style={styles.altBaslik}>{odadan ? trBuyuk(ODA_KAYNAK_IKI_SATIR) : 'GÜNÜN ALTIN FİYATLARI'}</Yazi>
      <View style={styles.cizgi} />
      <Yazi style={styles.tarih}>{tarih}</Yazi>
      {etiket && <Yazi style={styles.etiket}>{etiket}</Yazi>}
      <Tablo
        products={veri.products}
        dun={veri.dun}
        renk="#1b1a1a"
        soluk="#6d6a67"
        cizgi="rgba(0,0,0,0.12)"
        baslikRenk="#8b8783"
        hale="#eceae7"
      />
      <Dip j={veri.jeweler} renk="#4a4745" />
    </View>
  );
}

function Marble({ h }: { h: number }) {
  // A browser looks the name up in the whole page, where another card may have another height.
  const gecis = `mermer-${Math.round(h)}`;
  return (
    <Svg width={KART_W} height={h} style={styles.resim}>
      <Defs>
        {/* An ellipse, written as a stretched circle: browsers know no second radius. */}
        <RadialGradient
          id={gecis}
          gradientUnits="userSpaceOnUse"
          cx={0}
          cy={0}
          r={1}
          gradientTransform={`translate(${0.15 * KART_W} ${0.05 * h}) scale(${0.95 * KART_W} ${0.75 * h})`}
        >
          <Stop offset={0} stopColor="#ffffff" />
          <Stop offset={0.58} stopColor="#f2f1ef" />
          <Stop offset={1} stopColor="#e4e2df" />
        </RadialGradient>
      </Defs>
      <Rect width={KART_W} height={h} fill={`url(#${gecis})`} />
      <Line
        x1={-40}
        y1={0.05 * h}
        x2={231}
        y2={0.75 * h}
        stroke="#9696a0"
        strokeOpacity={0.08}
        strokeWidth={9}
        strokeLinecap="round"
      />
      <Line
        x1={84}
        y1={-20}
        x2={378}
        y2={0.45 * h}
        stroke="#8c8c96"
        strokeOpacity={0.07}
        strokeWidth={6}
        strokeLinecap="round"
      />
      <Line
        x1={420}
        y1={0.3 * h}
        x2={42}
        y2={1.05 * h}
        stroke="#a0a0a8"
        strokeOpacity={0.06}
        strokeWidth={12}
      />
      <Line
        x1={-10}
        y1={0.82 * h}
        x2={430}
        y2={0.58 * h}
        stroke={fixed.gold}
        strokeOpacity={0.55}
        strokeWidth={1.4}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  kart: {
    width: KART_W,
    paddingTop: 30,
    paddingHorizontal: 28,
    paddingBottom: 22,
    backgroundColor: '#f2f1ef',
    overflow: 'hidden',
  },
  resim: { position: 'absolute', left: 0, top: 0 },
  ad: { fontFamily: 'KartSerif', fontSize: 42, letterSpacing: 3, color: '#1b1a1a', textAlign: 'center' },
  altBaslik: {
    marginTop: 4,
    fontSize: 10.5,
    lineHeight: 16,
    fontWeight: '700',
    letterSpacing: 3.6,
    color: '#4a4745',
    textAlign: 'center',
  },
  cizgi: { alignSelf: 'center', width: 52, height: 2, marginVertical: 12, backgroundColor: fixed.gold },
  tarih: { fontSize: 11.5, color: '#7d7770', textAlign: 'center' },
  etiket: {
    marginTop: 7,
    fontSize: 10,
    fontWeight: '800',
    letterSpacing: 2.4,
    color: '#8a6a1a',
    textAlign: 'center',
  },
});
