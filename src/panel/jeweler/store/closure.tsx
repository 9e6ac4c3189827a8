import { StyleSheet, View } from 'react-native';
import { type GeciciKapaliKaydi, geciciNotu } from '@/core/hours/closure';
import { tarihAraligiYaz } from '@/core/text/days';
import { bildir, olmadi, onayIste } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { useTheme } from '@/ui/theme';
import { ClosureForm } from './closure-form';
import { notMetni } from './closure-rules';
import { bugunKaydi, type Closure } from './use-closure';

interface Props {
  closure: Closure;
  /** The whole entry is being saved, and an open form with it. */
  saving: boolean;
}

/** Closes the shop for some days without touching its weekly hours. */
export function GeciciKapanis({ closure, saving }: Props) {
  const { colors } = useTheme();
  const { now, kapanis, form, openForm, changeForm, mesgul, calistir, store, storeForm } = closure;
  const notu = geciciNotu(kapanis, now);

  const save = (kayit: GeciciKapaliKaydi | null, baslik: string, metin: string) =>
    calistir(() => store(kayit).then(() => bildir(baslik, metin), olmadi));

  const bugunKapat = () =>
    onayIste(
      'Bugün kapalı görünsün mü?',
      kapanis
        ? `Kayıtlı ${tarihAraligiYaz(kapanis.bas, kapanis.bit)} kapanışın silinir, yerine yalnız bugün kapalı görünürsün. O günler için kapanışı sonra yeniden kurman gerekir.`
        : 'Rehberde ve mağaza sayfanda bugün "Kapalı" yazar. Yarın haftalık saatlerine kendiliğinden dönersin.',
      kapanis ? 'Sil ve bugün kapat' : 'Evet, kapalıyım',
      () => save(bugunKaydi(), 'Kaydedildi', 'Bugün kapalı görünüyorsun.'),
      kapanis !== null,
    );

  const kaldir = () =>
    onayIste(
      'Kapanış kaldırılsın mı?',
      'Yeniden haftalık saatlerine göre açık ya da kapalı görünürsün.',
      'Kaldır',
      () => save(null, 'Kaldırıldı', 'Haftalık saatlerine göre görünüyorsun.'),
      true,
    );

  if (form)
    return (
      <ClosureForm
        form={form}
        now={now}
        mesgul={mesgul || saving}
        onChange={changeForm}
        onSave={() => calistir(() => storeForm().then((metin) => bildir('Kaydedildi', metin), olmadi))}
      />
    );

  if (!notu)
    return (
      <>
        <Muted>
          Bayram, tatil ya da beklenmedik bir günde dükkân kapalıysa buradan bildir. Haftalık saatlerin
          değişmez; kapanış bitince kendiliğinden normale dönersin.
        </Muted>
        <View style={panelStyles.wrap}>
          <Chip
            label="Bugün kapalıyım"
            busy={mesgul}
            busyLabel="Kaydediliyor…"
            onPress={bugunKapat}
            style={styles.wide}
          />
          <Chip label="Tarih seç" disabled={mesgul} onPress={openForm} style={styles.wide} />
        </View>
      </>
    );

  return (
    <>
      <View
        style={[
          styles.box,
          notu.bugun
            ? { borderColor: colors.down, backgroundColor: `${colors.down}14` }
            : { borderColor: colors.hair },
        ]}
      >
        <PanelText tone={notu.bugun ? 'down' : 'ink'} style={panelStyles.rowTitle}>
          {notMetni(notu)}
        </PanelText>
        <Muted>
          {notu.bugun
            ? 'Rehberde ve mağaza sayfanda şu an "Kapalı" görünüyorsun.'
            : 'O günlerde rehberde ve mağaza sayfanda "Kapalı" görüneceksin.'}{' '}
          Haftalık saatlerin değişmedi.
        </Muted>
      </View>
      <View style={panelStyles.wrap}>
        {!notu.bugun && <Chip label="Bugün kapalıyım" disabled={mesgul} onPress={bugunKapat} />}
        <Chip label="Değiştir" disabled={mesgul} onPress={openForm} />
        <Chip label="Kaldır" tone="down" busy={mesgul} busyLabel="Kaldırılıyor…" onPress={kaldir} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  wide: { flexGrow: 1 },
  box: { gap: 4, borderWidth: 1, borderRadius: 12, padding: 12 },
});
