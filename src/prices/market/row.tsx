import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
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
import { useTwoLines } from '@/prices/gold/row';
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

/** One quote of the live market. The list is drawn every second; a row only when it would look different. */
export const SatirIc = memo(function SatirIc({ k, grup, colors, soluk, rozet, buyuk }: Props) {
  const twoLines = useTwoLines();
  const { ad, alt, hane } = gorunum(k, grup);
  const symbol = simgeBul(k, grup);
  const change = degisimBul(k);
  const range = ydMetni(k, hane);
  const value = (amount: number | null, withSign: boolean) =>
    amount === null ? '—' : degerYaz(amount, k.birim, hane, withSign);
  return (
    <View
      accessible
      role="group"
      aria-label={satirOkunusu(k, grup, rozet)}
      style={[
        styles.row,
        twoLines && styles.twoLines,
        { borderBottomColor: colors.cardEdge },
        soluk && styles.soluk,
      ]}
    >
      <View style={[styles.identity, twoLines && styles.wholeLine]}>
        <View style={[styles.rozet, { backgroundColor: symbol.renk }]}>
          <Text allowFontScaling={false} style={[styles.symbol, symbol.yazi.length > 2 && styles.longSymbol]}>
            {symbol.yazi}
          </Text>
        </View>
        <View style={styles.names}>
          <FittingText
            numberOfLines={2}
            minScale={0.85}
            style={[styles.name, buyuk && styles.largeName, { color: colors.accent }]}
          >
            {trBuyuk(ad)}
          </FittingText>
          {alt !== '' && (
            <Text
              numberOfLines={2}
              style={[styles.detail, buyuk && styles.largeDetail, { color: colors.inkFaint }]}
            >
              {alt}
            </Text>
          )}
          {change && <ChangeLine change={change} colors={colors} buyuk={buyuk} />}
          {rozet && (
            <View style={styles.age}>
              <Icon name="time-outline" size={buyuk ? 13 : 11} color={colors.inkFaint} />
              <Text style={[styles.detail, buyuk && styles.largeDetail, { color: colors.inkFaint }]}>
                {rozet}
              </Text>
            </View>
          )}
        </View>
      </View>
      <View style={[styles.values, twoLines && styles.valuesBelow]}>
        <View style={[styles.columns, twoLines && styles.wrapped]}>
          <Column label="ALIŞ" text={value(k.alis, false)} color={colors.inkDim} buyuk={buyuk} />
          <Column label="SATIŞ" text={value(k.satis, true)} color={colors.num} buyuk={buyuk} />
        </View>
        {range && (
          <Text style={[styles.range, buyuk && styles.largeRange, { color: colors.inkFaint }]}>{range}</Text>
        )}
      </View>
    </View>
  );
}, sameRow);

function sameRow({ k: before, ...a }: Props, { k: after, ...b }: Props): boolean {
  return (
    ayniKalem(before, after) &&
    (Object.keys(a) as (keyof typeof a)[]).every((name) => Object.is(a[name], b[name]))
  );
}

interface ChangeProps {
  change: Degisim;
  colors: Palette;
  buyuk: boolean;
}

function ChangeLine({ change: { yon, oran }, colors, buyuk }: ChangeProps) {
  const [sign, color] = yon > 0 ? ['▲', colors.up] : yon < 0 ? ['▼', colors.down] : ['•', colors.inkFaint];
  return (
    <Text numberOfLines={1} style={[styles.change, buyuk && styles.largeChange, { color }]}>
      {`${sign} %${oran}`}
    </Text>
  );
}

interface ColumnProps {
  buyuk: boolean;
  label: string;
  text: string;
  color: string;
}

function Column({ label, text, color, buyuk }: ColumnProps) {
  return (
    <PriceColumn label={label} large={buyuk} style={[styles.column, buyuk && styles.largeColumn]}>
      <FittingText minScale={0.7} style={[styles.value, buyuk && styles.largeValue, { color }]}>
        {text}
      </FittingText>
    </PriceColumn>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 62,
    paddingVertical: 9,
    borderBottomWidth: 1,
  },
  twoLines: { flexWrap: 'wrap', rowGap: 4, paddingVertical: 14 },
  soluk: { opacity: 0.5 },
  identity: { flexGrow: 1, flexShrink: 1, flexBasis: 0, flexDirection: 'row', alignItems: 'center', gap: 10 },
  wholeLine: { flexBasis: '100%' },
  rozet: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  symbol: { color: '#ffffff', fontSize: 12, fontWeight: '800' },
  longSymbol: { fontSize: 10 },
  names: { flex: 1 },
  // The line heights leave room for the dot of the "İ", which a clipped line would lose.
  name: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  largeName: { fontSize: 21, lineHeight: 28 },
  detail: { fontSize: 11.5, lineHeight: 16 },
  largeDetail: { fontSize: 13, lineHeight: 18 },
  change: { fontSize: 11.5, lineHeight: 16, fontWeight: '700', fontVariant: ['tabular-nums'] },
  largeChange: { fontSize: 13.5, lineHeight: 19 },
  age: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  // Wide prices shrink before the name loses its place.
  values: { alignItems: 'flex-end', gap: 2, maxWidth: '62%' },
  valuesBelow: { flexGrow: 1, maxWidth: '100%' },
  columns: { flexDirection: 'row', columnGap: 8, maxWidth: '100%' },
  wrapped: { flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 12, rowGap: 4 },
  column: { minWidth: 84, flexShrink: 1, gap: 1 },
  largeColumn: { minWidth: 130 },
  value: {
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    textAlign: 'right',
  },
  largeValue: { fontSize: 24, lineHeight: 30 },
  range: { fontSize: 11, lineHeight: 15, fontVariant: ['tabular-nums'], textAlign: 'right' },
  largeRange: { fontSize: 13, lineHeight: 18 },
});
