import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { PiyasaKalemi } from '@/core/api/market';
import {
  ayniKalem,
  type Degisim,
  degerYaz,
  degisimBul,
  gorunum,
  satirOkunusu,
  simgeBul,
  ydMetni,
} from '@/core/market/rows';
import { trBuyuk } from '@/core/text/turkish';
import type { Palette } from '@/core/theme';
import { PriceColumn } from '@/prices/row-frame';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';

interface Props {
  k: PiyasaKalemi;
  /** Id of the item's group. */
  grup: string;
  colors: Palette;
  /** Values that the network could not renew stand back. */
  soluk: boolean;
  /** The age of an item that is older than the rest. */
  rozet: string | null;
  buyuk: boolean;
}

/** From this font size of the phone on, a name and two prices no longer fit beside each other. */
const GENIS_YAZI = 1.3;

/** One quote of the live market. The list is drawn every second; a row only when it would look different. */
export const SatirIc = memo(function SatirIc({ k, grup, colors, soluk, rozet, buyuk }: Props) {
  const { fontScale } = useWindowDimensions();
  const ikiSatir = buyuk || fontScale >= GENIS_YAZI;
  const { ad, alt, hane } = gorunum(k, grup);
  const simge = simgeBul(k, grup);
  const degisim = degisimBul(k);
  const yd = ydMetni(k, hane);
  const deger = (sayi: number | null, isaretli: boolean) =>
    sayi === null ? '—' : degerYaz(sayi, k.birim, hane, isaretli);
  return (
    <View
      accessible
      role="group"
      aria-label={satirOkunusu(k, grup, rozet)}
      style={[
        styles.satir,
        ikiSatir && styles.ikiSatir,
        { borderBottomColor: colors.cardEdge },
        soluk && styles.soluk,
      ]}
    >
      <View style={[styles.kimlik, ikiSatir && styles.tamSatir]}>
        <View style={[styles.rozet, { backgroundColor: simge.renk }]}>
          <Text allowFontScaling={false} style={[styles.simge, simge.yazi.length > 2 && styles.uzunSimge]}>
            {simge.yazi}
          </Text>
        </View>
        <View style={styles.adlar}>
          <FittingText
            numberOfLines={2}
            minScale={0.85}
            style={[styles.ad, buyuk && styles.buyukAd, { color: colors.accent }]}
          >
            {trBuyuk(ad)}
          </FittingText>
          {alt !== '' && (
            <Text
              numberOfLines={2}
              style={[styles.alt, buyuk && styles.buyukAlt, { color: colors.inkFaint }]}
            >
              {alt}
            </Text>
          )}
          {degisim && <DegisimSatiri degisim={degisim} colors={colors} buyuk={buyuk} />}
          {rozet && (
            <View style={styles.yas}>
              <Icon name="time-outline" size={buyuk ? 13 : 11} color={colors.inkFaint} />
              <Text style={[styles.alt, buyuk && styles.buyukAlt, { color: colors.inkFaint }]}>{rozet}</Text>
            </View>
          )}
        </View>
      </View>
      <View style={[styles.degerler, ikiSatir && styles.altDegerler]}>
        <View style={[styles.sutunlar, ikiSatir && styles.sarilan]}>
          <Sutun etiket="ALIŞ" metin={deger(k.alis, false)} renk={colors.inkDim} {...{ colors, buyuk }} />
          <Sutun etiket="SATIŞ" metin={deger(k.satis, true)} renk={colors.num} {...{ colors, buyuk }} />
        </View>
        {yd && <Text style={[styles.yd, buyuk && styles.buyukYd, { color: colors.inkFaint }]}>{yd}</Text>}
      </View>
    </View>
  );
}, ayniSatir);

function ayniSatir({ k: eski, ...a }: Props, { k: yeni, ...b }: Props): boolean {
  return (
    ayniKalem(eski, yeni) && (Object.keys(a) as (keyof typeof a)[]).every((ad) => Object.is(a[ad], b[ad]))
  );
}

interface Gorunum {
  colors: Palette;
  buyuk: boolean;
}

function DegisimSatiri({ degisim: { yon, oran }, colors, buyuk }: Gorunum & { degisim: Degisim }) {
  const [isaret, renk] = yon > 0 ? ['▲', colors.up] : yon < 0 ? ['▼', colors.down] : ['•', colors.inkFaint];
  return (
    <Text numberOfLines={1} style={[styles.degisim, buyuk && styles.buyukDegisim, { color: renk }]}>
      {`${isaret} %${oran}`}
    </Text>
  );
}

interface SutunProps extends Gorunum {
  etiket: string;
  metin: string;
  renk: string;
}

function Sutun({ etiket, metin, renk, colors, buyuk }: SutunProps) {
  return (
    <PriceColumn
      etiket={etiket}
      buyuk={buyuk}
      colors={colors}
      style={[styles.sutun, buyuk && styles.buyukSutun]}
    >
      <FittingText minScale={0.7} style={[styles.deger, buyuk && styles.buyukDeger, { color: renk }]}>
        {metin}
      </FittingText>
    </PriceColumn>
  );
}

const styles = StyleSheet.create({
  satir: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 62,
    paddingVertical: 9,
    borderBottomWidth: 1,
  },
  ikiSatir: { flexWrap: 'wrap', rowGap: 4, paddingVertical: 14 },
  soluk: { opacity: 0.5 },
  kimlik: { flexGrow: 1, flexShrink: 1, flexBasis: 0, flexDirection: 'row', alignItems: 'center', gap: 10 },
  tamSatir: { flexBasis: '100%' },
  rozet: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  simge: { color: '#ffffff', fontSize: 12, fontWeight: '800' },
  uzunSimge: { fontSize: 10 },
  adlar: { flex: 1 },
  // The line heights leave room for the dot of the "İ", which a clipped line would lose.
  ad: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  buyukAd: { fontSize: 21, lineHeight: 28 },
  alt: { fontSize: 11.5, lineHeight: 16 },
  buyukAlt: { fontSize: 13, lineHeight: 18 },
  degisim: { fontSize: 11.5, lineHeight: 16, fontWeight: '700', fontVariant: ['tabular-nums'] },
  buyukDegisim: { fontSize: 13.5, lineHeight: 19 },
  yas: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  // Wide prices shrink before the name loses its place.
  degerler: { alignItems: 'flex-end', gap: 2, maxWidth: '62%' },
  altDegerler: { flexGrow: 1, maxWidth: '100%' },
  sutunlar: { flexDirection: 'row', columnGap: 8, maxWidth: '100%' },
  sarilan: { flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 12, rowGap: 4 },
  sutun: { minWidth: 84, flexShrink: 1, gap: 1 },
  buyukSutun: { minWidth: 130 },
  deger: {
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    textAlign: 'right',
  },
  buyukDeger: { fontSize: 24, lineHeight: 30 },
  yd: { fontSize: 11, lineHeight: 15, fontVariant: ['tabular-nums'], textAlign: 'right' },
  buyukYd: { fontSize: 13, lineHeight: 18 },
});
