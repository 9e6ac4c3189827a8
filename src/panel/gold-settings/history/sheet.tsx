import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AltinAyarGecmisKaydi } from '@/core/gold/replies/history';
import { kuralBicimliMi } from '@/core/gold/rule-set';
import { onayIste } from '@/panel/kit/dialogs';
import { Announced } from '@/ui/accessibility/announced';
import { SwitchRow } from '@/ui/controls/switch-row';
import { InSight } from '@/ui/sheet/sheet-scroll';
import { useNow } from '@/ui/use-now';
import { Waiting } from '@/ui/waiting';
import { ToolButton } from '../kit/button';
import { useFR } from '../kit/colors';
import { afterSheetLeft, ToolSheet, ToolSheetHeader } from '../kit/sheet';
import { useAltinAyar } from '../provider/context';
import { compared, taslakGorunurTemiz } from '../state/derived';
import { Kayit } from './record';
import { replaceDraftQuestion, undoQuestion } from './texts';
import { usePages } from './use-pages';

const TITLE = 'Fiyat ayarı geçmişi';
const SHOW_ALL = 'Eşitleme turlarını da göster';

export function GecmisSayfasi() {
  const fr = useFR();
  const { acikSayfa, setAcikSayfa, api, rol, durum, d, geriAl, gecisGeriAl, st, kilit } = useAltinAyar();
  const now = useNow();
  const open = acikSayfa === 'gecmis';
  const [tum, setTum] = useState(false);
  const { kayitlar, dahaVar, loading, error, reload, loadOlder } = usePages(api, open, tum);
  /** The record whose button was pressed, until the answer. */
  const [running, setRunning] = useState<string | null>(null);
  const close = () => setAcikSayfa(null);

  async function run({ id }: AltinAyarGecmisKaydi, action: () => Promise<unknown>) {
    setRunning(id);
    await action();
    setRunning(null);
  }

  const askUndo = (kayit: AltinAyarGecmisKaydi) =>
    onayIste('Bu değişiklik geri alınsın mı?', undoQuestion(kayit, durum), 'Geri al', () =>
      run(kayit, async () => {
        if (await geriAl(kayit.id, durum?.mod)) reload();
      }),
    );

  function takeIntoDraft({ kural }: AltinAyarGecmisKaydi) {
    if (!st || !kuralBicimliMi(kural)) return;
    const take = () => {
      close();
      afterSheetLeft(() => d({ tur: 'taslagaAl', kural }));
    };
    if (taslakGorunurTemiz(st)) return take();
    onayIste(
      'Mevcut taslak silinsin mi?',
      replaceDraftQuestion(compared(st).degisiklikSayisi),
      'Evet, taslağa al',
      take,
      true,
    );
  }

  const askRevert = (kayit: AltinAyarGecmisKaydi) =>
    onayIste(
      'Eski kurallara dönülsün mü?',
      'Yeni düzen kaldırılır, liste geçişten önceki kurallarla hesaplanır. Oda yayında olduğu için müşteri fiyatı değişmez. Yeniden geçiş yapılabilir.',
      'Eski kurallara dön',
      () => run(kayit, () => gecisGeriAl().then(reload)),
      true,
    );

  const header = (
    <>
      <ToolSheetHeader title={TITLE} onClose={close} />
      <View style={[styles.filter, { borderBottomColor: fr.cizgi }]}>
        <SwitchRow label={SHOW_ALL} value={tum} onChange={setTum} />
      </View>
    </>
  );
  return (
    <ToolSheet
      open={open}
      label={TITLE}
      onClose={close}
      header={header}
      fill
      maxHeight={0.92}
      contentStyle={styles.list}
    >
      {error !== null && (
        <InSight>
          <Announced text={error}>
            <Text style={[styles.error, { color: fr.kirmizi }]}>{error}</Text>
          </Announced>
        </InSight>
      )}
      {!loading && error === null && kayitlar.length === 0 && (
        <Text style={[styles.empty, { color: fr.soluk }]}>Henüz kayıt yok.</Text>
      )}
      {kayitlar.map((kayit) => (
        <Kayit
          key={kayit.id}
          kayit={kayit}
          fr={fr}
          rol={rol}
          now={now}
          kilitli={kilit !== null}
          duzenlenir={st !== null}
          odaMod={durum?.mod === 'oda'}
          kuralVar={Boolean(durum?.kural)}
          gonderiliyor={st?.gonderiliyor === true}
          busy={kayit.id === running}
          geriAl={askUndo}
          taslagaAl={takeIntoDraft}
          eskiyeDon={askRevert}
        />
      ))}
      {loading && <Waiting spoken="Yükleniyor" color={fr.altin} style={styles.spinner} />}
      {dahaVar && !loading && <ToolButton label="Daha eski" onPress={loadOlder} />}
    </ToolSheet>
  );
}

const styles = StyleSheet.create({
  filter: { paddingHorizontal: 16, paddingBottom: 6, borderBottomWidth: 1 },
  list: { paddingTop: 12 },
  error: { fontSize: 14, fontWeight: '600' },
  empty: { fontSize: 15, textAlign: 'center', paddingVertical: 32 },
  spinner: { height: 44 },
});
