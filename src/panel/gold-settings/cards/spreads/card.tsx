import { StyleSheet, View } from 'react-native';
import { unbrokenFacts } from '@/core/text/unbroken';
import { Ayrac, Kart, KatlamaOku } from '@/panel/gold-settings/kit/card';
import { useFR } from '@/panel/gold-settings/kit/colors';
import { Simge } from '@/panel/gold-settings/kit/icon';
import { BolumEt, TaslakRozet } from '@/panel/gold-settings/kit/marks';
import { parts } from '@/panel/gold-settings/kit/parts';
import { Metin, Note } from '@/panel/gold-settings/kit/words';
import { useAltinAyar } from '@/panel/gold-settings/provider/context';
import type { SabitVerisi } from '@/panel/gold-settings/view/main/spreads';
import { Field } from '@/ui/controls/field';
import { Press } from '@/ui/controls/press';
import { MakasSatiri, SabitSatiri, YuvarlamaKutusu } from './rows';

/** The rules that seldom change, folded away: spreads, the 14-karat text and rounding steps. */
export function SabitFarklarKarti() {
  const { v, d } = useAltinAyar();
  const fr = useFR();
  if (!v) return null;
  return (
    <Kart style={styles.card}>
      <Press
        aria-expanded={v.sabitAcik}
        onPress={() => d({ tur: 'sabitAcKapa' })}
        style={[parts.row, styles.header]}
      >
        <Simge ad="ayar" boyut={20} renk={fr.altin} />
        <View style={[parts.fill, styles.titles]}>
          <Metin renk="ad" style={[parts.name, styles.title]}>
            Sabit farklar ve yuvarlama
          </Metin>
          <Note style={styles.summary}>{unbrokenFacts(v.sabitOzet)}</Note>
        </View>
        {/* Over the arrow, in room kept for it: the rows below must not move when it comes. */}
        <View style={styles.end}>
          {v.sabitTaslak && <TaslakRozet yazi="TASLAK" />}
          <KatlamaOku acik={v.sabitAcik} />
        </View>
      </Press>
      {v.sabitAcik && <Sections v={v} />}
    </Kart>
  );
}

function Sections({ v }: { v: SabitVerisi }) {
  const { d } = useAltinAyar();
  const fr = useFR();
  return (
    <>
      <Ayrac />
      <BolumEt fr={fr} style={styles.label}>
        HAS FİYATTAN SABİT FARK
      </BolumEt>
      {v.sabitSatirlari.map((row, index) => (
        <SabitSatiri
          key={row.k}
          row={row}
          first={index === 0}
          degis={(yon) => d({ tur: 'sabitDegis', k: row.k, yon })}
        />
      ))}
      <Field
        label="14 Ayar alış yazısı"
        value={v.not14}
        maxLength={120}
        autoCorrect={false}
        returnKeyType="done"
        onChangeText={(metin) => d({ tur: 'notDegisti', metin })}
        style={styles.field}
      />
      <BolumEt fr={fr} style={styles.label}>
        SATIŞ FARKI · SATIŞ = ALIŞ + FARK
      </BolumEt>
      {v.makasSatirlari.map((row, index) => (
        <MakasSatiri
          key={row.id}
          row={row}
          first={index === 0}
          onPress={() => d({ tur: 'sayfaAc', id: row.id, alan: 'fark' })}
        />
      ))}
      <BolumEt fr={fr} style={styles.label}>
        ÜRÜN YUVARLAMASI
      </BolumEt>
      <View style={styles.tiles}>
        {v.yuvSatirlari.map((row) => (
          <YuvarlamaKutusu
            key={row.id}
            row={row}
            onPress={() => d({ tur: 'sayfaAc', id: row.id, alan: 'alis' })}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  header: { minHeight: 60, gap: 10, paddingHorizontal: 14, paddingVertical: 12 },
  titles: { gap: 2 },
  title: { fontSize: 16 },
  summary: { fontSize: 12 },
  end: { minWidth: 72, alignItems: 'flex-end', gap: 4 },
  label: { paddingHorizontal: 14, paddingTop: 14, paddingBottom: 4 },
  field: { paddingHorizontal: 14, paddingTop: 8, paddingBottom: 4 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 8,
    padding: 14,
    paddingTop: 6,
  },
});
