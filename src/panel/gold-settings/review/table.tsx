import { StyleSheet, Text, View } from 'react-native';
import { tied } from '@/core/text/tied';
import { FittingText } from '@/ui/text/fitting-text';
import { type FrRenkleri, useFR } from '../kit/colors';
import { ColumnTitle, Table, tableStyles } from '../kit/table';
import { RAKAM } from '../kit/type';
import type { GozdenSatiri } from '../view/pages/review-row';

export function ReviewTable({ satirlar, odaVar }: { satirlar: GozdenSatiri[]; odaVar: boolean }) {
  const fr = useFR();
  const name = { flex: odaVar ? 1.1 : 1.15 };
  return (
    <Table
      titles={
        <>
          <ColumnTitle text="ÜRÜN" style={name} />
          <ColumnTitle text="ALIŞ" style={[styles.price, tableStyles.right]} />
          <ColumnTitle text="SATIŞ" style={[styles.price, tableStyles.right]} />
          {odaVar && <ColumnTitle text="ODA ±" style={[styles.chamber, tableStyles.right]} />}
        </>
      }
    >
      {satirlar.map((satir) => (
        <Satir key={satir.id} satir={satir} fr={fr} name={name} odaVar={odaVar} />
      ))}
    </Table>
  );
}

interface RowProps {
  satir: GozdenSatiri;
  fr: FrRenkleri;
  /** The name's share of the width, where each price has 1. */
  name: { flex: number };
  odaVar: boolean;
}

function Satir({ satir, fr, name, odaVar }: RowProps) {
  const { buyuk, degisti } = satir;
  const backgroundColor = buyuk ? fr.satirBuyuk : degisti ? fr.satirDegisti : undefined;
  const chamber = (text: string, same: boolean) => (
    <FittingText
      style={[styles.difference, tableStyles.right, { color: same ? fr.odaAyniYazi : fr.odaFarkYazi }]}
    >
      {text}
    </FittingText>
  );
  return (
    <View
      role="group"
      aria-label={satir.ad}
      style={[tableStyles.row, { borderTopColor: fr.ince, backgroundColor }]}
    >
      {(buyuk || degisti) && (
        <View style={[styles.edge, { backgroundColor: buyuk ? fr.satirBuyukCizgi : fr.altinKenar }]} />
      )}
      <View style={[styles.name, name]}>
        <Text style={[tableStyles.name, { color: fr.ad }]}>{tied(satir.ad)}</Text>
        {satir.kuralVar && <Text style={[styles.rule, { color: fr.soluk }]}>{tied(satir.kuralYazi)}</Text>}
        {buyuk && (
          <View style={styles.badge}>
            <FittingText style={styles.badgeText}>büyük değişiklik</FittingText>
          </View>
        )}
      </View>
      <Price satir={satir} side="alis" fr={fr} />
      <Price satir={satir} side="satis" fr={fr} />
      {odaVar && (
        <View
          accessible={satir.odaVar}
          aria-label={satir.odaVar ? satir.odaAria : undefined}
          style={styles.chamber}
        >
          {satir.odaVar && satir.odaA !== '' && chamber(satir.odaA, satir.odaAAyni)}
          {satir.odaVar && satir.odaS !== '' && chamber(satir.odaS, satir.odaSAyni)}
        </View>
      )}
    </View>
  );
}

function Price({ satir, side, fr }: { satir: GozdenSatiri; side: 'alis' | 'satis'; fr: FrRenkleri }) {
  const direction = satir[`${side}FarkYon`];
  const color = direction === 'yukari' ? fr.yesil : direction === 'asagi' ? fr.hataYazi : fr.soluk;
  const look =
    side === 'alis' && satir.notlu
      ? [styles.words, { color: fr.soluk }]
      : [styles.amount, { color: fr.rakam }];
  return (
    <View style={styles.price}>
      <FittingText style={[look, tableStyles.right]}>{satir[side]}</FittingText>
      {satir[`${side}Degisti`] && (
        <Text style={[styles.rule, tableStyles.right, { color: fr.soluk }]}>
          <Text style={styles.old}>{satir[`${side}Eski`]}</Text>{' '}
          <Text style={[RAKAM, { color }]}>{satir[`${side}Fark`]}</Text>
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 3 },
  name: { gap: 2 },
  price: { flex: 1 },
  chamber: { width: 50 },
  amount: { ...RAKAM, fontSize: 16.5 },
  words: { fontSize: 13 },
  rule: { fontSize: 11.5, fontVariant: ['tabular-nums'] },
  old: { textDecorationLine: 'line-through' },
  difference: { fontSize: 12, fontWeight: '700', fontVariant: ['tabular-nums'] },
  badge: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: 6,
    paddingHorizontal: 5,
    paddingVertical: 2,
    backgroundColor: '#b03a2e',
  },
  badgeText: { fontSize: 10.5, fontWeight: '700', color: '#ffffff' },
});
