import { StyleSheet, type TextInputProps, View } from 'react-native';
import { formatTL } from '@/core/text/numbers';
import { Field } from '@/ui/controls/field';
import { layout, Words } from '../../kit/texts';

interface Props extends TextInputProps {
  label: string;
  /** In lira, or the words that say why there is none. */
  worth: number | string;
  note?: { metin: string; okunan: string } | null;
}

/** A coin or a currency: its name, how many, and what that comes to. */
export function CountRow({ label, worth, note, ...field }: Props) {
  const priced = typeof worth === 'number';
  return (
    <View style={[layout.row, styles.row]}>
      <Words kind="name" maxFontSizeMultiplier={1.3} style={styles.label}>
        {label}
      </Words>
      <Field figures keyboardType="number-pad" maxFontSizeMultiplier={1.15} style={styles.field} {...field} />
      <View style={styles.worth}>
        <Words
          kind="amount"
          tone={priced && worth > 0 ? 'num' : 'inkFaint'}
          maxFontSizeMultiplier={1.15}
          style={styles.figure}
        >
          {priced ? formatTL(worth) : worth}
        </Words>
        {note && (
          <Words kind="note" tone="goldDim" aria-label={note.okunan} style={layout.right}>
            {note.metin}
          </Words>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  label: { flex: 3 },
  field: { flex: 4 },
  worth: { flex: 5 },
  figure: { fontSize: 14.5, textAlign: 'right' },
});
