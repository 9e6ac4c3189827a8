import { StyleSheet, View } from 'react-native';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { Card } from '@/ui/card';
import { Field } from '@/ui/controls/field';
import { Bold, layout, Words } from '../../kit/texts';
import { tutarOku } from '../../numbers';
import type { DovizHesabi } from '../figures';
import { type GirdiDegistir, okunurPara, type ParaAlani, paraFormatla, type ZekatGirdisi } from '../inputs';
import { Section } from '../section';
import { CountRow } from './count-row';

const PARA_KUTULARI = [
  { label: 'Nakit / banka', field: 'nakit', help: 'Kasandaki ve hesabındaki para' },
  {
    label: 'Diğer döviz (₺ karşılığı)',
    field: 'doviz',
    help: 'Yukarıdakiler dışındaki dövizler, bugünkü kuruyla',
  },
  { label: 'Alacakların', field: 'alacak', help: 'Tahsil edeceğini umduğun borçlar' },
  { label: 'Ticaret malı', field: 'ticaret', help: 'Satmak için elde tutulan stok, güncel değeriyle' },
] as const;

interface Props {
  girdi: ZekatGirdisi;
  doviz: DovizHesabi;
  change: GirdiDegistir;
}

/** Cash, currencies, receivables and goods; then the debts. */
export function MoneySections({ girdi, doviz, change }: Props) {
  const input = (label: string, field: ParaAlani) => (
    <Field
      aria-label={`${label}, lira`}
      keyboardType="number-pad"
      placeholder="0 ₺"
      value={girdi[field]}
      onChangeText={(text) => change((current) => ({ ...current, [field]: paraFormatla(text) }))}
    />
  );
  const paraKutusu = ({ label, field, help }: (typeof PARA_KUTULARI)[number]) => (
    <View key={field} style={styles.box}>
      <BoxHead label={label} help={help} tutar={tutarOku(girdi[field])} />
      {input(label, field)}
    </View>
  );
  return (
    <>
      <Section
        title="Nakit ve benzeri"
        note="Gümüşün varsa TL karşılığını nakde ekle. Varlığının tamamı gümüşse nisap ölçüsü farklıdır (gümüşün kendi nisabı daha düşüktür) — bu durumda müftülüğe danış."
      >
        {paraKutusu(PARA_KUTULARI[0])}
        <Currencies girdi={girdi} doviz={doviz} change={change} />
        {PARA_KUTULARI.slice(1).map(paraKutusu)}
      </Section>
      <Section
        title="Borçların"
        aside={<ShortAmount tutar={tutarOku(girdi.borc)} tone="down" />}
        note="Zekata esas tutardan düşülür. Oturduğun ev, kullandığın araç ve işini yaptığın aletler zekata girmez — onları yukarıya yazma."
      >
        {input('Borçların', 'borc')}
      </Section>
    </>
  );
}

function Currencies({ girdi, doviz, change }: Props) {
  const type = (kod: string, text: string) =>
    change((current) => ({ ...current, dovizMiktar: { ...current.dovizMiktar, [kod]: paraFormatla(text) } }));
  return (
    <View style={styles.box}>
      <BoxHead
        label="Döviz"
        help="Miktarı yaz; Döviz sekmesindeki alış kuruyla ₺'ye çevrilir"
        tutar={doviz.toplam}
      />
      <Card>
        {doviz.satirlar.map(({ kod, ad, birim, kur, deger, not }) => (
          <CountRow
            key={kod}
            label={ad}
            aria-label={`${ad} miktarı`}
            placeholder={`0 ${birim}`}
            value={girdi.dovizMiktar[kod] ?? ''}
            onChangeText={(text) => type(kod, text)}
            worth={kur === null ? 'kur yok' : deger}
            note={not}
          />
        ))}
        {doviz.kursuzVar && (
          <Words kind="note" tone="down">
            Kur alınamadı — miktarı silip ₺ karşılığını aşağıya yaz.
          </Words>
        )}
        {doviz.eski && (
          <Words kind="note" tone="goldDim">
            {DOVIZ_ESKI_NOTU}
          </Words>
        )}
      </Card>
    </View>
  );
}

function BoxHead({ label, help, tutar }: { label: string; help: string; tutar: number }) {
  return (
    <View>
      <View style={layout.row}>
        <Words kind="name" style={layout.fill}>
          {label}
        </Words>
        <ShortAmount tutar={tutar} tone="accent" />
      </View>
      <Words kind="note">{help}</Words>
    </View>
  );
}

function ShortAmount({ tutar, tone }: { tutar: number; tone: 'accent' | 'down' }) {
  const text = okunurPara(tutar);
  if (!text) return null;
  return (
    <Words kind="note" tone={tone}>
      <Bold>{text}</Bold>
    </Words>
  );
}

const styles = StyleSheet.create({ box: { gap: 6, marginTop: 4 } });
