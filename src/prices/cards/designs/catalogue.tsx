import { StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';
import { ODA_KAYNAK_SATIRI } from '@/core/feed/feed';
import { formatTL } from '@/core/text/numbers';
import { fixed } from '@/core/theme';
import { type FiyatKartiVerisi, useKartMetinleri } from '@/prices/cards/data';
import { Alis, Dip, ortak } from '@/prices/cards/pieces';
import { adBicimi, bolunmez, SIKKE_KODLARI } from '@/prices/cards/rules';
import { WholeName } from '@/prices/cards/whole-name';
import { KART_W, Yazi } from '@/ui/picture/text';

/** A page of a printed catalogue. */
export function Katalog(veri: FiyatKartiVerisi) {
  const { kimlik, odadan, etiket, tarih } = useKartMetinleri(veri);
  return (
    <View style={styles.kart}>
      <View style={styles.ust}>
        <WholeName ad={kimlik.ad} enKucuk={0.55} sigan={26} style={styles.ad} />
        <View style={styles.gun}>
          {!odadan && <Yazi style={styles.gunYazi}>GÜNÜN FİYATLARI</Yazi>}
          <Yazi style={styles.gunYazi}>{tarih}</Yazi>
        </View>
      </View>
      {odadan && (
        <Yazi numberOfLines={2} style={styles.kaynak}>
          {ODA_KAYNAK_SATIRI}
        </Yazi>
      )}
      {etiket && <Yazi style={styles.etiket}>{etiket}</Yazi>}
      <View style={styles.sutunlar}>
        <View style={ortak.bos} />
        <Yazi style={[styles.sutun, styles.alis]}>ALIŞ</Yazi>
        <Yazi style={[styles.sutun, styles.satis]}>SATIŞ</Yazi>
      </View>
      {veri.products.map((u) => (
        <View key={u.code} style={styles.satir}>
          <View style={styles.simge}>
            <ProductIcon sikke={SIKKE_KODLARI.includes(u.code)} />
          </View>
          <Yazi style={styles.urun}>{bolunmez(adBicimi(u.name))}</Yazi>
          <View style={styles.alis}>
            <Alis u={u} stil={styles.alisSayi} notStil={styles.not} />
          </View>
          <Yazi style={[ortak.rakam, styles.satis, styles.fiyat]}>{formatTL(u.satis)}</Yazi>
        </View>
      ))}
      <Dip j={veri.jeweler} renk="#5d5750" />
    </View>
  );
}

/** A coin or an ingot. */
function ProductIcon({ sikke }: { sikke: boolean }) {
  return (
    <Svg width={22} height={22} viewBox="0 0 20 20" fill="none">
      {sikke ? (
        <>
          <Circle cx={10} cy={10} r={8} stroke={ALTIN} strokeWidth={1.4} />
          <Circle cx={10} cy={10} r={5} stroke={ALTIN} strokeWidth={0.9} />
        </>
      ) : (
        <>
          <Path d="M3 15 L6 7 H14 L17 15 Z" stroke={ALTIN} strokeWidth={1.4} strokeLinejoin="round" />
          <Path d="M6 11 H14" stroke={ALTIN} strokeWidth={0.9} />
        </>
      )}
    </Svg>
  );
}

const ALTIN = '#a78a4c';
const INK = '#1b1917';
const SOLUK = '#77706a';

const styles = StyleSheet.create({
  kart: {
    width: KART_W,
    paddingTop: 28,
    paddingHorizontal: 26,
    paddingBottom: 22,
    backgroundColor: '#ffffff',
    borderWidth: 1,
    borderColor: '#e4dfd8',
  },
  ust: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 12,
    paddingBottom: 10,
    borderBottomWidth: 2,
    borderBottomColor: INK,
  },
  ad: { flex: 1, fontFamily: 'KartSerifItalik', fontSize: 34, fontVariant: ['lining-nums'], color: INK },
  gun: { alignItems: 'flex-end', gap: 3 },
  gunYazi: {
    fontSize: 9.5,
    fontWeight: '700',
    letterSpacing: 1.6,
    color: ALTIN,
    textAlign: 'right',
    right: -1.6,
  },
  kaynak: { marginTop: 8, fontFamily: 'KartSerifItalik', fontSize: 16.5, color: INK },
  etiket: {
    marginTop: 8,
    fontSize: 9.5,
    fontWeight: '800',
    letterSpacing: 1.2,
    color: fixed.bordo,
    textAlign: 'right',
  },
  sutunlar: {
    flexDirection: 'row',
    marginTop: 14,
    paddingBottom: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: INK,
  },
  sutun: { fontSize: 9, fontWeight: '700', letterSpacing: 2, color: SOLUK, textAlign: 'right', right: -2 },
  alis: { width: 84 },
  satis: { width: 108 },
  satir: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e4dfd8',
  },
  simge: { width: 32 },
  urun: {
    flex: 1,
    fontFamily: 'KartSerif',
    fontSize: 18.5,
    fontVariant: ['lining-nums'],
    lineHeight: 21,
    color: INK,
  },
  alisSayi: { fontSize: 12.5, color: SOLUK },
  not: { fontSize: 8.5, lineHeight: 11, fontStyle: 'italic', color: SOLUK },
  fiyat: { fontSize: 16, fontWeight: '800', color: INK },
});
