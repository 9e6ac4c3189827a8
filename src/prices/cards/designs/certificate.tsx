import { StyleSheet, View } from 'react-native';
import { Circle, Defs, G, Polyline, RadialGradient, Stop, Svg } from 'react-native-svg';
import { ODA_KAYNAK_IKI_SATIR } from '@/core/feed/feed';
import { UYGULAMA_ADI } from '@/core/settings';
import { muhurHarfi } from '@/core/text/initials';
import { trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { type FiyatKartiVerisi, useKartMetinleri } from '@/prices/cards/data';
import { Tablo } from '@/prices/cards/pieces';
import { belgeNo, giyosNoktalari } from '@/prices/cards/rules';
import { useHeight } from '@/prices/cards/use-height';
import { WholeName } from '@/prices/cards/whole-name';
import { KART_W, Yazi } from '@/ui/picture/text';

/** A certificate on parchment, engraved like a banknote, signed and sealed by the shop. */
export function Sertifika(veri: FiyatKartiVerisi) {
  const { kimlik, odadan, etiket, tarih } = useKartMetinleri(veri);
  const { yukseklik, onLayout } = useHeight(800);
  return (
    <View style={styles.kart} onLayout={onLayout}>
      <Guilloche h={yukseklik} />
      <View style={styles.cerceve} pointerEvents="none" />
      <View style={styles.ust}>
        <Yazi style={styles.belge}>GÜNLÜK ALTIN FİYAT BELGESİ</Yazi>
        <Yazi style={styles.no}>No {belgeNo(veri.updatedAtIso)}</Yazi>
      </View>
      <WholeName ad={trBuyuk(kimlik.ad)} enKucuk={0.5} sigan={41} style={styles.ad} />
      {odadan && <Yazi style={styles.kaynak}>{trBuyuk(ODA_KAYNAK_IKI_SATIR)}</Yazi>}
      {etiket && <Yazi style={styles.etiket}>{etiket}</Yazi>}
      <View style={styles.panel}>
        <Tablo
          products={veri.products}
          renk="#2c3325"
          soluk="#5d6152"
          cizgi="rgba(122,106,48,0.3)"
          baslikRenk="#7a6a30"
        />
      </View>
      <View style={styles.alt}>
        <View style={styles.imza}>
          <WholeName ad={kimlik.ad} enKucuk={0.7} sigan={46} style={styles.imzaAd} />
          <Yazi numberOfLines={1} style={styles.imzaSatiri}>
            {kimlik.tel === null ? tarih : `${tarih} · ${kimlik.tel}`}
          </Yazi>
          {veri.jeweler && (
            <Yazi numberOfLines={1} style={styles.marka}>
              {trBuyuk(UYGULAMA_ADI)}
            </Yazi>
          )}
        </View>
        <Seal harf={muhurHarfi(kimlik.ad)} />
      </View>
    </View>
  );
}

// Thousands of points: reckoned once, around the origin, and only moved to their places afterwards.
const BUYUK_DIS = giyosNoktalari(96, 36, 52, 1.3, 0, 0);
const BUYUK_IC = giyosNoktalari(96, 36, 30, 1.55, 0, 0);
const KOSE = giyosNoktalari(80, 30, 44, 0.85, 0, 0);

function Guilloche({ h }: { h: number }) {
  return (
    <Svg width={KART_W} height={h} style={styles.resim}>
      <Rosette noktalar={BUYUK_DIS} x={KART_W / 2} y={h / 2} renk="#9a8a45" />
      <Rosette noktalar={BUYUK_IC} x={KART_W / 2} y={h / 2} renk="#7ea07a" />
      <Rosette noktalar={KOSE} x={380} y={70} renk="#9a8a45" />
      <Rosette noktalar={KOSE} x={40} y={h - 70} renk="#9a8a45" />
    </Svg>
  );
}

function Rosette({ noktalar, x, y, renk }: { noktalar: string; x: number; y: number; renk: string }) {
  return (
    <G transform={`translate(${x} ${y})`}>
      <Polyline points={noktalar} fill="none" stroke={renk} strokeWidth={0.5} strokeOpacity={0.4} />
    </G>
  );
}

function Seal({ harf }: { harf: string }) {
  return (
    <View style={styles.muhur}>
      <Svg width={58} height={58} style={styles.muhurResmi}>
        <Defs>
          <RadialGradient id="muhur" cx="35%" cy="30%" r="70%">
            <Stop offset={0} stopColor="#f6e2a0" />
            <Stop offset={0.6} stopColor={fixed.gold} />
            <Stop offset={1} stopColor="#8f6c20" />
          </RadialGradient>
        </Defs>
        <Circle cx={29} cy={29} r={28} fill="#f6f4ea" stroke={fixed.gold} strokeWidth={1.5} />
        <Circle cx={29} cy={29} r={24} fill="url(#muhur)" />
      </Svg>
      <Yazi style={styles.harf}>{harf}</Yazi>
    </View>
  );
}

const KIRMIZI = '#a3362f';
const ZEYTIN = '#5d6152';

const styles = StyleSheet.create({
  kart: {
    width: KART_W,
    paddingTop: 28,
    paddingHorizontal: 26,
    paddingBottom: 22,
    backgroundColor: '#f6f4ea',
    borderWidth: 1,
    borderColor: '#d5cda8',
    overflow: 'hidden',
  },
  // The card's border lies outside the area that pictures are placed in.
  resim: { position: 'absolute', left: -1, top: -1 },
  cerceve: {
    position: 'absolute',
    left: 7,
    right: 7,
    top: 7,
    bottom: 7,
    borderWidth: 1,
    borderColor: 'rgba(150,132,70,0.5)',
    borderRadius: 4,
  },
  ust: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  belge: { fontFamily: 'KartCinzel', fontSize: 9.5, lineHeight: 15, letterSpacing: 2.6, color: '#7a6a30' },
  no: { fontFamily: 'KartMonoOrta', fontSize: 10.5, lineHeight: 13, color: KIRMIZI },
  ad: {
    marginTop: 18,
    fontFamily: 'KartCinzel',
    fontSize: 30,
    letterSpacing: 2.4,
    color: '#2c3325',
    textAlign: 'center',
  },
  kaynak: {
    marginTop: 6,
    fontFamily: 'KartCinzel',
    fontSize: 10,
    lineHeight: 15,
    letterSpacing: 1.4,
    color: ZEYTIN,
    textAlign: 'center',
  },
  etiket: {
    marginTop: 8,
    fontFamily: 'KartCinzel',
    fontSize: 10,
    letterSpacing: 1.8,
    color: KIRMIZI,
    textAlign: 'center',
  },
  panel: {
    marginTop: 8,
    marginHorizontal: -8,
    paddingHorizontal: 8,
    paddingBottom: 4,
    borderRadius: 8,
    backgroundColor: 'rgba(246,244,234,0.78)',
  },
  alt: { flexDirection: 'row', alignItems: 'flex-end', gap: 16, marginTop: 22 },
  imza: { flex: 1, paddingTop: 6, borderTopWidth: 1, borderTopColor: '#8d8a63' },
  imzaAd: { fontFamily: 'KartSerifItalik', fontSize: 20, fontVariant: ['lining-nums'], color: '#2c3325' },
  imzaSatiri: { marginTop: 2, fontSize: 10.5, color: ZEYTIN },
  marka: { marginTop: 5, fontFamily: 'KartCinzel', fontSize: 8.5, letterSpacing: 1.4, color: '#7a6a30' },
  muhur: { width: 58, height: 58, alignItems: 'center', justifyContent: 'center' },
  muhurResmi: { position: 'absolute', left: 0, top: 0 },
  harf: { fontFamily: 'KartCinzel', fontSize: 24, color: '#6b4d12' },
});
