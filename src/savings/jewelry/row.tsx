import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { formatTL } from '@/core/text/numbers';
import { useApp } from '@/shell/state/use-app';
import { Field } from '../kit/controls';
import { keepLira, Words } from '../kit/texts';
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
        <Words kind="note">{keepLira(not ? `${not} · ${price}` : price)}</Words>
      </View>
      <View style={styles.controls}>
        <Step sign="−" spoken={`${ad}, azalt`} onPress={() => onStep(-1)} />
        <Field
          selectTextOnFocus
          aria-label={`${ad}, ${birim}`}
          keyboardType="decimal-pad"
          maxFontSizeMultiplier={1.2}
          value={typed ?? miktarYaz(adet).replace(',', '.')}
          onChangeText={onType}
          onBlur={onLeave}
          style={styles.count}
        />
        <Step sign="+" spoken={`${ad}, artır`} onPress={() => onStep(1)} />
      </View>
    </View>
  );
}

function Step({ sign, spoken, onPress }: { sign: string; spoken: string; onPress: () => void }) {
  const { colors } = useApp();
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [styles.step, { backgroundColor: pressed ? colors.hair : colors.appBg2 }]}
    >
      <Text allowFontScaling={false} style={[styles.sign, { color: colors.accent }]}>
        {sign}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 5 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  count: { width: 62, minHeight: 42, paddingHorizontal: 2, fontWeight: '700', textAlign: 'center' },
  step: { width: 40, height: 42, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  sign: { fontSize: 21, fontWeight: '700' },
});
