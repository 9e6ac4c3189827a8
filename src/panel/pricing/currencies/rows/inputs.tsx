import type { ReactNode } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { finiteNumber } from '@/core/base/readers';
import { kurYaz } from '@/core/rates/format';
import { elleMetinTemizle } from '@/core/rates/manual';
import type { DovizKipi } from '@/core/rates/record';
import { adimYazi, DOVIZ_YUVARLA_ADIMLARI, farkUygula } from '@/core/rates/spreads';
import { trBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Badge } from '@/ui/badge';
import { Caption } from '@/ui/text/caption';
import { type FarkGirdisi, farkMetniTemizle, farkSayisi } from '../draft';

export const KIP_ADLARI = { canli: 'Canlı + fark', elle: 'Elle fiyat' } as const;

interface Control {
  kurAd: string;
  kilitli: boolean;
  hatali?: boolean;
}

type AmountProps = Omit<Control, 'kurAd'> & TextInputProps & { gold: boolean; before?: ReactNode };

function Amount({ kilitli, hatali, gold, before, ...input }: AmountProps) {
  const { colors } = useApp();
  const borderColor = hatali ? colors.down : gold ? fixed.gold : colors.hair;
  return (
    <View style={[styles.box, { borderColor, backgroundColor: colors.card }, kilitli && styles.locked]}>
      {before}
      <TextInput
        keyboardType="decimal-pad"
        placeholder="0,000"
        placeholderTextColor={colors.inkFaint}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        selectTextOnFocus
        editable={!kilitli}
        style={[styles.input, panelStyles.noRing, { color: colors.ink }]}
        {...input}
      />
      <PanelText aria-hidden tone="inkFaint" style={styles.lira}>
        ₺
      </PanelText>
    </View>
  );
}

interface FarkProps extends Control {
  etiket: string;
  girdi: FarkGirdisi;
  ham?: number;
  sonuc?: number;
  degis: (girdi: FarkGirdisi) => void;
}

export function FarkKutusu({ kurAd, etiket, girdi, ham, sonuc, degis, kilitli, hatali }: FarkProps) {
  const { colors } = useApp();
  const eksi = girdi.isaret < 0;
  const fark = farkSayisi(girdi);
  const piyasa = finiteNumber(ham);
  const yeni = piyasa === null ? null : (sonuc ?? farkUygula(piyasa, fark));
  const sign = (
    <Pressable
      role="button"
      aria-label={`${kurAd} ${etiket} farkının işareti ${eksi ? 'eksi' : 'artı'}; değiştirmek için dokun`}
      disabled={kilitli}
      hitSlop={4}
      onPress={() => degis({ ...girdi, isaret: eksi ? 1 : -1 })}
      style={[styles.sign, { backgroundColor: `${eksi ? colors.down : colors.up}1f` }]}
    >
      <PanelText tone={eksi ? 'down' : 'up'} style={styles.signText}>
        {eksi ? '−' : '+'}
      </PanelText>
    </Pressable>
  );
  return (
    <View style={styles.side}>
      <Caption>{trBuyuk(etiket)} FARKI</Caption>
      <Amount
        aria-label={`${kurAd} ${etiket} farkı, Türk lirası`}
        value={girdi.metin}
        maxLength={8}
        onChangeText={(typed) => {
          const { metin, isaret } = farkMetniTemizle(typed);
          degis({ metin, isaret: isaret ?? girdi.isaret });
        }}
        before={sign}
        gold={fark !== 0}
        kilitli={kilitli}
        hatali={hatali}
      />
      <PanelText tone="inkDim" style={styles.result}>
        {piyasa === null ? 'piyasa verisi yok' : `${kurYaz(piyasa)} ${yeni === piyasa ? '· değişmez' : '→ '}`}
        {yeni !== piyasa && (
          <PanelText tone="accent" style={panelStyles.bold}>
            {kurYaz(yeni)}
          </PanelText>
        )}
      </PanelText>
    </View>
  );
}

interface ElleProps extends Control {
  etiket: string;
  metin: string;
  degis: (metin: string) => void;
  degisti: boolean;
}

