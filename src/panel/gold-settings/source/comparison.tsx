import { StyleSheet, Text, View } from 'react-native';
import { AD, SIRA } from '@/core/gold/products';
import { tl } from '@/core/gold/texts';
import type { FiyatCifti, UrunId } from '@/core/gold/types';
import { tied } from '@/core/text/tied';
import { FittingText } from '@/ui/text/fitting-text';
import { type FrRenkleri, useFR } from '../kit/colors';
import { ColumnTitle, Table, tableStyles } from '../kit/table';
import { RAKAM } from '../kit/type';
import type { Comparison } from './rules/sources';

interface Props extends Comparison {
  /** Why there is no list after the switch. */
  missing: string;
}

export function ComparisonTable({ once, sonra, missing }: Props) {
  const fr = useFR();
  return (
    <Table
      titles={
        <>
          <ColumnTitle text="ÜRÜN" style={styles.name} />
          <ColumnTitle text="ŞU AN YAYINDA" style={[styles.now, tableStyles.right]} />
          <ColumnTitle text="GEÇİNCE" style={[styles.after, tableStyles.right]} />
        </>
      }
    >
      {SIRA.map((id) => (
        <KarsilastirSatir key={id} id={id} fr={fr} once={once} sonra={sonra} />
      ))}
      {!sonra && (
        <Text style={[styles.missing, { color: fr.soluk, borderTopColor: fr.ince }]}>{missing}</Text>
      )}
    </Table>
  );
}

function KarsilastirSatir({ id, fr, once, sonra }: Comparison & { id: UrunId; fr: FrRenkleri }) {
  const before = once?.[id];
  const after = sonra?.[id];
  const changes = before && after && (before.alis !== after.alis || before.satis !== after.satis);
  const lines = (pair: FiyatCifti | undefined) =>
    !pair ? ['—'] : id === 'a14' ? [tl(pair.satis)] : [tl(pair.alis), tl(pair.satis)];
  const cell = (pair: FiyatCifti | undefined, strong: boolean) => {
    const [first, second] = lines(pair);
    const style = [
      styles.figure,
      tableStyles.right,
      strong ? [RAKAM, { color: fr.rakam }] : { color: fr.soluk },
    ];
    return (
      <View style={strong ? styles.after : styles.now}>
        <FittingText style={style}>{first}</FittingText>
        {second !== undefined && <FittingText style={style}>{second}</FittingText>}
      </View>
    );
  };
  return (
    <View
      accessible
      aria-label={`${AD[id]}: şu an ${lines(before).join(' / ')}, geçince ${lines(after).join(' / ')}`}
      style={[
        tableStyles.row,
        styles.row,
        { borderTopColor: fr.ince },
        changes && { backgroundColor: fr.satirDegisti },
      ]}
    >
      <Text style={[tableStyles.name, styles.name, { color: fr.ad }]}>{tied(AD[id])}</Text>
      {cell(before, false)}
      {cell(after, true)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 5 },
  name: { flex: 1.2 },
  now: { flex: 1.2 },
  after: { flex: 1 },
  figure: { fontSize: 14.5, fontVariant: ['tabular-nums'] },
  missing: { fontSize: 13, padding: 12, borderTopWidth: 1 },
});
