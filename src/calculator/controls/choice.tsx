import { Pressable, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { hafifTitresim } from '@/platform/haptics';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';

interface Props<K> {
  items: readonly { k: K; yazi: string }[];
  deger: K;
  sec(key: K): void;
  soluk?(key: K): boolean;
}

export function Secim<K extends string>({ items, deger, sec, soluk }: Props<K>) {
  const { colors } = useApp();
  return (
    <View role="radiogroup" style={styles.row}>
      {items.map(({ k, yazi }) => {
        const on = k === deger;
        const disabled = soluk?.(k) ?? false;
        return (
          <Pressable
            key={k}
            role="radio"
            aria-label={yazi}
            aria-checked={on}
            disabled={disabled}
            onPress={() => {
              sec(k);
              hafifTitresim();
            }}
            style={[
              styles.option,
              on ? styles.on : { backgroundColor: colors.card, borderColor: colors.hair },
              disabled && styles.dimmed,
            ]}
          >
            <FittingText style={[styles.label, on ? styles.labelOn : { color: colors.ink }]}>
              {yazi}
            </FittingText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  option: {
    flex: 1,
    minHeight: 36,
    borderRadius: 999,
    borderWidth: 1,
    paddingHorizontal: 10,
    justifyContent: 'center',
  },
  on: { backgroundColor: fixed.bordo, borderColor: fixed.bordo },
  dimmed: { opacity: 0.4 },
  label: { fontSize: 13, fontWeight: '600', textAlign: 'center' },
  labelOn: { color: fixed.cream, fontWeight: '800' },
});
