import { StyleSheet, Text, View } from 'react-native';
import { tl } from '@/core/gold/texts';
import { Announced } from '@/ui/accessibility/announced';
import { Press } from '@/ui/controls/press';
import { InSight } from '@/ui/sheet/sheet-scroll';
import { FittingText } from '@/ui/text/fitting-text';
import { TusIzgara } from '../keypad/grid';
import { useFR } from '../kit/colors';
import { BolumEt } from '../kit/marks';
import { RAKAM } from '../kit/type';
import { type HasEntry, pressKey, setYazmac, stepBy, tamponGoster } from './rules/manual-has';
import type { Comparison } from './rules/sources';

const BOXES = [
  { side: 'satis', title: 'HAS SATIŞ ₺', spoken: 'Has satış' },
  { side: 'alis', title: 'HAS ALIŞ ₺', spoken: 'Has alış' },
] as const;

interface Props {
  entry: HasEntry;
  /** The prices on air and after the switch: the keypad pushes their table out of sight. */
  lists: Comparison | null;
  error: string | null;
  locked: boolean;
  onChange: (change: (entry: HasEntry) => HasEntry) => void;
}

export function ManualPanel({ entry, lists, error, locked, onChange }: Props) {
  const fr = useFR();
  const [before, after] = [lists?.once?.ceyrek.alis, lists?.sonra?.ceyrek.alis];
  const { tampon, yazmac, note } = entry;
  const change = (how: (entry: HasEntry) => HasEntry) => {
    if (!locked) onChange(how);
  };
  return (
    <InSight style={styles.panel}>
      <View style={styles.boxes}>
        {BOXES.map(({ side, title, spoken }) => (
          <Press
            key={side}
            spoken={`${spoken} ${tamponGoster(tampon[side])}, tuş takımıyla düzenle`}
            aria-selected={side === yazmac}
            disabled={locked}
            onPress={() => change((old) => setYazmac(old, side))}
            style={[
              styles.box,
              side === yazmac
                ? { borderColor: fr.altinKenar, backgroundColor: fr.taslakZemin }
                : { borderColor: fr.cizgi, backgroundColor: fr.duzenleZemin },
            ]}
          >
            <BolumEt fr={fr}>{title}</BolumEt>
            <FittingText style={[styles.value, RAKAM, { color: fr.rakam }]}>
              {tamponGoster(tampon[side])}
            </FittingText>
          </Press>
        ))}
      </View>
      {note !== '' && <Text style={[styles.note, { color: fr.soluk }]}>{note}</Text>}
      {/* The error comes and goes with every other digit; the keys must not move under the finger. */}
      {(error !== null || yazmac !== null) && (
        <View>
          <Text aria-hidden style={styles.room}>
            {'\u00a0'}
          </Text>
          {error === null && before && after && (
            <FittingText style={[StyleSheet.absoluteFill, styles.room, RAKAM, { color: fr.rakam }]}>
              {`Çeyrek ${tl(before)} → ${tl(after)}`}
            </FittingText>
          )}
          {error !== null && (
            <Announced text={error} style={StyleSheet.absoluteFill}>
              <FittingText style={[styles.room, { color: fr.kirmizi }]}>{error}</FittingText>
            </Announced>
          )}
        </View>
      )}
      {yazmac !== null && (
        <TusIzgara
          fr={fr}
          tus={(key) => change((old) => pressKey(old, key))}
          virgulKapali={false}
          eksi={{ metin: '−1', etiket: '1 lira azalt', fn: () => change((old) => stepBy(old, -1)) }}
          arti={{ metin: '+1', etiket: '1 lira artır', fn: () => change((old) => stepBy(old, 1)) }}
          sonraki={{
            metin: 'Sonraki ›',
            etiket: yazmac === 'satis' ? 'Sonraki: has alış' : 'Sonraki: has satış',
            fn: () => change((old) => setYazmac(old, old.yazmac === 'satis' ? 'alis' : 'satis')),
          }}
          tamam={{ metin: 'Tamam', fn: () => change((old) => setYazmac(old, null)) }}
        />
      )}
    </InSight>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 6 },
  boxes: { flexDirection: 'row', gap: 8 },
  box: { flex: 1, borderWidth: 1.5, borderRadius: 14, paddingHorizontal: 12, paddingVertical: 9, gap: 2 },
  value: { fontSize: 24 },
  note: { fontSize: 13 },
  room: { fontSize: 13.5, fontWeight: '600' },
});
