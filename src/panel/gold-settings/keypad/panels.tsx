// What stands in place of the keys: a bound coin's formula, or a question about the typed value.
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Announced } from '@/ui/accessibility/announced';
import { FittingText } from '@/ui/text/fitting-text';
import type { FrRenkleri } from '../kit/colors';
import { Simge } from '../kit/icon';
import { OLCEK, RAKAM } from '../kit/type';
import { useAltinAyar } from '../provider/context';
import type { SayfaVerisi } from '../view/pages/keypad';
import { PanelDugme } from './panel-button';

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
        <PanelDugme fr={fr} tur="ana" yazi={sy.kaynagaGitMetin} onPress={() => d({ tur: 'kaynagaGit' })} />
        <PanelDugme
          fr={fr}
          tur="cizgi"
          yazi={sy.farkDegistirMetin}
          onPress={() => d({ tur: 'sekmeSec', alan: 'fark' })}
        />
        <PanelDugme fr={fr} tur="ince" yazi="Ayrı ayarla" onPress={() => d({ tur: 'ayir', id: sy.secili })} />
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
          {sy.uyariSatir2}
        </FittingText>
      </View>
      {/* Side by side, so that a second tap on "Tamam" or "Sonraki" never lands on the confirmation. */}
      <View style={styles.answers}>
        <Duzelt fr={fr} flex={1} />
        <PanelDugme
          fr={fr}
          tur="kirmizi"
          yazi={sy.uyariOnayMetin}
          onPress={() => d({ tur: 'uyariOnay' })}
          flex={1.7}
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
            <Pressable
              key={deger}
              accessibilityRole="button"
              onPress={() => d({ tur: 'adimSecenek', v: deger })}
              style={({ pressed }) => [
                styles.choice,
                { borderColor: fr.altinKenar, backgroundColor: fr.secZemin },
                pressed && styles.faint,
              ]}
            >
              <FittingText maxFontSizeMultiplier={OLCEK} style={[styles.choiceText, { color: fr.rakam }]}>
                {metin}
              </FittingText>
            </Pressable>
          ))}
        </View>
      </View>
      <Duzelt fr={fr} />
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
      <Duzelt fr={fr} />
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

function Duzelt({ fr, flex }: { fr: FrRenkleri; flex?: number }) {
  const { d } = useAltinAyar();
  return <PanelDugme fr={fr} tur="ana" yazi="Düzelt" flex={flex} onPress={() => d({ tur: 'duzelt' })} />;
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
  choice: {
    flex: 1,
    minHeight: 64,
    paddingHorizontal: 6,
    borderRadius: 12,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  choiceText: { ...RAKAM, fontSize: 24 },
  faint: { opacity: 0.75 },
});
