import { Pressable, StyleSheet, TextInput, View } from 'react-native';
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
import { fixed } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { Box } from '../editor-sheet';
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
    <Box>
      <View style={[panelStyles.wrap, styles.head]}>
        <PanelText style={panelStyles.rowTitle}>{ad}</PanelText>
        <Muted>
          {kapanisSatis === null ? 'fiyat yok' : `Oda ${written(kapanisAlis, '—')} / ${rakam(kapanisSatis)}`}
        </Muted>
      </View>
      {satir.not && <Muted>{`Alış: ${satir.not}`}</Muted>}
      <View style={styles.fields}>
        <Field {...props} yon="alis" />
        <Field {...props} yon="satis" />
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
    </Box>
  );
}

const SIDES = {
  alis: { name: 'alış', caption: 'ALIŞ FARKI', sign: '−', price: 'kapanisAlis' },
  satis: { name: 'satış', caption: 'SATIŞ FARKI', sign: '+', price: 'kapanisSatis' },
} as const;

function Field({ satir, kural, saltOkunur, onChange, yon }: Props & { yon: MakasYonu }) {
  const { colors } = useApp();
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
    const disabled = saltOkunur || next === deger;
    return (
      <Pressable
        role="button"
        aria-label={`${spoken}: ${isaret < 0 ? 'eksi' : 'artı'} ${adim} lira`}
        disabled={disabled}
        onPress={() => onChange(yon, next)}
        style={({ pressed }) => [
          styles.step,
          { backgroundColor: colors.appBg2 },
          (pressed || disabled) && styles.off,
        ]}
      >
        <Icon name={isaret < 0 ? 'remove' : 'add'} size={18} color={colors.accent} />
      </Pressable>
    );
  };
  return (
    <View style={styles.field}>
      <PanelText tone="inkDim" style={[styles.small, panelStyles.bold]}>
        {caption}
      </PanelText>
      <View style={[styles.cell, { borderColor: deger !== 0 ? fixed.gold : colors.hair }]}>
        {stepper(-1)}
        <PanelText aria-hidden tone="inkDim" style={styles.sign}>
          {sign}
        </PanelText>
        <TextInput
          aria-label={`${spoken}, lira; en çok ${sinir}`}
          placeholder="0"
          placeholderTextColor={colors.inkFaint}
          keyboardType="number-pad"
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          editable={!saltOkunur}
          value={deger === 0 ? '' : String(Math.abs(deger))}
          onChangeText={(text) => onChange(yon, metindenDeger(yon, text, sinir))}
          style={[styles.input, panelStyles.noRing, { color: colors.ink }]}
        />
        {stepper(1)}
      </View>
      <PanelText tone="inkDim" style={styles.small}>{`en çok ${sign}${rakam(sinir)} ₺`}</PanelText>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { justifyContent: 'space-between' },
  fields: { flexDirection: 'row', gap: 8 },
  field: { flex: 1, gap: 3 },
  absent: { justifyContent: 'center' },
  small: { fontSize: 11, textAlign: 'center' },
  cell: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 10, overflow: 'hidden' },
  step: { width: '25%', alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.35 },
  sign: { fontSize: 14, paddingLeft: 4 },
  input: { flex: 1, minWidth: 0, minHeight: 44, padding: 0, fontSize: 16, textAlign: 'center' },
});
