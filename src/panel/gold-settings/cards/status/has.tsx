import { StyleSheet, View } from 'react-native';
import { useFR } from '@/panel/gold-settings/kit/colors';
import { parts } from '@/panel/gold-settings/kit/parts';
import { Note, Tutar } from '@/panel/gold-settings/kit/words';
import type { HasBlogu } from '@/panel/gold-settings/view/main/status';
import { FittingText } from '@/ui/text/fitting-text';

export function HasBlok({
  etiket,
  alis,
  satis,
  alt,
  erisim,
}: HasBlogu & { etiket: string; erisim?: string }) {
  const fr = useFR();
  return (
    <View
      accessible
      role="group"
      aria-label={erisim ?? `${etiket}: alış ${alis}, satış ${satis}`}
      style={styles.block}
    >
      <Note style={styles.label}>{etiket}</Note>
      <View style={parts.row}>
        <HasDeger et="Alış" deger={alis} />
        <HasDeger et="Satış" deger={satis} />
      </View>
      {!!alt && <FittingText style={[parts.note, { color: fr.soluk }]}>{alt}</FittingText>}
    </View>
  );
}

function HasDeger({ et, deger }: { et: string; deger: string }) {
  return (
    <View style={parts.fill}>
      <Note>{et}</Note>
      <Tutar boyut={24}>{deger}</Tutar>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4 },
  label: { fontSize: 11.5, fontWeight: '700', letterSpacing: 1.2 },
});
