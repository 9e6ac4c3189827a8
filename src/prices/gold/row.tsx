import { router } from 'expo-router';
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { FiyatUrunu } from '@/core/feed/types';
import { formatTL } from '@/core/text/numbers';
import { tlOkunan } from '@/core/text/spoken';
import { PriceColumn, RowFrame } from '@/prices/row-frame';
import { useApp } from '@/shell/state/use-app';

interface Props {
  urun: FiyatUrunu;
  /** The first row of the board has no line above it. */
  ilk: boolean;
  /** Yesterday's figures under a closed sign stand back a little. */
  soluk: boolean;
}

/** From this font size of the phone on, a name and two prices no longer fit beside each other. */
const GENIS_YAZI = 1.3;
/** On a screen narrower than this a note of full width would break the name in the middle of a word. */
const DAR_EKRAN = 350;

/** Whether a product's name stands above its prices. */
export function useIkiSatir(): boolean {
  const { buyukYazi } = useApp();
  const { fontScale } = useWindowDimensions();
  return buyukYazi || fontScale >= GENIS_YAZI;
}

/** A product's row as a screen reader says it. */
export const urunOkunan = ({ name, alis, satis, note }: FiyatUrunu): string =>
  `${name}: alış ${alis === null ? (note ?? 'yok') : tlOkunan(alis)}, satış ${tlOkunan(satis)}`;

/** The code; a code that the chamber sends twice gets a key of its own the second time. */
export function rowKey(products: FiyatUrunu[], i: number): string {
  const { code } = products[i]!;
  return products.findIndex((urun) => urun.code === code) === i ? code : `${code} ${i}`;
}

/** One product of the board. Its props keep their identity while its price stands, so only changed rows are drawn. */
export const GoldRow = memo(function GoldRow({ urun, ilk, soluk }: Props) {
  const { colors, buyukYazi } = useApp();
  const ikiSatir = useIkiSatir();
  const dar = useWindowDimensions().width < DAR_EKRAN && !ikiSatir;
  const { code, name, alis, satis, note } = urun;
  const renk = soluk ? colors.inkDim : colors.num;
  const sutun = [styles.sutun, buyukYazi && styles.buyukSutun];
  const ac = () => router.navigate({ pathname: '/urun/[code]', params: { code } });
  return (
    <RowFrame
      okunan={urunOkunan(urun)}
      ipucu="Fiyat grafiğini ve fiyat alarmını açar"
      eylem="Grafik ve fiyat alarmı"
      ac={ac}
      ilk={ilk}
      colors={colors}
      style={[styles.satir, ikiSatir && styles.ikiSatir]}
    >
      <Text
        style={[
          styles.ad,
          buyukYazi && styles.buyukAd,
          ikiSatir && styles.tamSatir,
          { color: colors.accent },
        ]}
      >
        {name}
      </Text>
      <View style={[styles.fiyatlar, ikiSatir && styles.altFiyatlar]}>
        <PriceColumn etiket="ALIŞ" buyuk={buyukYazi} colors={colors} style={sutun}>
          {alis === null && note ? (
            <Text
              style={[
                styles.not,
                dar && styles.darNot,
                buyukYazi && styles.buyukNot,
                { color: colors.inkDim },
              ]}
            >
              {note}
            </Text>
          ) : (
            <Deger buyuk={buyukYazi} renk={renk} tutar={alis} />
          )}
        </PriceColumn>
        <PriceColumn etiket="SATIŞ" buyuk={buyukYazi} colors={colors} style={sutun}>
          <Deger buyuk={buyukYazi} renk={renk} tutar={satis} />
        </PriceColumn>
      </View>
    </RowFrame>
  );
});

function Deger({ buyuk, renk, tutar }: { buyuk: boolean; renk: string; tutar: number | null }) {
  return <Text style={[styles.deger, buyuk && styles.buyukDeger, { color: renk }]}>{formatTL(tutar)}</Text>;
}

const styles = StyleSheet.create({
  satir: {
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 11,
  },
  ikiSatir: { flexWrap: 'wrap', rowGap: 6, paddingVertical: 14 },
  ad: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0, fontSize: 15, fontWeight: '700' },
  buyukAd: { fontSize: 21 },
  tamSatir: { flexBasis: '100%' },
  fiyatlar: { flexDirection: 'row', gap: 12 },
  altFiyatlar: { flexGrow: 1, maxWidth: '100%', flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 6 },
  sutun: { minWidth: 76, gap: 3 },
  buyukSutun: { minWidth: 130 },
  deger: { fontSize: 15, fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'right' },
  buyukDeger: { fontSize: 24 },
  not: { fontSize: 10, lineHeight: 13, fontStyle: 'italic', textAlign: 'right', maxWidth: 120 },
  darNot: { maxWidth: 96 },
  buyukNot: { fontSize: 12.5, lineHeight: 16, maxWidth: 150 },
});