export function ElleKutusu({ kurAd, etiket, metin, degis, kilitli, hatali, degisti }: ElleProps) {
  return (
    <View style={styles.side}>
      <Caption>{trBuyuk(etiket)}</Caption>
      <Amount
        aria-label={`${kurAd} ${etiket} fiyatı, Türk lirası`}
        value={metin}
        maxLength={9}
        onChangeText={(typed) => degis(elleMetinTemizle(typed))}
        gold={degisti}
        kilitli={kilitli}
        hatali={hatali}
      />
    </View>
  );
}

interface ChoicesProps extends Omit<Control, 'kurAd'> {
  spoken: string;
  choices: { label: string; spoken: string; selected: boolean; choose: () => void }[];
  lockedOpacity: number;
}

function Choices({ spoken, choices, kilitli, hatali, lockedOpacity }: ChoicesProps) {
  const { colors } = useApp();
  const frame = { borderColor: hatali ? colors.down : colors.hair, backgroundColor: colors.card };
  return (
    <View
      role="radiogroup"
      aria-label={spoken}
      style={[styles.choices, frame, { opacity: kilitli ? lockedOpacity : 1 }]}
    >
      {choices.map((choice) => (
        <Pressable
          key={choice.label}
          role="radio"
          aria-label={choice.spoken}
          aria-checked={choice.selected}
          disabled={kilitli}
          onPress={() => choice.selected || choice.choose()}
          style={[styles.choice, choice.selected && styles.selected]}
        >
          <PanelText tone="inkDim" style={[styles.choiceText, choice.selected && styles.selectedText]}>
            {choice.label}
          </PanelText>
        </Pressable>
      ))}
    </View>
  );
}

export function YuvarlaSecici(props: Control & { deger: number; degis: (adim: number) => void }) {
  const { kurAd, deger, degis, kilitli, hatali } = props;
  const choices = DOVIZ_YUVARLA_ADIMLARI.map((adim) => ({
    label: adimYazi(adim),
    spoken: adim > 0 ? `${adimYazi(adim)} lira adımla yuvarla` : 'Yuvarlama yok',
    selected: adim === deger,
    choose: () => degis(adim),
  }));
  return (
    <View style={styles.labelled}>
      <Caption>YUVARLAMA</Caption>
      <Choices
        spoken={`${kurAd} yuvarlama adımı`}
        choices={choices}
        kilitli={kilitli}
        hatali={hatali}
        lockedOpacity={0.7}
      />
    </View>
  );
}

export function KipSecici(props: Control & { deger: DovizKipi; sec: (kip: DovizKipi) => void }) {
  const { kurAd, deger, sec, kilitli } = props;
  const choices = (['canli', 'elle'] as const).map((kip) => ({
    label: KIP_ADLARI[kip],
    spoken: `${kurAd}: ${KIP_ADLARI[kip]}`,
    selected: kip === deger,
    choose: () => sec(kip),
  }));
  return (
    <Choices spoken={`${kurAd} fiyatlama biçimi`} choices={choices} kilitli={kilitli} lockedOpacity={0.6} />
  );
}

export function KipEtiketi({ kip }: { kip: DovizKipi }) {
  return (
    <View accessible aria-label={`Fiyatlama biçimi: ${KIP_ADLARI[kip]}`}>
      <Badge label={KIP_ADLARI[kip]} tone={kip === 'elle' ? 'goldDim' : 'inkFaint'} />
    </View>
  );
}

const styles = StyleSheet.create({
  side: { flex: 1, gap: 4 },
  labelled: { gap: 4 },
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  locked: { opacity: 0.7 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingHorizontal: 3,
    paddingVertical: 0,
    fontSize: 16,
    fontWeight: '600',
    textAlign: 'right',
  },
  lira: { fontSize: 13, paddingRight: 7 },
  sign: { width: 34, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  signText: { fontSize: 20, fontWeight: '700' },
  result: { fontSize: 11.5, fontVariant: ['tabular-nums'] },
  choices: { flexDirection: 'row', borderWidth: 1, borderRadius: 12, padding: 2 },
  choice: { flex: 1, minHeight: 38, justifyContent: 'center', borderRadius: 9 },
  selected: { backgroundColor: fixed.bordo },
  choiceText: { fontSize: 13, fontWeight: '600', textAlign: 'center' },
  selectedText: { color: fixed.cream },
});
