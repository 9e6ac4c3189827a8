// The three kinds of row in the open spreads card.
import { StyleSheet, View } from 'react-native';
import { ToolButton } from '@/panel/gold-settings/kit/button';
import { type FrRenkleri, useFR } from '@/panel/gold-settings/kit/colors';
import { Simge, type SimgeAdi } from '@/panel/gold-settings/kit/icon';
import { parts } from '@/panel/gold-settings/kit/parts';
import { OLCEK } from '@/panel/gold-settings/kit/type';
import { Metin, Note, Tutar } from '@/panel/gold-settings/kit/words';
import type { SabitVerisi } from '@/panel/gold-settings/view/main/spreads';
import { Press } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';

const rowLook = (fr: FrRenkleri, degisti: boolean, first: boolean) => [
  parts.row,
  styles.row,
  {
    backgroundColor: degisti ? fr.satirDegisti : fr.kart,
    borderTopColor: fr.ince,
    borderTopWidth: first ? 0 : 1,
  },
];

interface SabitProps {
  row: SabitVerisi['sabitSatirlari'][number];
  first: boolean;
  /** The way that the price moves, whichever way its spread has to. */
  degis: (yon: 1 | -1) => void;
}

export function SabitSatiri({ row, first, degis }: SabitProps) {
  const fr = useFR();
  return (
    <View style={[rowLook(fr, row.degisti, first), styles.tall]}>
      <View accessible style={parts.fill}>
        <Metin maxFontSizeMultiplier={OLCEK} style={styles.name}>
          {row.etiket}
        </Metin>
        <Note maxFontSizeMultiplier={OLCEK}>{row.formul}</Note>
      </View>
      <Tutar maxFontSizeMultiplier={OLCEK} boyut={16} style={styles.result}>
        {row.sonuc}
      </Tutar>
      <KucukDugme ad="eksi" etiket={row.eksiEtiket} onPress={() => degis(-1)} />
      <KucukDugme ad="arti" etiket={row.artiEtiket} onPress={() => degis(1)} />
    </View>
  );
}

const KucukDugme = ({ ad, etiket, onPress }: { ad: SimgeAdi; etiket: string; onPress: () => void }) => (
  <ToolButton look="step" icon={ad} spoken={etiket} onPress={onPress} style={styles.small} />
);

interface MakasProps {
  row: SabitVerisi['makasSatirlari'][number];
  first: boolean;
  onPress: () => void;
}

export function MakasSatiri({ row, first, onPress }: MakasProps) {
  const fr = useFR();
  return (
    <Press spoken={row.aria} onPress={onPress} style={rowLook(fr, row.degisti, first)}>
      <Metin renk="ad" style={[parts.name, parts.fill, styles.coin]}>
        {row.etiket}
      </Metin>
      <Tutar boyut={16}>{row.deger}</Tutar>
      <FittingText style={[parts.note, styles.sell, { color: fr.soluk }]}>{row.sonuc}</FittingText>
      <Simge ad="sag" boyut={14} renk={fr.ad} />
    </Press>
  );
}

export function YuvarlamaKutusu({
  row,
  onPress,
}: {
  row: SabitVerisi['yuvSatirlari'][number];
  onPress: () => void;
}) {
  const fr = useFR();
  const name = <Metin style={styles.tileName}>{row.ad}</Metin>;
  if (!row.acilir)
    return (
      <View accessible style={[styles.tile, styles.bound, { borderColor: fr.cizgi }]}>
        {name}
        <Note style={styles.binding}>{row.deger}</Note>
      </View>
    );
  return (
    <Press
      spoken={row.etiket}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: fr.zemin, borderColor: fr.cizgi }]}
    >
      {name}
      <Tutar boyut={14}>{row.deger}</Tutar>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, gap: 6, paddingHorizontal: 14, paddingVertical: 4 },
  tall: { minHeight: 56 },
  name: { fontSize: 14.5, fontWeight: '700' },
  result: { width: 60, marginRight: 2, textAlign: 'right' },
  small: { width: 44, height: 44, paddingHorizontal: 0 },
  coin: { fontSize: 15.5 },
  sell: { width: 78, textAlign: 'right' },
  tile: {
    width: '48.5%',
    minHeight: 48,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 4,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  bound: { borderStyle: 'dashed' },
  tileName: { fontSize: 13.5, fontWeight: '600' },
  binding: { fontSize: 12 },
});
