import { StyleSheet, View } from 'react-native';
import { elleYonetimDurumu } from '@/core/rates/currencies';
import { ciftYaz, TARAF_ADLARI, TARAFLAR } from '@/core/rates/spreads';
import { trIlkBuyuk } from '@/core/text/turkish';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { useTheme } from '@/ui/theme';
import { elleSorunu, kisaAd, satirDegistiMi, uzunAd } from '../checks';
import { elleDegisti, elleTaslakDegeri, kimAdi } from '../draft';
import { ElleKutusu } from './inputs';
import { Caution, DisaridanUyarisi, Footer, ProviderLine, Row, type RowProps, rowStyles } from './pieces';

/** A currency priced by hand: its two prices, and how old the published ones are. */
export function ManualRow(props: RowProps & { now: number }) {
  const { editor, editing, writing, readOnly, kod, now } = props;
  const { colors } = useTheme();
  const { kayit, taslak, kapsam } = editing;
  const metinler = taslak.elle[kod];
  const baz = taslak.baz.elle[kod];
  const edited = satirDegistiMi(editing, kod);
  const degisti = elleDegisti(metinler, baz);
  const { ret, uyarilar } = elleSorunu(editing, kod);
  const yazilan = elleTaslakDegeri(metinler);
  const kilitli = readOnly || writing === 'save';

  const { tur, metin, gecikti } = elleYonetimDurumu(kayit.elle?.[kod], now);
  const kim = tur === 'taze' && kimAdi(kayit.elle?.[kod]?.kim, kapsam);
  const yayinda = tur === 'taze' || tur === 'bayat';
  const color = yayinda ? (gecikti ? fixed.amber : colors.up) : tur === 'yok' ? colors.inkFaint : colors.down;
  const kur = edited ? yazilan.kur : yayinda && baz;
  const kursuz = edited ? (yazilan.tur === 'bos' ? 'listede görünmez' : '—') : 'listede görünmüyor';

  return (
    <Row {...props}>
      <View style={styles.status}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Muted style={[styles.statusText, { color }]}>
          {metin}
          {kim && <Muted> · {kim}</Muted>}
        </Muted>
      </View>
      <View style={rowStyles.sides}>
        {TARAFLAR.map((taraf) => (
          <ElleKutusu
            key={taraf}
            kurAd={kisaAd(kod)}
            etiket={TARAF_ADLARI[taraf]}
            metin={metinler[taraf]}
            degis={(yeni) => editor.elleDegis(kod, taraf, yeni)}
            kilitli={kilitli}
            hatali={!!ret}
            degisti={degisti}
          />
        ))}
      </View>
      <ProviderLine ham={kayit.ham?.[kod]} />
      <Footer edited={edited}>
        <PanelText tone={edited ? 'accent' : 'ink'} style={kur ? rowStyles.pair : rowStyles.word}>
          {kur ? ciftYaz(kur) : kursuz}
        </PanelText>
      </Footer>
      {taslak.tazele[kod] && (
        <View style={panelStyles.row}>
          <Muted tone="goldDim" style={panelStyles.grow}>
            Kaydedince fiyat aynen onaylanır; güncelleme saati yenilenir.
          </Muted>
          <TextLink label="Vazgeç" disabled={kilitli} onPress={() => editor.tazeleIsaretle(kod, false)} />
        </View>
      )}
      <DisaridanUyarisi {...props} />
      {ret && <Muted tone="down">{ret}</Muted>}
      {uyarilar.map((uyari) => (
        <Caution key={uyari} text={`${trIlkBuyuk(uyari)}. Doğruysa kaydedebilirsiniz.`} />
      ))}
      {degisti && yazilan.tur === 'bos' && (
        <Muted tone="down">Kaydedince {uzunAd(kod)} fiyatı kaldırılır ve listede görünmez.</Muted>
      )}
      {!readOnly && baz && !degisti && !taslak.tazele[kod] && (
        <View style={panelStyles.wrap}>
          <Chip
            label="Fiyatlar aynı — onayla"
            spoken={`${uzunAd(kod)}: fiyatlar aynı, onayla`}
            style={gecikti && { borderColor: fixed.amber }}
            disabled={kilitli}
            onPress={() => editor.tazeleIsaretle(kod, true)}
          />
          <Chip
            label="Fiyatı kaldır"
            spoken={`${uzunAd(kod)}: fiyatı kaldır`}
            tone="down"
            disabled={kilitli}
            onPress={() => editor.elleKaldir(kod)}
          />
        </View>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  statusText: { flex: 1, fontWeight: '600' },
});
