import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ikramHanesi } from '@/core/bill/amounts';
import type { Yon } from '@/core/bill/types';
import { tied } from '@/core/text/tied';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Caption } from '@/ui/text/caption';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { AmountBox, SignKey } from '../amount-box';
import { DIRECTIONS, hucreyeYaz, type IkramGirdisi, type IkramHucresi, type IkramSatiri } from './draft';

/** Where three columns would cut an amount, the name takes a line of its own. */
function useColumns() {
  const { width, fontScale } = useWindowDimensions();
  const narrow = width / Math.min(fontScale, MAX_FONT_SCALE) < 270;
  return { row: [styles.row, narrow && styles.wrapping], name: [styles.name, narrow && styles.whole] };
}

export function TableHead() {
  const { row, name } = useColumns();
  return (
    <View style={row}>
      <Caption style={[name, styles.headOfName]}>ÜRÜN</Caption>
      <Caption style={styles.headOfSide}>SATIŞ ±</Caption>
      <Caption style={styles.headOfSide}>ALIŞ ±</Caption>
    </View>
  );
}

interface Props {
  row: IkramSatiri;
  cell: (row: IkramSatiri, yon: Yon) => IkramHucresi;
  locked: boolean;
  onChange: (code: string, yon: Yon, girdi: IkramGirdisi) => void;
}

export function TreatRow(props: Props) {
  const { name, birim } = props.row;
  const columns = useColumns();
  return (
    <View style={columns.row}>
      <View style={columns.name}>
        <PanelText numberOfLines={2} style={styles.product}>
          {tied(name)}
        </PanelText>
        <PanelText tone="inkDim" style={styles.small}>
          {birim}
        </PanelText>
      </View>
      {DIRECTIONS.map((yon) => (
        <Cell key={yon} {...props} yon={yon} />
      ))}
    </View>
  );
}

function Cell({ row, yon, cell, locked, onChange }: Props & { yon: Yon }) {
  const { colors } = useTheme();
  const { isaret, metin, deger, hatali, caption } = cell(row, yon);
  const side = `${row.name} ${yon === 'satis' ? 'satış' : 'alış'}`;
  return (
    <View style={styles.side}>
      <AmountBox
        aria-label={`${side} ikramı, ${row.birim}`}
        placeholder="0"
        keyboardType={ikramHanesi(row.code) > 0 ? 'decimal-pad' : 'number-pad'}
        value={metin}
        onChangeText={(typed) => onChange(row.code, yon, hucreyeYaz(row.code, { isaret, metin }, typed))}
        wrong={hatali}
        gold={deger !== 0}
        locked={locked}
        before={
          <SignKey
            minus={isaret < 0}
            spoken={`${side} işareti: ${isaret < 0 ? 'eksi' : 'artı'}`}
            hint="İşareti değiştirir"
            disabled={locked}
            onPress={() => onChange(row.code, yon, { isaret: isaret < 0 ? 1 : -1, metin })}
          />
        }
      />
      <FittingText
        numberOfLines={hatali ? 2 : 1}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[styles.small, styles.caption, { color: hatali ? colors.down : colors.inkDim }]}
      >
        {caption}
      </FittingText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  wrapping: { flexWrap: 'wrap' },
  whole: { flexBasis: '100%' },
  headOfName: { paddingTop: 0 },
  headOfSide: { flex: 3, textAlign: 'center' },
  name: { flex: 2, paddingTop: 2 },
  product: { fontSize: 13.5, fontWeight: '700' },
  small: { fontSize: 11 },
  side: { flex: 3, gap: 3 },
  caption: { textAlign: 'right', fontVariant: ['tabular-nums'] },
});
