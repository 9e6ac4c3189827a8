import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { esit } from '@/core/base/equal';
import {
  EKSTRA_ALANI,
  ekstraAdim,
  etkinSinir,
  type SinirAlani,
  sinirDustuMu,
  sinirYazi,
  TAVAN,
} from '@/core/members/packages';
import { Bold, Box, Heading, NARROW, Note, SaveRow, Stepper } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import type { UyeProps } from '../changes';
import { usePaketAyarlari } from '../packages/store';
import { useAdmin, useChanges } from '../use-admin';
import {
  asimUyarisi,
  type Ekstralar,
  ETIKET,
  ekstraDegisimi,
  ekstralariOku,
  gecisNotu,
  kullanimYazi,
  paketSiniri,
  SATIRLAR,
} from './extra-rules';

/** More than the package allows, for one member. */
export function KuyumcuEkstra({ j, islem }: UyeProps) {
  const narrow = useWindowDimensions().width < NARROW;
  const { cevap } = usePaketAyarlari(useAdmin().token);
  const { write, changing } = useChanges({ j, islem });
  const busy = Object.values(EKSTRA_ALANI).some((field) => changing(field));
  // Once other extras are stored, the steppers start from those: what somebody else has sold must not be taken away.
  const [edit, setEdit] = useState<{ of: Ekstralar; values: Ekstralar } | null>(null);

  const durum = j.paketDurum;
  if (!durum)
    return <Note tone="inkFaint">Paket ve ekstra hakları sunucu güncellenince burada görünür.</Note>;
  if (durum.ad === 'yok') return null;

  const kayitli = ekstralariOku(j);
  const bekleyen = edit && esit(edit.of, kayitli) ? edit.values : kayitli;
  const paket = (alan: SinirAlani) => paketSiniri(durum, alan, cevap?.ayar);
  const etkin = (alan: SinirAlani) => etkinSinir(paket(alan), bekleyen[alan], alan);
  const degisim = ekstraDegisimi(kayitli, bekleyen);
  const uyari = durum.kullanim && asimUyarisi(durum.kullanim, etkin);
  const gecis = gecisNotu(durum, kayitli);

  return (
    <Box>
      <View style={[panelStyles.wrap, styles.head]}>
        <Heading>EKSTRA</Heading>
        <Note tone="inkFaint">paketin üstüne, yalnız bu kuyumcuya</Note>
      </View>
      {SATIRLAR.map((alan) => {
        const dustu = sinirDustuMu(etkinSinir(paket(alan), kayitli[alan], alan), etkin(alan));
        const taban = `paket ${sinirYazi(paket(alan))} + ekstra`;
        return (
          <View key={alan} style={[panelStyles.wrap, styles.row]}>
            <View style={narrow ? styles.line : panelStyles.grow}>
              <Muted tone="ink">
                <Bold>{ETIKET[alan]}</Bold>
                {narrow && <Note tone="inkFaint">{`  · ${taban}`}</Note>}
              </Muted>
              {!narrow && <Note tone="inkFaint">{taban}</Note>}
            </View>
            <Stepper
              name={`Ekstra ${ETIKET[alan]}`}
              text={String(bekleyen[alan])}
              changed={bekleyen[alan] !== kayitli[alan]}
              canLower={!busy && bekleyen[alan] > 0}
              canRaise={!busy && bekleyen[alan] < TAVAN[alan]}
              onStep={(yon) =>
                setEdit({
                  of: kayitli,
                  values: { ...bekleyen, [alan]: ekstraAdim(bekleyen[alan], alan, yon) },
                })
              }
            />
            <Note bold tone={dustu ? 'down' : etkin(alan) === 0 ? 'inkFaint' : 'ink'} style={styles.result}>
              {`= ${sinirYazi(etkin(alan))}`}
            </Note>
          </View>
        );
      })}
      {durum.kullanim && <Note>{kullanimYazi(durum.kullanim)}</Note>}
      {!!uyari && <Note tone="down">{uyari}</Note>}
      {gecis !== null && <Note tone="inkFaint">{gecis}</Note>}
      {degisim && (
        <SaveRow
          label="Kaydet"
          busyLabel="Kaydediliyor…"
          busy={busy}
          onSave={() => write(`ekstra: ${degisim.ozet}`, degisim.body)}
          onCancel={() => setEdit(null)}
        />
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  head: { rowGap: 0 },
  row: { rowGap: 4 },
  line: { width: '100%' },
  result: { minWidth: 60 },
});
