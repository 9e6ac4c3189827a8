import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';
import type { FrRenkleri } from '../kit/colors';
import { Simge } from '../kit/icon';
import { OLCEK } from '../kit/type';
import { useAltinAyar } from '../provider/context';
import type { SayfaVerisi } from '../view/pages/keypad';
import { TusIzgara } from './grid';

/** The field tabs, the rounding steps and the keys. */
export function TusTakimi({ sy, fr }: { sy: SayfaVerisi; fr: FrRenkleri }) {
  const { d } = useAltinAyar();
  const { sekmeler, yuvarlaVar, yuvarlaCipleri, yuvarlaNotVar, yuvarlaNot } = sy;
  const { virgulKapali, eksiMetin, eksiEtiket, artiMetin, artiEtiket, sonrakiEtiket } = sy;
  return (
    <View style={styles.block}>
      <Tabs fr={fr} tabs={sekmeler} onSelect={(alan) => d({ tur: 'sekmeSec', alan })} />
      {yuvarlaVar && <Chips fr={fr} chips={yuvarlaCipleri} onSelect={(a) => d({ tur: 'yuvarlaSec', a })} />}
      {yuvarlaNotVar && (
        <View style={[styles.note, { borderColor: fr.c.inkFaint }]}>
          <Simge ad="bag" renk={fr.altin} />
          <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.noteText, { color: fr.soluk }]}>
            {yuvarlaNot}
          </FittingText>
        </View>
      )}
      <TusIzgara
        fr={fr}
        tus={(k) => d({ tur: 'tus', k })}
        virgulKapali={virgulKapali}
        eksi={{ metin: eksiMetin, etiket: eksiEtiket, fn: () => d({ tur: 'adimla', yon: -1 }) }}
        arti={{ metin: artiMetin, etiket: artiEtiket, fn: () => d({ tur: 'adimla', yon: 1 }) }}
        sonraki={{ metin: 'Sonraki ›', etiket: sonrakiEtiket, fn: () => d({ tur: 'sonraki' }) }}
        tamam={{ metin: 'Tamam', fn: () => d({ tur: 'tamam' }) }}
      />
    </View>
  );
}

type Tab = SayfaVerisi['sekmeler'][number];

interface TabsProps {
  fr: FrRenkleri;
  tabs: Tab[];
  onSelect: (alan: Tab['alan']) => void;
}

function Tabs({ fr, tabs, onSelect }: TabsProps) {
  return (
    <View
      role="radiogroup"
      aria-label="Yazılacak alan"
      style={[styles.tabs, { backgroundColor: fr.tusZemin }]}
    >
      {tabs.map(({ ad, alan, basili }) => (
        <Press
          key={alan}
          role="radio"
          aria-checked={basili === 'true'}
          onPress={() => onSelect(alan)}
          style={[styles.tab, basili === 'true' && { backgroundColor: fr.bordo }]}
        >
          <Text
            maxFontSizeMultiplier={OLCEK}
            style={[styles.tabText, { color: basili === 'true' ? fr.bordoYazi : fr.ad }]}
          >
            {ad}
          </Text>
        </Press>
      ))}
    </View>
  );
}

interface ChipsProps {
  fr: FrRenkleri;
  chips: SayfaVerisi['yuvarlaCipleri'];
  onSelect: (step: number) => void;
}

const CHIP = 44;
const SHEET_MARGINS = 32;

function Chips({ fr, chips, onSelect }: ChipsProps) {
  const { width } = useWindowDimensions();
  const gap = width < 380 ? 3 : 5;
  const caption =
    width < 380 && chips.length > 5 ? { width: 44, fontSize: 11 } : { width: 52, fontSize: 12.5 };
  // On the narrowest phones the caption gives way before a chip gets smaller than a finger.
  const captionFits = caption.width + chips.length * (CHIP + gap) <= width - SHEET_MARGINS;
  return (
    <View role="radiogroup" aria-label="Yuvarlama" style={[styles.chips, { gap }]}>
      {captionFits && (
        <View style={{ width: caption.width }}>
          <FittingText
            maxFontSizeMultiplier={OLCEK}
            style={[styles.caption, { fontSize: caption.fontSize, color: fr.soluk }]}
          >
            Yuvarla
          </FittingText>
        </View>
      )}
      {chips.map(({ metin, etiket, basili, deger }) => (
        <Chip
          key={deger}
          role="radio"
          even
          look="soft"
          label={metin}
          spoken={etiket}
          selected={basili === 'true'}
          onPress={() => onSelect(deger)}
          style={[styles.chip, basili === 'true' && { borderWidth: 2, borderColor: fr.altinKenar }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6 },
  tabs: { flexDirection: 'row', borderRadius: 12 },
  tab: { flex: 1, minHeight: 44, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: 14.5, fontWeight: '700' },
  chips: { flexDirection: 'row', alignItems: 'center' },
  caption: { fontWeight: '600' },
  chip: { minHeight: CHIP, borderRadius: CHIP / 2, paddingHorizontal: 4 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
  },
  noteText: { flex: 1, fontSize: 13 },
});
