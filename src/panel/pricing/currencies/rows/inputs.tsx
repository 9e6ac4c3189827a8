import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { finiteNumber } from '@/core/base/readers';
import { kurYaz } from '@/core/rates/format';
import { elleMetinTemizle } from '@/core/rates/manual';
import type { DovizKipi } from '@/core/rates/record';
import { adimYazi, DOVIZ_YUVARLA_ADIMLARI, farkUygula } from '@/core/rates/spreads';
import { trBuyuk } from '@/core/text/turkish';
import { unlessFull } from '@/core/text/typed';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Badge } from '@/ui/badge';
import { Choices } from '@/ui/controls/chip';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { AmountBox, SignKey } from '../../amount-box';
import { type FarkGirdisi, farkMetniTemizle, farkSayisi } from '../draft';

export const KIP_ADLARI = { canli: 'Canlı + fark', elle: 'Elle fiyat' } as const;

interface Control {
  kurAd: string;
  kilitli: boolean;
  hatali?: boolean;
}

/** One of two boxes side by side, or one above the other where a rate would be cut. */
function Side({ caption, children }: { caption: string; children: ReactNode }) {
  const scale = Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE);
  return (
    <View style={[styles.side, { flexBasis: 90 * scale }]}>
      <Caption>{caption}</Caption>
      {children}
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
  const eksi = girdi.isaret < 0;
  const fark = farkSayisi(girdi);
  const piyasa = finiteNumber(ham);
  const yeni = piyasa === null ? null : (sonuc ?? farkUygula(piyasa, fark));
  return (
    <Side caption={`${trBuyuk(etiket)} FARKI`}>
      <AmountBox
        aria-label={`${kurAd} ${etiket} farkı, Türk lirası`}
        placeholder="0,000"
        selectTextOnFocus
        value={girdi.metin}
        maxLength={8}
        onChangeText={(typed) => {
          const { metin, isaret } = farkMetniTemizle(typed);
          degis({ metin: unlessFull(girdi.metin, typed, metin), isaret: isaret ?? girdi.isaret });
        }}
        before={
          <SignKey
            minus={eksi}
            spoken={`${kurAd} ${etiket} farkının işareti ${eksi ? 'eksi' : 'artı'}; değiştirmek için dokun`}
            disabled={kilitli}
            onPress={() => degis({ ...girdi, isaret: eksi ? 1 : -1 })}
          />
        }
        gold={fark !== 0}
        locked={kilitli}
        wrong={hatali}
      />
      <PanelText tone="inkDim" style={styles.result}>
        {piyasa === null ? 'piyasa verisi yok' : `${kurYaz(piyasa)} ${yeni === piyasa ? '· değişmez' : '→ '}`}
        {yeni !== piyasa && (
          <PanelText tone="accent" style={panelStyles.bold}>
            {kurYaz(yeni)}
          </PanelText>
        )}
      </PanelText>
    </Side>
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
    <Side caption={trBuyuk(etiket)}>
      <AmountBox
        aria-label={`${kurAd} ${etiket} fiyatı, Türk lirası`}
        placeholder="0,000"
        selectTextOnFocus
        value={metin}
        maxLength={9}
        onChangeText={(typed) => degis(unlessFull(metin, typed, elleMetinTemizle(typed)))}
        gold={degisti}
        locked={kilitli}
        wrong={hatali}
      />
    </Side>
  );
}

export function YuvarlaSecici(props: Control & { deger: number; degis: (adim: number) => void }) {
  const { kurAd, deger, degis, kilitli, hatali } = props;
  const { colors } = useTheme();
  return (
    <View style={styles.labelled}>
      <Caption>YUVARLAMA</Caption>
      <Choices
        even
        look="bordo"
        label={`${kurAd} yuvarlama adımı`}
        options={DOVIZ_YUVARLA_ADIMLARI.map((adim) => ({
          key: adim,
          label: adimYazi(adim),
          spoken: adim > 0 ? `${adimYazi(adim)} lira adımla yuvarla` : 'Yuvarlama yok',
        }))}
        value={deger}
        onChange={degis}
        disabled={kilitli}
        dim={{ disabled: 0.7 }}
        chipStyle={hatali && { borderColor: colors.down }}
      />
    </View>
  );
}

export function KipSecici(props: Control & { deger: DovizKipi; sec: (kip: DovizKipi) => void }) {
  const { kurAd, deger, sec, kilitli } = props;
  return (
    <Choices
      even
      look="bordo"
      label={`${kurAd} fiyatlama biçimi`}
      options={(['canli', 'elle'] as const).map((kip) => ({
        key: kip,
        label: KIP_ADLARI[kip],
        spoken: `${kurAd}: ${KIP_ADLARI[kip]}`,
      }))}
      value={deger}
      onChange={(kip) => kip !== deger && sec(kip)}
      disabled={kilitli}
      dim={{ disabled: 0.6 }}
    />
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
  side: { flexGrow: 1, flexShrink: 1, gap: 4 },
  labelled: { gap: 4 },
  result: { fontSize: 11.5, fontVariant: ['tabular-nums'] },
});
