import { StyleSheet, View } from 'react-native';
import { ekEylemler } from '@/ui/accessibility/long-press';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { layout, Words } from '../kit/texts';
import type { Fiyatlar } from '../prices';
import type { PortfoyKalemi } from '../valuation';
import { rowTexts } from './texts';

interface Props {
  kalem: PortfoyKalemi;
  fiyatlar: Fiyatlar;
  onEdit: (kalem: PortfoyKalemi) => void;
  onDelete: (kalem: PortfoyKalemi) => void;
}

export function VarlikSatiri({ kalem, fiyatlar, onEdit, onDelete }: Props) {
  const { name, detail, age, value, yaklasik, rateNote, profit, spoken } = rowTexts(kalem, fiyatlar);
  const remove = () => onDelete(kalem);
  return (
    <Press
      spoken={spoken}
      hint="Düzenleme formunu açar"
      {...ekEylemler([{ ad: 'Sil', yap: remove }])}
      onPress={() => onEdit(kalem)}
      onLongPress={remove}
    >
      <Card style={styles.card}>
        <View style={[layout.fill, styles.lines]}>
          <Words kind="name">{name}</Words>
          <Words kind="note">{detail}</Words>
          {age !== null && (
            <Words kind="note" tone="inkFaint">
              {age}
            </Words>
          )}
        </View>
        <View style={[layout.end, styles.lines]}>
          <Words kind="amount" style={layout.right}>
            {value}
          </Words>
          {yaklasik && (
            <Words kind="note" tone="inkFaint" style={layout.right}>
              yaklaşık (has karşılığı)
            </Words>
          )}
          {rateNote !== null && (
            <Words kind="note" tone="goldDim" style={layout.right}>
              {rateNote}
            </Words>
          )}
          {profit && (
            <Words kind="note" tone={profit.up ? 'up' : 'down'} style={styles.profit}>
              {profit.text}
            </Words>
          )}
        </View>
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', paddingVertical: 12 },
  lines: { gap: 1 },
  profit: { fontWeight: '700', textAlign: 'right' },
});
