import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatTL } from '@/core/text/numbers';
import { Field } from '@/ui/controls/field';
import { Step } from '@/ui/controls/step';
import { Words } from '../kit/texts';
import { miktarYaz } from '../numbers';
import type { TakiSatiri } from './rules';

interface Props {
  satir: TakiSatiri;
  /** What stands in the field while it is being typed in. */
  typed: string | null;
  onType: (text: string) => void;
  onLeave: () => void;
  onStep: (yon: 1 | -1) => void;
}

export function JewelryRow({
  satir: { ad, not, birim, fiyat, adet },
  typed,
  onType,
  onLeave,
  onStep,
}: Props) {
  const { fontScale } = useWindowDimensions();
  const price = fiyat > 0 ? `${formatTL(fiyat)} / ${birim === 'gram' ? 'gr' : 'adet'}` : 'fiyat yok';
  return (
    <View style={styles.row}>
      {/* Where a price no longer fits beside them, the controls go under it. */}
      <View style={{ flexGrow: 1, flexBasis: 98 * fontScale }}>
        <Words kind="name">{ad}</Words>
        <Words kind="note">{not ? `${not} · ${price}` : price}</Words>
      </View>
      <View style={styles.controls}>
        <Step sign="−" spoken={`${ad}, azalt`} onPress={() => onStep(-1)} />
        <Field
          figures
          selectTextOnFocus
          aria-label={`${ad}, ${birim}`}
          keyboardType="decimal-pad"
          maxFontSizeMultiplier={1.2}
          value={typed ?? miktarYaz(adet)}
          onChangeText={onType}
          onBlur={onLeave}
          style={styles.count}
        />
        <Step sign="+" spoken={`${ad}, artır`} onPress={() => onStep(1)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 5 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  count: { width: 60 },
});
