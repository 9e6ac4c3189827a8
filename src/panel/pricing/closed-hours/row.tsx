import { StyleSheet, View } from 'react-native';
import {
  farkYaz,
  type MakasKurali,
  type MakasSatiri,
  type MakasYonu,
  makasAdimi,
} from '@/core/bill/closed-spreads';
import { adimAt, metindenDeger, onizle } from '@/core/bill/closed-spreads-draft';
import { formatTL } from '@/core/text/numbers';
import { unbroken } from '@/core/text/unbroken';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { Step } from '@/ui/controls/step';
import { Caption } from '@/ui/text/caption';
import { AmountBox } from '../amount-box';
import { rakam } from './texts';

interface Props {
  satir: MakasSatiri;
  kural: MakasKurali;
  kayitli: MakasKurali;
  saltOkunur: boolean;
  onChange: (yon: MakasYonu, deger: number) => void;
}

const written = (fiyat: number | null, none: string, write: (n: number) => string = rakam) =>
  fiyat === null ? none : write(fiyat);

export function SpreadRow(props: Props) {
  const { satir, kural, kayitli } = props;
  const { ad, kapanisAlis, kapanisSatis } = satir;
  const { alis, satis } = onizle(satir, kural);
  const farkVar = kural.alis !== 0 || kural.satis !== 0;
  const prices = `alış ${written(alis, 'not')} · satış ${written(satis, '—')} ₺`;
  return (
    <Card style={styles.card}>
      <View style={[panelStyles.wrap, styles.head]}>
        <PanelText style={panelStyles.rowTitle}>{ad}</PanelText>
        <Muted>
          {kapanisSatis === null ? 'fiyat yok' : `Oda ${written(kapanisAlis, '—')} / ${rakam(kapanisSatis)}`}
        </Muted>
      </View>
      {satir.not && <Muted>{`Alış: ${satir.not}`}</Muted>}
      <View style={styles.fields}>
        <Side {...props} yon="alis" />
        <Side {...props} yon="satis" />
      </View>
      {kapanisSatis !== null && (
        <Muted
          tone={farkVar ? 'ink' : 'inkDim'}
          style={farkVar && panelStyles.bold}
          aria-label={`${ad} sonuç: alış ${written(alis, 'not', formatTL)}, satış ${written(satis, 'yok', formatTL)}`}
        >
          {farkVar
            ? `Kapalı saatte → ${prices}  (${unbroken(`${farkYaz(kural.alis)} / ${farkYaz(kural.satis)}`)})`
            : `Fark yok → ${prices}`}
        </Muted>
      )}
      {satir.sinirli && kural.alis === kayitli.alis && kural.satis === kayitli.satis && (
        <Muted tone="down">Kayıtlı fark bugünkü %5 sınırını aşıyor — panoda %5 uygulanıyor.</Muted>
      )}
    </Card>
  );
}

const SIDES = {
  alis: { name: 'alış', caption: 'ALIŞ FARKI', sign: '−', price: 'kapanisAlis' },
  satis: { name: 'satış', caption: 'SATIŞ FARKI', sign: '+', price: 'kapanisSatis' },
} as const;

function Side({ satir, kural, saltOkunur, onChange, yon }: Props & { yon: MakasYonu }) {
  const { name, caption, sign, price } = SIDES[yon];
  if (satir[price] === null)
    return (
      <View style={[styles.field, styles.absent]}>
        <PanelText tone="inkDim" style={styles.small}>
          {satir.kapanisSatis === null ? 'Oda fiyatı yok' : 'alışta not var — fark yok'}
        </PanelText>
      </View>
    );

  const deger = kural[yon];
  const sinir = satir.sinir[yon];
  const adim = makasAdimi(satir.code);
  const spoken = `${satir.ad} ${name} farkı`;
  const stepper = (isaret: -1 | 1) => {
    const next = adimAt(yon, deger, isaret, adim, sinir);
    return (
      <Step
        sign={isaret < 0 ? '−' : '+'}
        spoken={`${spoken}: ${isaret < 0 ? 'eksi' : 'artı'} ${adim} lira`}
        disabled={saltOkunur || next === deger}
        onPress={() => onChange(yon, next)}
        style={styles.step}
      />
    );
  };
  return (
    <View style={styles.field}>
      <Caption style={styles.centred}>{caption}</Caption>
      <AmountBox
        aria-label={`${spoken}, lira; en çok ${sinir}`}
        placeholder="0"
        keyboardType="number-pad"
        value={deger === 0 ? '' : String(Math.abs(deger))}
        onChangeText={(text) => onChange(yon, metindenDeger(yon, text, sinir))}
        gold={deger !== 0}
        locked={saltOkunur}
        before={
          <>
            {stepper(-1)}
            <PanelText aria-hidden tone="inkDim">
              {sign}
            </PanelText>
          </>
        }
        after={stepper(1)}
        style={styles.centred}
      />
      <PanelText tone="inkDim" style={styles.small}>{`en çok ${sign}${rakam(sinir)} ₺`}</PanelText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 12 },
  head: { justifyContent: 'space-between' },
  fields: { flexDirection: 'row', gap: 8 },
  field: { flex: 1, gap: 3 },
  absent: { justifyContent: 'center' },
  small: { fontSize: 11, textAlign: 'center' },
  centred: { textAlign: 'center' },
  step: { width: 34, borderColor: 'transparent' },
});
