import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { KuralAlani } from '@/core/gold/types';
import { Press } from '@/ui/controls/press';
import { InSight } from '@/ui/sheet/sheet-scroll';
import { FittingText } from '@/ui/text/fitting-text';
import { OdaRozeti } from '../cards/daily/chamber-badge';
import type { FrRenkleri } from '../kit/colors';
import { OLCEK, RAKAM } from '../kit/type';
import { useAltinAyar } from '../provider/context';
import type { SayfaVerisi } from '../view/pages/keypad';

type Look = 'active' | 'red' | 'locked' | 'plain';

/** The product's four values, and in words what the typed one does. */
export function Yazmaclar({ sy, fr }: { sy: SayfaVerisi; fr: FrRenkleri }) {
  const look = (alan: KuralAlani, locked: boolean): Look => {
    if (alan === sy.aktif) return sy.kirmizi ? 'red' : 'active';
    return locked ? 'locked' : 'plain';
  };
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {sy.aktif !== 'fark' && <Seen />}
        <View style={styles.left}>
          <Register
            fr={fr}
            alan="alis"
            value={sy.alisMetin}
            look={look('alis', sy.alisKilit)}
            selected={sy.alisBasili === 'true'}
            caret={sy.alisImlec}
          />
        </View>
        <View style={styles.right}>
          <Register
            fr={fr}
            alan="milyem"
            value={sy.milyemMetin}
            look={look('milyem', sy.milyemKilit)}
            selected={sy.milyemBasili === 'true'}
            caret={sy.milyemImlec}
          />
        </View>
      </View>
      <View style={styles.row}>
        {sy.aktif === 'fark' && <Seen />}
        <View style={styles.left}>
          <View accessible style={[styles.register, frame(fr, 'locked')]}>
            <Reading fr={fr} caption="SATIŞ ₺" value={sy.satisMetin} size={25} />
          </View>
        </View>
        <View style={styles.right}>
          <Register
            fr={fr}
            alan="fark"
            value={sy.farkMetin}
            look={look('fark', false)}
            selected={sy.farkBasili === 'true'}
            caret={sy.farkImlec}
          />
        </View>
      </View>
      <View style={styles.lines}>
        <Line text={sy.seritMetin} color={sy.seritKirmizi ? fr.kirmizi : fr.soluk} bold={sy.seritKirmizi} />
        <Line text={sy.satisSatiri} color={fr.yazi} />
      </View>
      {sy.odaVar && sy.odaYazi !== '' && (
        <OdaRozeti tur={sy.odaTur} yazi={sy.odaYazi} yukari={sy.odaYukari} asagi={sy.odaAsagi} />
      )}
    </View>
  );
}

/** Brings its row into sight on a short phone, when the user begins to type there. */
const Seen = () => <InSight style={StyleSheet.absoluteFill}>{null}</InSight>;

const FIELDS = {
  alis: { caption: 'ALIŞ ₺', spoken: 'Alış', size: 25 },
  milyem: { caption: 'MİLYEM', spoken: 'Milyem', size: 19 },
  fark: { caption: 'FARK ₺', spoken: 'Fark', size: 19 },
};

/** A thick edge takes its room from the padding, so the digits stand still. */
function frame(fr: FrRenkleri, look: Look): ViewStyle {
  const thick = { borderWidth: 2, paddingHorizontal: 9, paddingVertical: 4 };
  if (look === 'active') return { ...thick, borderColor: fr.altinKenar, backgroundColor: fr.secZemin };
  if (look === 'red') return { ...thick, borderColor: fr.kirmizi, backgroundColor: fr.kirmiziZemin };
  if (look === 'locked')
    return { borderStyle: 'dashed', borderColor: fr.c.inkFaint, backgroundColor: fr.kart };
  return { borderColor: fr.cizgi, backgroundColor: fr.zemin };
}

interface RegisterProps {
  fr: FrRenkleri;
  alan: KuralAlani;
  value: string;
  look: Look;
  selected: boolean;
  caret: boolean;
}

function Register({ fr, alan, value, look, selected, caret }: RegisterProps) {
  const { d } = useAltinAyar();
  const { caption, spoken, size } = FIELDS[alan];
  return (
    <Press
      spoken={`${spoken} ${value}`}
      aria-selected={selected}
      disabled={look === 'locked'}
      dim={{ disabled: 1 }}
      onPress={() => d({ tur: 'sekmeSec', alan })}
      style={[styles.register, frame(fr, look)]}
    >
      <Reading fr={fr} caption={caption} value={value} size={size} caret={caret} red={look === 'red'} />
    </Press>
  );
}

interface ReadingProps {
  fr: FrRenkleri;
  caption: string;
  value: string;
  size: number;
  caret?: boolean;
  red?: boolean;
}

function Reading({ fr, caption, value, size, caret = false, red = false }: ReadingProps) {
  return (
    <>
      <Text maxFontSizeMultiplier={OLCEK} style={[styles.caption, { color: fr.altin }]}>
        {caption}
      </Text>
      <View style={styles.reading}>
        <FittingText
          maxFontSizeMultiplier={OLCEK}
          style={[styles.value, { fontSize: size, color: red ? fr.kirmizi : fr.rakam }]}
        >
          {value}
        </FittingText>
        {caret && <View style={[styles.caret, { height: size - 3, backgroundColor: fr.altinKenar }]} />}
      </View>
    </>
  );
}

function Line({ text, color, bold = false }: { text: string; color: string; bold?: boolean }) {
  return (
    <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.line, { color }, bold && styles.bold]}>
      {text}
    </FittingText>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  row: { flexDirection: 'row', gap: 6 },
  left: { flex: 1.4 },
  right: { flex: 1 },
  register: {
    flexGrow: 1,
    minHeight: 56,
    borderRadius: 12,
    borderWidth: 1,
    paddingHorizontal: 10,
    paddingVertical: 5,
  },
  caption: { fontSize: 10.5, fontWeight: '700', letterSpacing: 1 },
  reading: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  value: { ...RAKAM, flex: 1, textAlign: 'right' },
  // Out of the flow, so that the prices stay in line with each other.
  caret: { position: 'absolute', right: -4, width: 2, borderRadius: 1 },
  lines: { gap: 2 },
  line: { minHeight: 17, fontSize: 13, fontVariant: ['tabular-nums'] },
  bold: { fontWeight: '700' },
});
