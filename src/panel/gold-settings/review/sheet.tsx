import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { Announced } from '@/ui/accessibility/announced';
import { InSight } from '@/ui/sheet/sheet-scroll';
import { type FrRenkleri, useFR } from '../kit/colors';
import { Simge } from '../kit/icon';
import { ToolSheet, ToolSheetHeader } from '../kit/sheet';
import { MainButton, MainLabel, SheetFooter } from '../kit/sheet-footer';
import { OLCEK } from '../kit/type';
import { useAltinAyar } from '../provider/context';
import { canliDuzenHasi, duzenHasi } from '../state/derived';
import type { DuzenlemeDurumu } from '../state/types';
import type { GozdenVerisi } from '../view/pages/review';
import type { GozdenKontrolu } from '../view/pages/review-checks';
import { ReviewTable } from './table';

/** The last look at a draft before it goes to the server. */
export function GozdenGecirSayfasi() {
  const { v, st, d, yayinla } = useAltinAyar();
  if (!v || !st) return null;
  // Closed meanwhile, it would hide a refusal, and the answer would wipe what was edited since.
  const locked = st.gonderiliyor;
  const close = () => d({ tur: 'gozdenKapat' });
  return (
    <ToolSheet
      open={v.gozden}
      label="Gözden geçir"
      locked={locked}
      onClose={close}
      header={
        <ToolSheetHeader
          ruled
          title="Gözden geçir"
          subtitle={v.gg.altBaslik}
          locked={locked}
          onClose={close}
        />
      }
      contentStyle={styles.content}
      footer={
        <SheetFooter back="Geri dön" locked={locked} onBack={close}>
          <PublishButton gg={v.gg} busy={locked || st.denetim === 'bekliyor'} onPress={yayinla} />
        </SheetFooter>
      }
    >
      <Body gg={v.gg} st={st} />
    </ToolSheet>
  );
}

/** The server may disagree over a has that differs only before it is rounded. */
function mayRecompute(gg: GozdenVerisi, st: DuzenlemeDurumu): boolean {
  const live = canliDuzenHasi(st);
  const used = duzenHasi(st);
  const moved = live !== null && (live.alis !== used.alis || live.satis !== used.satis);
  return gg.yenidenHesaplaVar || (st.denetim === 'farkli' && moved);
}

function Body({ gg, st }: { gg: GozdenVerisi; st: DuzenlemeDurumu }) {
  const fr = useFR();
  const { d } = useAltinAyar();
  const { canliHam } = st;
  const strip = [styles.strip, { backgroundColor: fr.taslakZemin, borderColor: fr.taslakKenar }];
  const line = [styles.line, { color: fr.yazi }];
  // Why the button is off stands under the table, which on a small screen is out of sight.
  const refusal = gg.kontroller[0]?.kalin ? gg.kontroller[0] : null;
  return (
    <>
      {gg.seritMetin !== '' && (
        <InSight>
          <Announced text={gg.seritMetin} style={strip}>
            <Text style={[line, styles.semibold]}>{gg.seritMetin}</Text>
          </Announced>
        </InSight>
      )}
      {gg.kaynakVar && (
        <View style={strip}>
          <Text style={[line, styles.figures]}>{gg.kaynakYazi}</Text>
        </View>
      )}
      {gg.hamNotu !== '' && (
        <View style={strip}>
          <View style={styles.icon}>
            <Simge ad="bilgi" renk={fr.altin} />
          </View>
          <Text style={line}>{gg.hamNotu}</Text>
        </View>
      )}
      <ReviewTable satirlar={gg.satirlar} odaVar={gg.odaVar} />
      <View style={styles.checks}>
        {refusal && (
          <InSight>
            <Announced text={refusal.yazi}>
              <KontrolSatiri kontrol={refusal} fr={fr} />
            </Announced>
          </InSight>
        )}
        {gg.kontroller.slice(refusal ? 1 : 0).map((kontrol) => (
          <KontrolSatiri key={kontrol.yazi} kontrol={kontrol} fr={fr} />
        ))}
      </View>
      {canliHam && mayRecompute(gg, st) && (
        <Pressable
          role="button"
          disabled={st.gonderiliyor}
          onPress={() =>
            d({ tur: 'hamGuncelle', ham: canliHam, zaman: st.canliHamZamani, kaynakHam: st.canliKaynakHam })
          }
          style={({ pressed }) => [
            styles.recompute,
            { borderColor: fr.cizgi, backgroundColor: fr.zemin },
            (pressed || st.gonderiliyor) && styles.faint,
          ]}
        >
          <Text style={[styles.recomputeText, { color: fr.ad }]}>Güncel has fiyatıyla yeniden hesapla</Text>
        </Pressable>
      )}
    </>
  );
}

function KontrolSatiri({ kontrol, fr }: { kontrol: GozdenKontrolu; fr: FrRenkleri }) {
  const { yazi, tamam, uyari, kalin } = kontrol;
  const color = uyari ? fr.hataYazi : tamam ? fr.yazi : fr.soluk;
  return (
    <View style={styles.check}>
      <View style={styles.icon}>
        <Simge ad={uyari ? 'uyari' : tamam ? 'tamam' : 'bilgi'} renk={tamam ? fr.yesil : color} />
      </View>
      <Text style={[styles.line, { color }, uyari && (kalin ? styles.bold : styles.semibold)]}>{yazi}</Text>
    </View>
  );
}

/** Big changes get no dialog: the button's own words are the question. */
function PublishButton({ gg, busy, onPress }: { gg: GozdenVerisi; busy: boolean; onPress: () => void }) {
  const fr = useFR();
  const { dugmeYazi, dugmeAlt, sorulacak, yayinKapali } = gg;
  const color = yayinKapali ? fr.soluk : sorulacak ? '#ffffff' : fr.bordoYazi;
  return (
    <MainButton
      spoken={dugmeAlt ? `${dugmeYazi}, ${dugmeAlt}` : dugmeYazi}
      off={yayinKapali}
      busy={busy}
      fill={sorulacak ? fr.onayDugme : undefined}
      onPress={onPress}
    >
      <View style={styles.label}>
        {busy && <ActivityIndicator size="small" color={color} />}
        <MainLabel color={color}>{dugmeYazi}</MainLabel>
      </View>
      {dugmeAlt !== '' && (
        <Text maxFontSizeMultiplier={OLCEK} style={[styles.subLabel, { color }]}>
          {dugmeAlt}
        </Text>
      )}
    </MainButton>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 12 },
  strip: {
    flexDirection: 'row',
    gap: 8,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 12,
    paddingVertical: 9,
  },
  line: { flex: 1, fontSize: 13.5, lineHeight: 19 },
  figures: { fontVariant: ['tabular-nums'] },
  semibold: { fontWeight: '600' },
  bold: { fontWeight: '800' },
  icon: { paddingTop: 2 },
  checks: { gap: 7, paddingHorizontal: 2 },
  check: { flexDirection: 'row', gap: 8 },
  recompute: { minHeight: 48, borderWidth: 1, borderRadius: 14, padding: 10, justifyContent: 'center' },
  recomputeText: { fontSize: 15, fontWeight: '700', textAlign: 'center' },
  faint: { opacity: 0.5 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  subLabel: { fontSize: 12, textAlign: 'center' },
});
