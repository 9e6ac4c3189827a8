// What stands in place of the keys: a bound coin's formula, or a question about the typed value.
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { tied } from '@/core/text/tied';
import { Announced } from '@/ui/accessibility/announced';
import { FittingText } from '@/ui/text/fitting-text';
import { ToolButton } from '../kit/button';
import type { FrRenkleri } from '../kit/colors';
import { Simge } from '../kit/icon';
import { OLCEK, RAKAM } from '../kit/type';
import { useAltinAyar } from '../provider/context';
import type { SayfaVerisi } from '../view/pages/keypad';

interface Props {
  sy: SayfaVerisi;
  fr: FrRenkleri;
}

export function BagliPanel({ sy, fr }: Props) {
  const { d } = useAltinAyar();
  return (
    <View style={[styles.panel, { borderWidth: 1, borderColor: fr.kenar, backgroundColor: fr.kart }]}>
      <View style={styles.texts}>
        <Title icon="bag" color={fr.ad} text={sy.bagliBaslik} />
        <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.formula, { color: fr.rakam }]}>
          {sy.bagliFormul}
        </FittingText>
        <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.small, { color: fr.soluk }]}>
          {sy.bagliSatisMetin}
        </FittingText>
      </View>
      <View style={styles.buttons}>
        <ToolButton
          look="main"
          label={sy.kaynagaGitMetin}
          onPress={() => d({ tur: 'kaynagaGit' })}
          style={styles.high}
        />
        <ToolButton
          look="edged"
          label={sy.farkDegistirMetin}
          onPress={() => d({ tur: 'sekmeSec', alan: 'fark' })}
          style={styles.button}
        />
        <ToolButton
          look="thin"
          label="Ayrı ayarla"
          onPress={() => d({ tur: 'ayir', id: sy.secili })}
          style={styles.button}
        />
      </View>
    </View>
  );
}

export function UyariPaneli({ sy, fr }: Props) {
  const { d } = useAltinAyar();
  const title = 'Yanlış tuş olabilir';
  return (
    <Question look={red(fr)} spoken={`${title}. ${sy.uyariSatir1}. ${sy.uyariSatir2}`}>
      <View style={styles.texts}>
        <Title icon="uyari" color={fr.kirmizi} text={title} />
        <FittingText
          numberOfLines={2}
          maxFontSizeMultiplier={OLCEK}
          style={[styles.move, { color: fr.yazi }]}
        >
          {sy.uyariSatir1}
        </FittingText>
        <FittingText
          numberOfLines={2}
          maxFontSizeMultiplier={OLCEK}
          style={[styles.small, styles.semibold, { color: fr.kirmizi }]}
        >
          {tied(sy.uyariSatir2)}
        </FittingText>
      </View>
      {/* Side by side, so that a second tap on "Tamam" or "Sonraki" never lands on the confirmation. */}
      <View style={styles.answers}>
        <Duzelt flex={1} />
        <ToolButton
          look="red"
          label={sy.uyariOnayMetin}
          onPress={() => d({ tur: 'uyariOnay' })}
          style={[styles.high, { flex: 1.7 }]}
        />
      </View>
    </Question>
  );
}

export function AdimPaneli({ sy, fr }: Props) {
  const { d } = useAltinAyar();
  return (
    <Question
      look={{ borderColor: fr.altinKenar, backgroundColor: fr.kart }}
      spoken={`${sy.adimBaslik}. ${sy.adimAlt}`}
    >
      <View style={styles.texts}>
        <Text maxFontSizeMultiplier={OLCEK} style={[styles.title, { color: fr.yazi }]}>
          {sy.adimBaslik}
        </Text>
        <Text maxFontSizeMultiplier={OLCEK} style={[styles.small, { color: fr.soluk }]}>
          {sy.adimAlt}
        </Text>
        <View style={styles.choices}>
          {sy.adimSecenekleri.map(({ metin, deger }) => (
            <ToolButton
              key={deger}
              look="choice"
              label={metin}
              size={24}
              oneLine
              onPress={() => d({ tur: 'adimSecenek', v: deger })}
              style={styles.choice}
            />
          ))}
        </View>
      </View>
      <Duzelt />
    </Question>
  );
}

export function HataPaneli({ sy, fr }: Props) {
  const title = 'Kabul edilmez';
  return (
    <Question look={red(fr)} spoken={`${title}. ${sy.hataMetin}`}>
      <View style={styles.texts}>
        <Title icon="uyari" color={fr.kirmizi} text={title} />
        <Text maxFontSizeMultiplier={OLCEK} style={[styles.reason, { color: fr.yazi }]}>
          {sy.hataMetin}
        </Text>
      </View>
      <Duzelt />
    </Question>
  );
}

const red = (fr: FrRenkleri) => ({ borderColor: fr.kirmizi, backgroundColor: fr.kirmiziZemin });

function Question({ look, spoken, children }: { look: ViewStyle; spoken: string; children: ReactNode }) {
  return (
    <Announced text={spoken}>
      <View role="alert" style={[styles.panel, look]}>
        {children}
      </View>
    </Announced>
  );
}

function Title({ icon, color, text }: { icon: 'bag' | 'uyari'; color: string; text: string }) {
  return (
    <View style={styles.titleRow}>
      <Simge ad={icon} boyut={20} renk={color} />
      <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.title, styles.rest, { color }]}>
        {text}
      </FittingText>
    </View>
  );
}

function Duzelt({ flex }: { flex?: number }) {
  const { d } = useAltinAyar();
  return (
    <ToolButton
      look="main"
      label="Düzelt"
      onPress={() => d({ tur: 'duzelt' })}
      style={[styles.high, { flex }]}
    />
  );
}

const styles = StyleSheet.create({
  panel: {
    minHeight: 310,
    justifyContent: 'space-between',
    gap: 8,
    padding: 12,
    borderRadius: 16,
    borderWidth: 2,
  },
  texts: { gap: 4 },
  buttons: { gap: 8 },
  answers: { flexDirection: 'row-reverse', gap: 8 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 2 },
  title: { ...RAKAM, fontSize: 17 },
  rest: { flex: 1 },
  formula: { ...RAKAM, fontSize: 26 },
  move: { ...RAKAM, fontSize: 20 },
  small: { fontSize: 14, fontVariant: ['tabular-nums'] },
  semibold: { fontWeight: '600' },
  reason: { fontSize: 17, fontWeight: '600' },
  choices: { flexDirection: 'row', gap: 8, marginTop: 12 },
  choice: { flex: 1, minHeight: 64 },
  button: { minHeight: 48 },
  high: { minHeight: 52 },
});
