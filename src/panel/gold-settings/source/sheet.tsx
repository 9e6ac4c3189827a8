import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KAYNAK_MODLARI, type KaynakModu } from '@/core/gold/replies/parts';
import { manualError } from '@/core/gold/typed-has';
import { onayIste } from '@/panel/kit/dialogs';
import { Field } from '@/ui/controls/field';
import { useNow } from '@/ui/use-now';
import { ToolButton } from '../kit/button';
import { ToolSheet, ToolSheetHeader } from '../kit/sheet';
import { MainButton, SheetFooter } from '../kit/sheet-footer';
import { useAltinAyar } from '../provider/context';
import { ComparisonTable } from './comparison';
import { ManualPanel } from './manual-panel';
import { OwnSourceNotes, Warning } from './notes';
import { GEREKCE_SINIRI, kaynakGecGovdesi } from './rules/exchange';
import { enteredHas, FILLED, fill, NO_ENTRY, setYazmac, UNFILLED, withoutOldStart } from './rules/manual-has';
import { gecisOnayMetni, gecisOzeti } from './rules/preview';
import {
  canTake,
  comparison,
  currentSource,
  gecisSozleri,
  KAYNAKLAR,
  missingList,
  ownDataFresh,
  previewOf,
  reachesNow,
} from './rules/sources';
import { SourceCard } from './source-card';
import { useSources } from './use-sources';
import { useSwitch } from './use-switch';

/** The super admin switches whose prices are on air. It works without the tool's status too. */
export function KaynakGecisSayfasi() {
  const now = useNow();
  const { acikSayfa, api, rol } = useAltinAyar();
  const open = acikSayfa === 'kaynak' && rol === 'super' && api.kaynakGec !== undefined;
  const [chosen, setChosen] = useState<KaynakModu | null>(null);
  const [reason, setReason] = useState('');
  const [entry, setEntry] = useState(NO_ENTRY);
  const { known, error, waiting, healthAnswered, readAgain, takePreview } = useSources(open, chosen);
  const { sending, send, close } = useSwitch(open, takePreview);

  const [wasOpen, setWasOpen] = useState(open);
  if (open !== wasOpen) {
    setWasOpen(open);
    if (open) {
      setChosen(null);
      setReason('');
      setEntry({ ...setYazmac(entry, null), filled: UNFILLED });
    }
  } else if (open && chosen === 'manuel' && healthAnswered) {
    const filled = fill(waiting ? entry : withoutOldStart(entry, now), known, now);
    if (filled !== entry) setEntry(filled);
  }

  const current = currentSource(known);
  const target = chosen && canTake(chosen, known) ? chosen : null;
  const corrects = target !== null && target === current;
  const has = enteredHas(entry);
  const hasError = chosen === 'manuel' ? manualError(has) : null;
  const off = !target || hasError !== null || (chosen === 'kendi' && !waiting && !ownDataFresh(known, now));
  const lists = chosen && comparison(chosen, known, hasError ? null : has);
  // What is promised under "GEÇİNCE" is what goes out, so an older list won't do.
  const shown = lists && (waiting ? { ...lists, sonra: null } : lists);

  function choose(mod: KaynakModu) {
    setChosen(mod);
    if (mod !== 'manuel') setEntry({ ...entry, filled: UNFILLED });
  }

  // What goes out is fixed here, whatever arrives under the open question.
  function ask() {
    if (!target) return;
    if (target === 'manuel') setEntry({ ...entry, filled: FILLED });
    const preview = target === 'kendi' ? previewOf(known) : null;
    const body = kaynakGecGovdesi(target, reason, has);
    const { soru, aciklama, onay } = gecisSozleri(target, corrects);
    const circumstances = { listed: Boolean(shown?.sonra), open: reachesNow(target, known.durum) };
    const before = {
      farklar: preview?.farklar ?? null,
      liste: shown?.sonra ?? null,
      at: Date.now(),
      corrects,
    };
    onayIste(soru, gecisOnayMetni(aciklama, gecisOzeti(preview), circumstances), onay, () =>
      send(body, before),
    );
  }

  const action = target ? gecisSozleri(target, corrects).dugme : 'Bir kaynak seçin';
  return (
    <ToolSheet
      open={open}
      label="Fiyat kaynağı"
      locked={sending}
      onClose={close}
      header={
        <ToolSheetHeader
          ruled
          title="Fiyat kaynağı"
          subtitle={`Şu an yayında: ${KAYNAKLAR[current].ad}`}
          locked={sending}
          onClose={close}
        />
      }
      contentStyle={styles.content}
      footer={
        <SheetFooter back="Vazgeç" locked={sending} onBack={close}>
          <MainButton
            label={action}
            disabled={off}
            busy={sending || (target !== null && waiting)}
            onPress={ask}
          />
        </SheetFooter>
      }
    >
      {error !== null && (
        <>
          <Warning text={error} />
          <ToolButton label="Tekrar dene" busy={waiting} onPress={readAgain} />
        </>
      )}
      <View role="radiogroup" aria-label="Fiyat kaynağı" style={styles.group}>
        {KAYNAK_MODLARI.map((mod) => (
          <SourceCard
            key={mod}
            mod={mod}
            known={known}
            now={now}
            chosen={mod === chosen}
            locked={sending}
            onChoose={choose}
          />
        ))}
      </View>
      {chosen === 'manuel' && (
        <ManualPanel entry={entry} lists={shown} error={hasError} locked={sending} onChange={setEntry} />
      )}
      {chosen && shown && <ComparisonTable {...shown} missing={missingList(chosen, known, waiting)} />}
      {chosen === 'kendi' && <OwnSourceNotes known={known} now={now} />}
      {chosen !== null && (
        <Field
          label="Gerekçe (isteğe bağlı)"
          aria-label="Gerekçe"
          placeholder="örn. odanın servisi kesildi"
          maxLength={GEREKCE_SINIRI}
          returnKeyType="done"
          editable={!sending}
          value={reason}
          onChangeText={setReason}
        />
      )}
    </ToolSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingVertical: 12 },
  group: { gap: 8 },
});
