import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { tied } from '@/core/text/tied';
import { Announced } from '@/ui/accessibility/announced';
import { InSight } from '@/ui/sheet/sheet-scroll';
import { TouchRest } from '@/ui/touch-rest';
import { ToolButton } from '../kit/button';
import { Strip } from '../kit/card';
import { type FrRenkleri, useFR } from '../kit/colors';
import { Simge } from '../kit/icon';
import { ToolSheet, ToolSheetHeader } from '../kit/sheet';
import { MainButton, SheetFooter } from '../kit/sheet-footer';
import { useAltinAyar } from '../provider/context';
import { ayniHas, canliDuzenHasi, duzenHasi } from '../state/derived';
import type { SettledState } from '../state/types';
import type { GozdenVerisi } from '../view/pages/review';
import type { GozdenKontrolu } from '../view/pages/review-checks';
import { ReviewTable } from './table';

/** The last look at a draft before it goes to the server. */
export function GozdenGecirSayfasi() {
  const { v, st: now, d, yayinla } = useAltinAyar();
  const live = v?.gozden && now ? { gg: v.gg, st: now } : null;
  // While it leaves, it goes on showing what was sent.
  const [last, setLast] = useState(live);
  if (live && (live.gg !== last?.gg || live.st !== last.st)) setLast(live);
  const shown = live ?? last;
  if (!shown) return null;
  const { gg, st } = shown;
  // Closed meanwhile, it would hide a refusal, and the answer would wipe what was edited since.
  const locked = st.gonderiliyor;
  const close = () => d({ tur: 'gozdenKapat' });
  return (
    <ToolSheet
      open={live !== null}
      label="Gözden geçir"
      locked={locked}
      onClose={close}
      header={
        <ToolSheetHeader ruled title="Gözden geçir" subtitle={gg.altBaslik} locked={locked} onClose={close} />
      }
      contentStyle={styles.content}
      footer={
        <SheetFooter back="Geri dön" locked={locked} onBack={close}>
          {/* Other words mean another thing: a press that was meant for the old ones must not count. */}
          <TouchRest since={gg.dugmeYazi + gg.seritMetin + gg.hamNotu} style={styles.publish}>
            <PublishButton gg={gg} busy={locked || st.denetim === 'bekliyor'} onPress={yayinla} />
          </TouchRest>
        </SheetFooter>
      }
    >
      <Body gg={gg} st={st} />
    </ToolSheet>
  );
}

/** The way out of a disagreement with the server, or null. Computing again also has it asked again. */
function wayOut(gg: GozdenVerisi, st: SettledState): string | null {
  const disagrees = st.denetim === 'farkli';
  // It may be over a has that differs only before it is rounded.
  const moved = !ayniHas(canliDuzenHasi(st), duzenHasi(st));
  if (gg.yenidenHesaplaVar || st.kayitHata?.yeniHasla || (disagrees && moved))
    return 'Güncel has fiyatıyla yeniden hesapla';
  return disagrees ? 'Yeniden denetle' : null;
}

function Body({ gg, st }: { gg: GozdenVerisi; st: SettledState }) {
  const fr = useFR();
  const { d } = useAltinAyar();
  const { canliHam } = st;
  const again = wayOut(gg, st);
  const line = [styles.line, { color: fr.yazi }];
  // Why the button is off stands under the table, which on a small screen is out of sight.
  const refusal = gg.kontroller[0]?.kalin ? gg.kontroller[0] : null;
  return (
    <>
      {gg.seritMetin !== '' && (
        <InSight>
          <Announced text={gg.seritMetin}>
            <Strip look="draft">
              <Text style={[line, styles.semibold]}>{gg.seritMetin}</Text>
            </Strip>
          </Announced>
        </InSight>
      )}
      {gg.kaynakVar && (
        <Strip look="draft">
          <Text style={[line, styles.figures]}>{gg.kaynakYazi}</Text>
        </Strip>
      )}
      {gg.hamNotu !== '' && (
        <Strip look="draft" icon="bilgi">
          <Text style={line}>{gg.hamNotu}</Text>
        </Strip>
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
      {canliHam && again && (
        <ToolButton
          label={again}
          disabled={st.gonderiliyor}
          onPress={() =>
            d({ tur: 'hamGuncelle', ham: canliHam, zaman: st.canliHamZamani, kaynakHam: st.canliKaynakHam })
          }
          style={styles.recompute}
        />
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
      <Text style={[styles.line, { color }, uyari && (kalin ? styles.bold : styles.semibold)]}>
        {tied(yazi)}
      </Text>
    </View>
  );
}

/** Big changes get no dialog: the button's own words are the question. */
function PublishButton({ gg, busy, onPress }: { gg: GozdenVerisi; busy: boolean; onPress: () => void }) {
  const { dugmeYazi, dugmeAlt, sorulacak, yayinKapali } = gg;
  return (
    <MainButton
      label={dugmeYazi}
      detail={dugmeAlt}
      spoken={dugmeAlt ? `${dugmeYazi}, ${dugmeAlt}` : dugmeYazi}
      look={sorulacak ? 'warning' : 'main'}
      disabled={yayinKapali}
      busy={busy}
      telling
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 12 },
  line: { flex: 1, fontSize: 13.5, lineHeight: 19 },
  figures: { fontVariant: ['tabular-nums'] },
  semibold: { fontWeight: '600' },
  bold: { fontWeight: '800' },
  icon: { paddingTop: 2 },
  checks: { gap: 7, paddingHorizontal: 2 },
  check: { flexDirection: 'row', gap: 8 },
  recompute: { minHeight: 48 },
  publish: { flex: 1 },
});
