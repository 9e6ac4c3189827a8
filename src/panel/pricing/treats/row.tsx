import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { ikramHanesi } from '@/core/bill/amounts';
import type { Yon } from '@/core/bill/types';
import { fixed } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';
import { hucreyeYaz, type IkramGirdisi, type IkramHucresi, type IkramSatiri, YONLER } from './draft';

export function TableHead() {
  return (
    <View style={styles.row}>
      {['ÜRÜN', 'SATIŞ ±', 'ALIŞ ±'].map((text, i) => (
        <PanelText key={text} tone="inkDim" style={[styles.head, i === 0 ? styles.name : styles.headOfSide]}>
          {text}
        </PanelText>
      ))}
    </View>
  );
}

interface Props {
  row: IkramSatiri;
  cell: (row: IkramSatiri, yon: Yon) => IkramHucresi;
  onChange: (code: string, yon: Yon, girdi: IkramGirdisi) => void;
}

export function TreatRow(props: Props) {
  const { name, birim } = props.row;
  return (
    <View style={styles.row}>
      <View style={styles.name}>
        <PanelText numberOfLines={2} style={styles.product}>
          {name}
        </PanelText>
        <PanelText tone="inkDim" style={styles.small}>
          {birim}
        </PanelText>
      </View>
      {YONLER.map((yon) => (
        <Cell key={yon} {...props} yon={yon} />
      ))}
    </View>
  );
}

const MINUS = { color: '#9c2b20', backgroundColor: '#fbe4e0' };
const PLUS = { color: '#1d6b41', backgroundColor: '#def3e6' };

function Cell({ row, yon, cell, onChange }: Props & { yon: Yon }) {
  const { colors } = useApp();
  const { isaret, metin, deger, hatali, caption } = cell(row, yon);
  const side = `${row.name} ${yon === 'satis' ? 'satış' : 'alış'}`;
  const { color, backgroundColor } = isaret < 0 ? MINUS : PLUS;
  const borderColor = hatali ? colors.down : deger !== 0 ? fixed.gold : colors.hair;
  return (
    <View style={styles.side}>
      <View style={[styles.cell, { borderColor, backgroundColor: colors.card }]}>
        <Pressable
          role="button"
          aria-label={`${side} işareti: ${isaret < 0 ? 'eksi' : 'artı'}`}
          accessibilityHint="İşareti değiştirir"
          onPress={() => onChange(row.code, yon, { isaret: isaret < 0 ? 1 : -1, metin })}
          style={[styles.sign, { backgroundColor }]}
        >
          <PanelText style={[styles.signText, { color }]}>{isaret < 0 ? '−' : '+'}</PanelText>
        </Pressable>
        <TextInput
          aria-label={`${side} ikramı, ${row.birim}`}
          placeholder="0"
          placeholderTextColor={colors.inkFaint}
          keyboardType={ikramHanesi(row.code) > 0 ? 'decimal-pad' : 'number-pad'}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          value={metin}
          onChangeText={(typed) => onChange(row.code, yon, hucreyeYaz(row.code, { isaret, metin }, typed))}
          style={[styles.input, panelStyles.noRing, { color: colors.ink }]}
        />
        <PanelText aria-hidden tone="inkDim" style={styles.lira}>
          ₺
        </PanelText>
      </View>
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
  head: { fontSize: 11, fontWeight: '700', letterSpacing: 0.6 },
  headOfSide: { flex: 3, textAlign: 'center' },
  name: { flex: 2, paddingTop: 2 },
  product: { fontSize: 13.5, fontWeight: '700' },
  small: { fontSize: 11 },
  side: { flex: 3, gap: 3 },
  cell: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 10, overflow: 'hidden' },
  sign: { width: 34, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  signText: { fontSize: 18, fontWeight: '800' },
  input: { flex: 1, minWidth: 0, minHeight: 42, paddingHorizontal: 3, fontSize: 16, textAlign: 'right' },
  lira: { fontSize: 13, paddingRight: 6 },
  caption: { textAlign: 'right', fontVariant: ['tabular-nums'] },
});
