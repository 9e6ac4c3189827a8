import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AD, KART_SIRA } from '@/core/gold/products';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { GunlukKart, GunlukKartBos } from '../cards/daily/card';
import { GecisKarti } from '../cards/migration';
import { SabitFarklarKarti } from '../cards/spreads/card';
import { DurumKarti } from '../cards/status/card';
import { GecmisSayfasi } from '../history/sheet';
import { TusTakimiSayfasi } from '../keypad/sheet';
import { ToolButton } from '../kit/button';
import { Kart } from '../kit/card';
import { useFR } from '../kit/colors';
import { BolumEt } from '../kit/marks';
import { parts } from '../kit/parts';
import { Metin, Note } from '../kit/words';
import { useAltinAyar } from '../provider/context';
import { GozdenGecirSayfasi } from '../review/sheet';
import { KaynakGecisSayfasi } from '../source/sheet';

/** The gold price tool, as a part of a panel's scrolling column. */
export function AltinAyarEkrani() {
  const { durum } = useAltinAyar();
  return (
    <View style={styles.column}>
      {durum ? (
        <>
          <DurumKarti />
          <GecisKarti />
          <DailyCards />
          <SabitFarklarKarti />
          <TusTakimiSayfasi />
          <GozdenGecirSayfasi />
          <GecmisSayfasi />
        </>
      ) : (
        <Waiting />
      )}
      <KaynakGecisSayfasi />
    </View>
  );
}

function DailyCards() {
  const { durum, v } = useAltinAyar();
  const fr = useFR();
  if (!v && !durum?.kural) return null;
  return (
    <>
      <View style={styles.section}>
        <BolumEt fr={fr} style={styles.label}>
          GÜNLÜK AYAR
        </BolumEt>
        {v && <Note>{v.gunlukAlt}</Note>}
      </View>
      {/* 22 Ayar's sell is stepped in the open card below: a second tap must find the same button there. */}
      {v
        ? v.kartlar.map((k) => <GunlukKart key={k.id} k={k} steady={k.id === 'a22' && v.sabitAcik} />)
        : KART_SIRA.map((id) => <GunlukKartBos key={id} ad={AD[id]} />)}
    </>
  );
}

function Waiting() {
  const { yukHata, yukleniyor, rol, tazele, setAcikSayfa } = useAltinAyar();
  const fr = useFR();
  const { mesgul, calistir } = useIslemKilidi();
  if (!yukHata)
    return (
      <Kart style={parts.row}>
        <ActivityIndicator color={fr.ad} />
        <Metin renk="soluk" style={styles.text}>
          {yukleniyor ? 'Yükleniyor…' : 'Açılıyor…'}
        </Metin>
      </Kart>
    );
  return (
    <Kart>
      <Metin renk={yukHata.destekYok ? 'yazi' : 'kirmizi'} style={styles.text}>
        {yukHata.metin}
      </Metin>
      <View style={parts.row}>
        <ToolButton label="Tekrar dene" busy={mesgul} onPress={() => calistir(tazele)} style={parts.fill} />
        {/* When the chamber is in trouble is just when the source has to be switched. */}
        {rol === 'super' && (
          <ToolButton
            label="Kaynak"
            icon="kaynak"
            arrow="sag"
            onPress={() => setAcikSayfa('kaynak')}
            style={parts.fill}
          />
        )}
      </View>
    </Kart>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  section: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 8,
    marginTop: 4,
    paddingHorizontal: 4,
  },
  label: { letterSpacing: 1.4 },
  text: { fontSize: 14 },
});
