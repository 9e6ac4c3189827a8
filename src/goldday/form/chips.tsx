import { Pressable, StyleSheet, View } from 'react-native';
import { Metin, shared } from '@/goldday/kit';
import { useApp } from '@/shell/state/use-app';

interface Props<K> {
  /** The spoken name of the choice. */
  label: string;
  options: readonly { k: K; ad: string }[];
  value: K;
  onChange: (value: K) => void;
  /** In one row, each as wide as the others. */
  equal?: boolean;
}

/** One of a few. */
export function Chips<K extends string>({ label, options, value, onChange, equal }: Props<K>) {
  const { colors } = useApp();
  return (
    <View role="radiogroup" aria-label={label} style={[styles.chips, !equal && styles.wrap]}>
      {options.map(({ k, ad }) => {
        const chosen = k === value;
        return (
          <Pressable
            key={k}
            role="radio"
            aria-checked={chosen}
            accessibilityState={{ selected: chosen }}
            onPress={() => onChange(k)}
            style={({ pressed }) => [
              styles.chip,
              equal ? styles.equal : styles.own,
              chosen
                ? { backgroundColor: colors.accent, borderColor: colors.accent }
                : { backgroundColor: colors.card, borderColor: colors.hair },
              pressed && shared.pressed,
            ]}
          >
            <Metin size={13.5} bold center color={chosen ? 'card' : 'inkDim'} maxFontSizeMultiplier={1.2}>
              {ad}
            </Metin>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: 8 },
  wrap: { flexWrap: 'wrap' },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    borderRadius: 13,
    borderWidth: 1,
    paddingVertical: 6,
  },
  own: { flexGrow: 1, paddingHorizontal: 10 },
  equal: { flex: 1, paddingHorizontal: 4 },
});
