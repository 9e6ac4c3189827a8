import { StyleSheet, Text, View } from 'react-native';
import { miktarBicimle } from '@/core/text/numbers';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { type Draft, TAG_PRODUCTS, tagEditorTexts } from './draft';

interface Props {
  draft: Draft;
  change: (fields: Partial<Draft>) => void;
  busy: boolean;
}

/** The price tag: its product, and while one is chosen the amount and the difference to the market. */
export function TagEditor({ draft, change, busy }: Props) {
  const { products } = useApp();
  const { colors } = useTheme();
  const product = products.find(({ code }) => code === draft.kod);
  const texts = tagEditorTexts(draft, product, usePriceLabel()?.metin ?? null);
  const beside = [styles.beside, { color: colors.ink }];
  const sign = (label: string, spoken: string, value: 1 | -1) => (
    <Chip
      role="button"
      disabled={busy}
      look="soft"
      label={label}
      spoken={spoken}
      selected={draft.sign === value}
      onPress={() => change({ sign: value })}
      style={styles.sign}
    />
  );
  return (
    <View style={styles.editor}>
      <Caption role="heading">FİYAT ETİKETİ (İSTEĞE BAĞLI)</Caption>
      <Muted>
        Hikâyede güncel satış fiyatıyla hesaplanıp gösterilir; fiyat değiştikçe kendiliğinden güncellenir.
      </Muted>
      <View style={panelStyles.wrap}>
        {products
          .filter(({ code }) => TAG_PRODUCTS.includes(code))
          .map(({ code, name }) => (
            <Chip
              key={code}
              role="button"
              disabled={busy}
              look="soft"
              label={name}
              selected={code === draft.kod}
              onPress={() => change({ kod: code === draft.kod ? null : code })}
            />
          ))}
      </View>
      {draft.kod && (
        <>
          <View style={styles.row}>
            <View style={styles.field}>
              <Field
                editable={!busy}
                aria-label={`Miktar, ${texts.unit}`}
                placeholder={texts.unit}
                keyboardType="decimal-pad"
                maxLength={7}
                value={draft.miktar}
                onChangeText={(text) => change({ miktar: miktarBicimle(text) })}
              />
            </View>
            <Text style={beside}>{texts.afterAmount}</Text>
          </View>
          <Muted>{texts.market}</Muted>
          <View style={styles.row}>
            {sign('−', 'Eksi', -1)}
            {sign('+', 'Artı', 1)}
            <View style={styles.field}>
              <Field
                editable={!busy}
                aria-label="Fiyat farkı, lira"
                placeholder="0"
                keyboardType="number-pad"
                maxLength={7}
                value={draft.fark}
                onChangeText={(text) => change({ fark: text.replace(/\D/g, '') })}
              />
            </View>
            <Text style={beside}>{texts.afterDifference}</Text>
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { width: 96 },
  sign: { minWidth: 44 },
  beside: { flex: 1, fontSize: 13, fontWeight: '600' },
});
