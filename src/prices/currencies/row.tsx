import { router } from 'expo-router';
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { DovizTanimi } from '@/core/rates/currencies';
import { degisimYonu } from '@/core/rates/document';
import { kurOkunan, kurTL, kurYaz } from '@/core/rates/format';
import { sayiYaz } from '@/core/text/numbers';
import type { Palette } from '@/core/theme';
import { PriceColumn, RowFrame } from '@/prices/row-frame';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';

/** Plain values only: a row is drawn again when one of them changed, not whenever a document arrives. */
interface Props {
  tanim: DovizTanimi;
  alis: number;
  satis: number;
  /** Percent since yesterday; null when it is not known or says nothing. */
  degisim: number | null;
  /** The note of a rate that the chamber enters by hand; absent for a market rate. */
  elleMetni?: string;
  elleOkunan?: string;
  elleBayat?: boolean;
  /** The first row of the list has no line above it. */
  ilk: boolean;
}

/** On a screen narrower than this, measured in letters of normal size, a name and two rates don't fit side by side. */
const DAR_EKRAN = 330;

const yuzde = (degisim: number) => sayiYaz(Math.abs(degisim), { enAz: 2 });

export const CurrencyRow = memo(function CurrencyRow(props: Props) {
  const { tanim, alis, satis, degisim, elleMetni, elleBayat, ilk } = props;
  const { colors, buyukYazi } = useApp();
  const { width, fontScale } = useWindowDimensions();
  const ikiSatir = buyukYazi || width / fontScale < DAR_EKRAN;
  const sutun = [styles.sutun, ikiSatir && styles.altSutun, buyukYazi && styles.buyukSutun];
  const ac = () => router.navigate({ pathname: '/doviz/[kod]', params: { kod: tanim.k } });
  return (
    <RowFrame
      okunan={satirEtiketi(props)}
      ipucu="Geçmiş grafiğini açar"
      eylem="Geçmiş grafiğini aç"
      ac={ac}
      ilk={ilk}
      colors={colors}
      style={[styles.satir, ikiSatir && styles.ikiSatir]}
    >
      <View style={[styles.kimlik, ikiSatir && styles.tamSatir]}>
        <View style={[styles.rozet, { backgroundColor: tanim.renk }]}>
          <Text allowFontScaling={false} style={styles.simge}>
            {tanim.simge}
          </Text>
        </View>
        <View style={styles.adlar}>
          <Text numberOfLines={1} style={[styles.ad, buyukYazi && styles.buyukAd, { color: colors.accent }]}>
            {tanim.ad}
          </Text>
          <Text
            numberOfLines={1}
            style={[styles.alt, buyukYazi && styles.buyukAlt, { color: colors.inkFaint }]}
          >
            {tanim.alt}
          </Text>
          {elleMetni !== undefined && (
            <Text
              numberOfLines={1}
              style={[
                styles.not,
                buyukYazi && styles.buyukNot,
                elleBayat ? [styles.kalin, { color: colors.goldDim }] : { color: colors.inkFaint },
              ]}
            >
              {elleMetni}
            </Text>
          )}
          {degisim !== null && <Degisim degisim={degisim} buyuk={buyukYazi} colors={colors} />}
        </View>
      </View>
      <View style={[styles.kurlar, ikiSatir && styles.altKurlar]}>
        <PriceColumn etiket="ALIŞ" buyuk={buyukYazi} colors={colors} style={sutun}>
          <Kur metin={kurYaz(alis)} buyuk={buyukYazi} style={[styles.alis, { color: colors.inkDim }]} />
        </PriceColumn>
        <PriceColumn etiket="SATIŞ" buyuk={buyukYazi} colors={colors} style={sutun}>
          <Kur metin={kurTL(satis)} buyuk={buyukYazi} style={[styles.satis, { color: colors.num }]} />
        </PriceColumn>
      </View>
    </RowFrame>
  );
});

/** The whole row in one sentence. */
function satirEtiketi({ tanim, alis, satis, degisim, elleOkunan }: Props): string {
  const kurlar = `${tanim.ad}, ${tanim.alt}: alış ${kurOkunan(alis)}, satış ${kurOkunan(satis)}`;
  if (elleOkunan) return `${kurlar}, ${elleOkunan}`;
  if (degisim === null) return kurlar;
  const yon = degisimYonu(degisim);
  if (yon === 0) return `${kurlar}, bugün değişmedi`;
  return `${kurlar}, bugün yüzde ${yuzde(degisim)} ${yon > 0 ? 'yükseldi' : 'düştü'}`;
}

interface Gorunum {
  buyuk: boolean;
  colors: Palette;
}

function Degisim({ degisim, buyuk, colors }: Gorunum & { degisim: number }) {
  const yon = degisimYonu(degisim);
  const [isaret, renk] = yon > 0 ? ['▲', colors.up] : yon < 0 ? ['▼', colors.down] : ['•', colors.inkFaint];
  return (
    <Text numberOfLines={1} style={[styles.not, buyuk && styles.buyukNot, styles.kalin, { color: renk }]}>
      <Text style={{ color: colors.inkFaint }}>bugün </Text>
      {`${isaret} %${yuzde(degisim)}`}
    </Text>
  );
}

function Kur({ metin, buyuk, style }: { metin: string; buyuk: boolean; style: object }) {
  return (
    <FittingText minScale={0.7} style={[styles.kur, style, buyuk && styles.buyukKur]}>
      {metin}
    </FittingText>
  );
}

const styles = StyleSheet.create({
  satir: {
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 9,
  },
  ikiSatir: { flexWrap: 'wrap', rowGap: 4, paddingVertical: 14 },
  kimlik: { flexGrow: 1, flexShrink: 1, flexBasis: 0, flexDirection: 'row', alignItems: 'center', gap: 10 },
  tamSatir: { flexBasis: '100%' },
  rozet: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  simge: { color: '#ffffff', fontSize: 12, fontWeight: '800' },
  adlar: { flex: 1 },
  // The line heights leave room for the dot of the "İ", which a single clipped line would lose.
  ad: { fontSize: 15, lineHeight: 19, fontWeight: '700' },
  buyukAd: { fontSize: 21, lineHeight: 28 },
  alt: { fontSize: 11.5, lineHeight: 15 },
  buyukAlt: { fontSize: 13, lineHeight: 18 },
  not: { fontSize: 11.5, lineHeight: 15, fontWeight: '600', fontVariant: ['tabular-nums'] },
  buyukNot: { fontSize: 13.5, lineHeight: 19 },
  kalin: { fontWeight: '700' },
  // Right-aligned figures leave the first column's left side blank; a long note may reach into it.
  kurlar: { flexDirection: 'row', marginLeft: -32 },
  altKurlar: {
    marginLeft: 0,
    flexGrow: 1,
    maxWidth: '100%',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    rowGap: 4,
  },
  sutun: { minWidth: 84, gap: 2 },
  // Padding, not a gap: rates that outgrow their columns stay apart, and two columns still fit a narrow phone.
  altSutun: { paddingLeft: 12 },
  buyukSutun: { minWidth: 130 },
  kur: { fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'right' },
  alis: { fontSize: 14 },
  satis: { fontSize: 15 },
  buyukKur: { fontSize: 24, lineHeight: 30 },
});
