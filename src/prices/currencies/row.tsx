import { router } from 'expo-router';
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { DovizTanimi } from '@/core/rates/currencies';
import { degisimOkunan, degisimYonu, yuzdeYaz } from '@/core/rates/document';
import { kurOkunan, kurTL, kurYaz } from '@/core/rates/format';
import type { Palette } from '@/core/theme';
import { PriceColumn, RowFrame } from '@/prices/row-frame';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

/** Plain values only: a row is drawn again when one of them changed, not whenever a document arrives. */
interface Props {
  tanim: DovizTanimi;
  alis: number;
  satis: number;
  /** Percent since yesterday; null when it is not known or says nothing. */
  change: number | null;
  /** The note of a rate that the chamber enters by hand; absent for a market rate. */
  manualNote?: string;
  manualSpoken?: string;
  manualStale?: boolean;
  /** The first row of the list has no line above it. */
  first: boolean;
}

/** On a screen narrower than this, measured in letters of normal size, a name and two rates don't fit side by side. */
const NARROW_SCREEN = 330;

export const CurrencyRow = memo(function CurrencyRow(props: Props) {
  const { tanim, alis, satis, change, manualNote, manualStale, first } = props;
  const { buyukYazi: large } = useApp();
  const { colors } = useTheme();
  const { width, fontScale } = useWindowDimensions();
  const twoLines = large || width / fontScale < NARROW_SCREEN;
  const column = [styles.column, twoLines && styles.columnBelow, large && styles.largeColumn];
  return (
    <RowFrame
      spoken={satirEtiketi(props)}
      hint="Geçmiş grafiğini açar"
      action="Geçmiş grafiğini aç"
      open={() => router.navigate({ pathname: '/doviz/[kod]', params: { kod: tanim.k } })}
      first={first}
      style={[styles.row, twoLines && styles.twoLines]}
    >
      <View style={[styles.identity, twoLines && styles.wholeLine]}>
        <View style={[styles.badge, { backgroundColor: tanim.renk }]}>
          <Text allowFontScaling={false} style={styles.symbol}>
            {tanim.simge}
          </Text>
        </View>
        <View style={styles.names}>
          <Text numberOfLines={1} style={[styles.name, large && styles.largeName, { color: colors.accent }]}>
            {tanim.ad}
          </Text>
          <Text
            numberOfLines={1}
            style={[styles.detail, large && styles.largeDetail, { color: colors.inkFaint }]}
          >
            {tanim.alt}
          </Text>
          {manualNote !== undefined && (
            <Text
              numberOfLines={1}
              style={[
                styles.note,
                large && styles.largeNote,
                manualStale ? [styles.bold, { color: colors.goldDim }] : { color: colors.inkFaint },
              ]}
            >
              {manualNote}
            </Text>
          )}
          {change !== null && <Change change={change} large={large} colors={colors} />}
        </View>
      </View>
      <View style={[styles.rates, twoLines && styles.ratesBelow]}>
        <PriceColumn label="ALIŞ" large={large} style={column}>
          <Rate text={kurYaz(alis)} large={large} style={[styles.buy, { color: colors.inkDim }]} />
        </PriceColumn>
        <PriceColumn label="SATIŞ" large={large} style={column}>
          <Rate text={kurTL(satis)} large={large} style={[styles.sell, { color: colors.num }]} />
        </PriceColumn>
      </View>
    </RowFrame>
  );
});

/** The whole row in one sentence. */
function satirEtiketi({ tanim, alis, satis, change, manualSpoken }: Props): string {
  const rates = `${tanim.ad}, ${tanim.alt}: alış ${kurOkunan(alis)}, satış ${kurOkunan(satis)}`;
  if (manualSpoken) return `${rates}, ${manualSpoken}`;
  return change === null ? rates : `${rates}, ${degisimOkunan(change)}`;
}

interface Look {
  large: boolean;
  colors: Palette;
}

function Change({ change, large, colors }: Look & { change: number }) {
  const yon = degisimYonu(change);
  const [sign, color] = yon > 0 ? ['▲', colors.up] : yon < 0 ? ['▼', colors.down] : ['•', colors.inkFaint];
  return (
    <Text numberOfLines={1} style={[styles.note, large && styles.largeNote, styles.bold, { color }]}>
      <Text style={{ color: colors.inkFaint }}>bugün </Text>
      {`${sign} %${yuzdeYaz(change)}`}
    </Text>
  );
}

function Rate({ text, large, style }: { text: string; large: boolean; style: object }) {
  return (
    <FittingText minScale={0.7} style={[styles.rate, style, large && styles.largeRate]}>
      {text}
    </FittingText>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 9,
  },
  twoLines: { flexWrap: 'wrap', rowGap: 4, paddingVertical: 14 },
  identity: { flexGrow: 1, flexShrink: 1, flexBasis: 0, flexDirection: 'row', alignItems: 'center', gap: 10 },
  wholeLine: { flexBasis: '100%' },
  badge: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  symbol: { color: '#ffffff', fontSize: 12, fontWeight: '800' },
  names: { flex: 1 },
  // The line heights leave room for the dot of the "İ", which a single clipped line would lose.
  name: { fontSize: 15, lineHeight: 19, fontWeight: '700' },
  largeName: { fontSize: 21, lineHeight: 28 },
  detail: { fontSize: 11.5, lineHeight: 15 },
  largeDetail: { fontSize: 13, lineHeight: 18 },
  note: { fontSize: 11.5, lineHeight: 15, fontWeight: '600', fontVariant: ['tabular-nums'] },
  largeNote: { fontSize: 13.5, lineHeight: 19 },
  bold: { fontWeight: '700' },
  // Right-aligned figures leave the first column's left side blank; a long note may reach into it.
  rates: { flexDirection: 'row', marginLeft: -32 },
  ratesBelow: {
    marginLeft: 0,
    flexGrow: 1,
    maxWidth: '100%',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    rowGap: 4,
  },
  column: { minWidth: 84, gap: 2 },
  // Padding, not a gap: rates that outgrow their columns stay apart, and two columns still fit a narrow phone.
  columnBelow: { paddingLeft: 12 },
  largeColumn: { minWidth: 130 },
  rate: { fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'right' },
  buy: { fontSize: 14 },
  sell: { fontSize: 15 },
  largeRate: { fontSize: 24, lineHeight: 30 },
});
