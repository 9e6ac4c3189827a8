import { StyleSheet, Text, View } from 'react-native';
import type { HikayeEtiketi } from '@/core/stories/feed';
import { faded, fixed } from '@/core/theme';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { MAX_SCALE } from './sizes';
import { tagTexts } from './texts';

/** A story's price, from the live board at the moment of viewing. */
export function FiyatEtiketi({ e }: { e: HikayeEtiketi }) {
  const { products } = useApp();
  const label = usePriceLabel();
  const product = products.find(({ code }) => code === e.kod);
  if (!product) return null;
  const { name, amount, note } = tagTexts(e, product, label?.metin ?? null);
  return (
    <View accessible style={styles.pill}>
      <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.name}>
        {name}
      </Text>
      <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.amount}>
        {amount}
      </Text>
      <Text maxFontSizeMultiplier={MAX_SCALE} style={styles.note}>
        {note}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 10,
    rowGap: 2,
    maxWidth: '100%',
    paddingHorizontal: 16,
    paddingVertical: 9,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: faded(fixed.goldBright, 0.7),
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  name: { flexShrink: 1, fontSize: 14, fontWeight: '700', color: '#fff' },
  amount: { fontSize: 20, fontWeight: '800', color: fixed.goldBright, fontVariant: ['tabular-nums'] },
  note: { flexShrink: 1, fontSize: 12, color: 'rgba(255,255,255,0.75)' },
});
