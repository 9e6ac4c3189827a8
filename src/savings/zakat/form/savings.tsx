import { StyleSheet, View } from 'react-native';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { formatTL } from '@/core/text/numbers';
import { trIlkBuyuk } from '@/core/text/turkish';
import { Card } from '@/ui/card';
import { useTheme } from '@/ui/theme';
import { ReadFailed } from '../../kit/read-failed';
import { Bold, layout, Words } from '../../kit/texts';
import { Tick } from '../../kit/tick';
import type { Saved } from '../../kit/use-saved';
import type { Fiyatlar } from '../../prices';
import type { BirikimHesabi, BirikimSecimi } from '../figures';
import { Line, Section } from '../section';

interface Props {
  saved: Pick<Saved<unknown>, 'failed' | 'loading' | 'reload'>;
  birikim: BirikimHesabi;
  fiyatlar: Fiyatlar;
  niteleyici: string;
  secim: BirikimSecimi;
  onChange: (secim: BirikimSecimi) => void;
}

export function SavingsSection({ saved, birikim, fiyatlar, niteleyici, secim, onChange }: Props) {
  const { colors } = useTheme();
  const { toplam, portfoyIcerik, portfoyDisi, portfoyDovizDahil, portfoyKurNotlari, hamlar, hamDeger } =
    birikim;
  if (saved.failed) {
    return (
      <Section title="Birikimim">
        <ReadFailed saved={saved} />
      </Section>
    );
  }
  const uncounted = portfoyDisi.length > 0 && (
    <Words kind="note" tone="down">
      {`Fiyatı yayınlanmadığı ya da kuru alınamadığı için sayılamayan: ${portfoyDisi.join(' · ')}. Bunları aşağıdaki bölümlere yaz.`}
    </Words>
  );
  if (toplam <= 0) {
    if (!uncounted || fiyatlar.products.length === 0) return null;
    return (
      <Section title="Birikimim">
        <Card>{uncounted}</Card>
      </Section>
    );
  }
  const part = [styles.part, { borderTopColor: colors.hair }];
  return (
    <Section title="Birikimim">
      <Card look={secim.dahil ? 'gold' : 'plain'}>
        <Tick
          text="Birikimlerimi dahil et"
          detail={`${trIlkBuyuk(niteleyici)} alış fiyatıyla değerlendi`}
          checked={secim.dahil}
          onChange={(dahil) => onChange({ ...secim, dahil })}
        >
          <Words kind="amount" maxFontSizeMultiplier={1.15} style={[layout.end, layout.right]}>
            {formatTL(toplam)}
          </Words>
        </Tick>
        {secim.dahil && (
          <View style={part}>
            <Words kind="note" tone="ink">
              <Bold>Bu hesaba dahil edilenler:</Bold>
              {` ${portfoyIcerik.join(' · ')}`}
            </Words>
            {portfoyDovizDahil && fiyatlar.eski && (
              <Words kind="note" tone="goldDim">
                {DOVIZ_ESKI_NOTU}
              </Words>
            )}
            {portfoyKurNotlari.length > 0 && (
              <Words kind="note" tone="goldDim">
                {portfoyKurNotlari.join(' · ')}
              </Words>
            )}
            <Words kind="note">
              Bunları aşağıdaki bölümlere tekrar yazma. Birikimde olmayan altınların varsa onları yaz.
            </Words>
            {uncounted}
          </View>
        )}
        {secim.dahil && hamlar.length > 0 && (
          <View style={part}>
            <Line bold label="Üzerinden yıl geçmeyen" value={formatTL(hamDeger)} />
            {hamlar.map(({ id, ad, deger, kalanGun }) => (
              <View key={id} accessible style={layout.row}>
                <Words kind="note" style={layout.fill}>
                  {`${ad} · ${formatTL(deger)}`}
                </Words>
                <Words kind="note">{`${kalanGun} gün var`}</Words>
              </View>
            ))}
            <Tick
              text="Bunları hesaba katma"
              checked={secim.hamlarHaric}
              onChange={(hamlarHaric) => onChange({ ...secim, hamlarHaric })}
            />
            <Words kind="note">
              Bu kalemler bir yılını doldurmadı. Yıl içinde alınan malın ayrı bir yıl bekleyip beklemeyeceği
              görüşe göre değişir; yaygın kabulde mevcut mala katılır, o yüzden varsayılan olarak hesaba
              dahil.
            </Words>
          </View>
        )}
      </Card>
    </Section>
  );
}

const styles = StyleSheet.create({ part: { gap: 6, paddingTop: 10, borderTopWidth: 1 } });
