import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ListeFiyat } from '@/core/api/records';
import { finiteNumber } from '@/core/base/readers';
import { PAKETLER } from '@/core/members/packages';
import { withReason, withStop } from '@/core/text/joined';
import { whyNot } from '@/panel/kit/changes/outcome';
import { bildir } from '@/panel/kit/dialogs';
import { Spinner } from '@/panel/kit/frame/page';
import { Bold, Heading, Note, SaveRow, Section } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { ErrorLink, Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Field } from '@/ui/controls/field';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useTheme } from '@/ui/theme';
import { useEdits } from '@/ui/use-edits';
import { useStillOpen } from '@/ui/use-still-open';
import { PaketRozet } from '../packages/badge';
import { PAKET_ADLARI } from '../status';
import { fiyatSuz, kdvYazi, listeTutarYazi, taslakAc, taslakOku } from './draft';
import { listeFiyatYaz, listeFiyatYukle, useListeFiyat } from './store';

export function ListeFiyatBolumu({ token }: { token: string }) {
  const { cevap, tanimiyor, hata } = useListeFiyat(token);
  const [editing, setEditing] = useState(false);
  if (tanimiyor) return null;
  return (
    <Section>
      <View style={panelStyles.row}>
        <View style={panelStyles.grow}>
          <Heading>YILLIK LİSTE FİYATI</Heading>
        </View>
        {cevap && !editing && (
          <TextLink label="Düzenle ▼" spoken="Liste fiyatını düzenle" onPress={() => setEditing(true)} />
        )}
      </View>
      {cevap ? (
        editing ? (
          <Editor token={token} cevap={cevap} close={() => setEditing(false)} />
        ) : (
          <Prices cevap={cevap} />
        )
      ) : hata !== null ? (
        <ErrorLink
          text={`${withStop(withReason('Liste fiyatı alınamadı', hata))} Tekrar denemek için dokun.`}
          onPress={() => listeFiyatYukle(token)}
        />
      ) : (
        <Spinner />
      )}
      <Note tone="inkFaint">
        Sözleşme EK-1’deki yıllık fiyat; yeni eklenen kuyumcu ilk girişte bunu görür. Müşteriye ve rehberde
        hiç gösterilmez. Onaylı sözleşme nüshası (onay anındaki EK-1) değişmez; yeniden onay istenmez.
      </Note>
    </Section>
  );
}

function Prices({ cevap: { listeFiyat } }: { cevap: ListeFiyat }) {
  const { colors } = useTheme();
  return (
    <>
      {PAKETLER.map((paket) => {
        const set = finiteNumber(listeFiyat[paket]) !== null;
        return (
          <View key={paket} style={panelStyles.row}>
            <PaketRozet p={paket} />
            <PanelText tone={set ? 'ink' : 'inkFaint'} style={styles.amount}>
              <Bold>{listeTutarYazi(listeFiyat[paket])}</Bold>
              {set && <Text style={{ color: colors.inkDim }}> / yıl</Text>}
            </PanelText>
          </View>
        );
      })}
      <Note tone="inkFaint">{`KDV ${kdvYazi(listeFiyat.kdvDahil)}`}</Note>
    </>
  );
}

function Editor({ token, cevap, close }: { token: string; cevap: ListeFiyat; close: () => void }) {
  const saved = taslakAc(cevap);
  const { edits, change } = useEdits(saved);
  const taslak = { ...saved, ...edits };
  const [error, setError] = useState<string | null>(null);
  const stillOpen = useStillOpen();
  const { mesgul, calistir } = useIslemKilidi('list prices');
  const [unsure, setUnsure] = useState({});
  const { body, ileti } = taslakOku(taslak, cevap, unsure);

  async function save() {
    setError(null);
    const outcome = await listeFiyatYaz(token, body);
    if (outcome.kind === 'unknown') setUnsure({ ...unsure, ...body });
    const reason = whyNot(outcome);
    if (reason === null) close();
    else if (stillOpen()) setError(reason);
    else bildir('Liste fiyatı', reason);
  }

  function cancel() {
    // The prices that are held may not be those in force.
    if (Object.keys(unsure).length > 0) void listeFiyatYukle(token);
    close();
  }

  return (
    <>
      {PAKETLER.map((paket) => (
        <View key={paket} style={[panelStyles.row, styles.row]}>
          <View style={styles.badge}>
            <PaketRozet p={paket} uzun />
          </View>
          <Field
            figures
            aria-label={`${PAKET_ADLARI[paket]} yıllık liste fiyatı (₺)`}
            placeholder="—"
            keyboardType="number-pad"
            editable={!mesgul}
            changed={paket in body}
            value={taslak[paket]}
            onChangeText={(text) => change({ [paket]: fiyatSuz(text) })}
            style={styles.field}
          />
          <Muted>₺ / yıl</Muted>
        </View>
      ))}
      {PAKETLER.filter((paket) => paket in body).map((paket) => (
        // One zero too many is easily overlooked while typing.
        <Note key={paket} bold tone="goldDim">
          {`${PAKET_ADLARI[paket]}: ${listeTutarYazi(cevap.listeFiyat[paket])} → ${listeTutarYazi(body[paket])}`}
        </Note>
      ))}
      <SwitchRow
        label="Fiyatlara KDV dahil"
        title="KDV"
        state={kdvYazi(taslak.kdvDahil)}
        stateTone="accent"
        value={taslak.kdvDahil}
        disabled={mesgul}
        onChange={(kdvDahil) => change({ kdvDahil })}
      />
      {(ileti ?? error) !== null && (
        <Muted role="alert" tone="down">
          {ileti ?? error}
        </Muted>
      )}
      <SaveRow
        label="Kaydet"
        busyLabel="Kaydediliyor…"
        spoken="Liste fiyatını kaydet"
        busy={mesgul}
        disabled={ileti !== null || Object.keys(body).length === 0}
        onSave={() => calistir(save)}
        onCancel={cancel}
      />
    </>
  );
}

const styles = StyleSheet.create({
  amount: { flex: 1, fontSize: 15 },
  row: { gap: 8 },
  badge: { width: 104 },
  field: { flex: 1 },
});
