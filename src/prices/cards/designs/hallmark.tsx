import { StyleSheet, View } from 'react-native';
import { ODA_KAYNAK_SATIRI } from '@/core/feed/feed';
import { formatTL } from '@/core/text/numbers';
import { fixed } from '@/core/theme';
import { type FiyatKartiVerisi, useKartMetinleri } from '@/prices/cards/data';
import { Alis, Dip, ortak } from '@/prices/cards/pieces';
import { bolunmez, milyem } from '@/prices/cards/rules';
import { WholeName } from '@/prices/cards/whole-name';
import { KART_W, Yazi } from '@/ui/picture/text';

/** Every product with the hallmark that is struck into it. */
export function Damga(veri: FiyatKartiVerisi) {
  const { kimlik, odadan, etiket, tarih } = useKartMetinleri(veri);
  return (
    <View style={styles.kart}>
      <WholeName ad={kimlik.ad} enKucuk={0.6} sigan={38} style={styles.ad} />
      {odadan && (
        <Yazi numberOfLines={2} style={styles.kaynak}>
          {ODA_KAYNAK_SATIRI}
        </Yazi>
      )}
      <Yazi style={styles.tarih}>{odadan ? tarih : `Günün altın fiyatları · ${tarih}`}</Yazi>
      {etiket && (
        <View style={[styles.damga, styles.etiketKutusu]}>
          <Yazi style={styles.etiket}>{etiket}</Yazi>
        </View>
      )}
      <Yazi style={styles.baslik}>AYAR DAMGASI · MİLYEM</Yazi>
      <View style={styles.sutunlar}>
        <View style={styles.milyem} />
        <Yazi style={[styles.sutun, ortak.bos]}>ÜRÜN</Yazi>
        <Yazi style={[styles.sutun, styles.sagSutun, styles.alis]}>ALIŞ</Yazi>
        <Yazi style={[styles.sutun, styles.sagSutun, styles.satis]}>SATIŞ</Yazi>
      </View>
      {veri.products.map((u) => (
        <View key={u.code} style={styles.satir}>
          <View style={styles.milyem}>
            <View style={styles.damga}>
              <Yazi style={styles.milyemSayi}>{milyem(u.code)}</Yazi>
            </View>
          </View>
          <View style={[ortak.bos, u.alis !== null && styles.genisUrun]}>
            <WholeName ad={bolunmez(u.name)} enKucuk={0.75} ikiSatirda={0.9} sigan={23} style={styles.urun} />
          </View>
          <View style={styles.alis}>
            <Alis u={u} stil={styles.alisSayi} notStil={styles.not} />
          </View>
          <Yazi style={[ortak.rakam, styles.satis, styles.fiyat]}>{formatTL(u.satis)}</Yazi>
        </View>
      ))}
      <Dip j={veri.jeweler} renk="#4a403e" />
    </View>
  );
}

const INK = '#1d1716';
const SOLUK = '#7d716d';

const styles = StyleSheet.create({
  kart: {
    width: KART_W,
    paddingTop: 28,
    paddingHorizontal: 26,
    paddingBottom: 22,
    backgroundColor: '#fcfbf8',
    borderWidth: 1,
    borderColor: '#ded5cd',
  },
  ad: { fontSize: 29, fontWeight: '800', color: INK },
  kaynak: { marginTop: 5, fontSize: 12.5, fontWeight: '700', color: fixed.bordo },
  tarih: { marginTop: 4, fontSize: 12, color: SOLUK },
  // The outline of a punch: two soft corners, two sharp ones.
  damga: {
    alignSelf: 'flex-start',
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderWidth: 1.5,
    borderColor: fixed.bordo,
    borderTopLeftRadius: 7,
    borderTopRightRadius: 2,
    borderBottomRightRadius: 7,
    borderBottomLeftRadius: 2,
    backgroundColor: '#ffffff',
  },
  etiketKutusu: {
    marginTop: 12,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderTopLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: 'transparent',
  },
  etiket: { fontSize: 9.5, fontWeight: '800', letterSpacing: 1.2, color: fixed.bordo },
  baslik: { marginTop: 20, fontSize: 10, fontWeight: '700', letterSpacing: 2.2, color: fixed.bordo },
  sutunlar: {
    flexDirection: 'row',
    marginTop: 10,
    paddingBottom: 6,
    borderBottomWidth: 1.5,
    borderBottomColor: INK,
  },
  sutun: { fontSize: 9.5, fontWeight: '700', letterSpacing: 2, color: SOLUK },
  sagSutun: { textAlign: 'right', right: -2 },
  milyem: { width: 56 },
  alis: { width: 90 },
  satis: { width: 108 },
  satir: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 7,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(29,23,22,0.16)',
  },
  milyemSayi: { minWidth: 22, fontFamily: 'KartMono', fontSize: 12, textAlign: 'center', color: fixed.bordo },
  urun: { fontSize: 13, fontWeight: '700', color: INK },
  // A price leaves room beside it in its column; a note doesn't.
  genisUrun: { marginRight: -14 },
  alisSayi: { fontSize: 13, color: SOLUK },
  not: { fontSize: 8.5, lineHeight: 11, fontStyle: 'italic', color: SOLUK },
  fiyat: { fontSize: 16.5, fontWeight: '800', color: INK },
});
