import { StyleSheet, Text, View } from 'react-native';
import type { KaynakModu } from '@/core/gold/replies/parts';
import { Press } from '@/ui/controls/press';
import { useFR } from '../kit/colors';
import { ToolBadge } from '../kit/marks';
import { SERIF } from '../kit/type';
import { canTake, currentSource, KAYNAKLAR, type Known, saglikYazi } from './rules/sources';

interface Props {
  mod: KaynakModu;
  known: Known;
  now: number;
  chosen: boolean;
  locked: boolean;
  onChoose: (mod: KaynakModu) => void;
}

export function SourceCard({ mod, known, now, chosen, locked, onChoose }: Props) {
  const fr = useFR();
  const onAir = mod === currentSource(known);
  const health = saglikYazi(mod, known, now);
  return (
    <Press
      role="radio"
      aria-checked={chosen}
      disabled={locked || !canTake(mod, known)}
      dim={{ disabled: 1 }}
      onPress={() => onChoose(mod)}
      style={[
        styles.card,
        chosen
          ? { borderColor: fr.altinKenar, backgroundColor: fr.secZemin }
          : { borderColor: fr.cizgi, backgroundColor: fr.kart },
      ]}
    >
      <View style={styles.head}>
        <Text style={[styles.name, { color: fr.ad }]}>{KAYNAKLAR[mod].ad}</Text>
        {onAir && <ToolBadge text="şu an yayında" look="same" />}
      </View>
      <Text style={[styles.about, { color: fr.soluk }]}>{KAYNAKLAR[mod].aciklama}</Text>
      <Text style={[styles.health, { color: health.good ? fr.yesil : fr.kirmizi }]}>● {health.text}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1.5, borderRadius: 14, paddingHorizontal: 13, paddingVertical: 10, gap: 3 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
  },
  name: { fontFamily: SERIF, fontSize: 17, fontWeight: '700' },
  about: { fontSize: 13, lineHeight: 17 },
  health: { fontSize: 12.5, fontWeight: '600' },
});
