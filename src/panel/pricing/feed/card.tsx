import { StyleSheet, View } from 'react-native';
import type { FiyatYayiniDurumu } from '@/core/api/admin/publication';
import { DURDURMA_MESAJ_SINIR, DURDURMA_NEDENLERI, nedenMetni } from '@/core/feed/stop-reasons';
import { ODA_SITESI } from '@/core/settings';
import { fixed } from '@/core/theme';
import { bildir, onayBekle } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip, Choices } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { SITE } from '@/ui/picture/canvas';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import { Counter, ReadFailure } from '../card-pieces';
import { durumSatirlari, gidenMesaj, messageDiffers, messageMissing, OTOMATIK_ACMA_SURELERI } from './rules';
import { useFeed } from './use-feed';

const TITLE = '📡 Fiyat Yayını';
const REASON = 'KULLANICIYA GÖSTERİLECEK NEDEN';
const REOPENING = 'Kendiliğinden yeniden aç';

export function FiyatYayiniKarti() {
  const { state, form, error, saving, replacing, edit, read, kaydet } = useFeed();
  const question = useIslemKilidi();
  if (!state)
    return (
      <Card title={TITLE}>
        {error === null ? <Muted>Yükleniyor…</Muted> : <ReadFailure text={error} retry={() => read(true)} />}
      </Card>
    );

  const stopped = state.fiyatYayini.durduruldu;
  const { neden, siteTv, alarmDurdur } = form;
  /** While the feed is open, the choice waits for the next stop. */
  const choose = stopped ? kaydet : edit;

  async function durdur() {
    if (messageMissing(form)) return bildir('Eksik', 'Mesaj yazın');
    const text = siteTv
      ? 'Fiyat tablosunun yerine uygulamada, sitede ve TV\'de "Kısa Bir Ara" tabelası asılacak; rakam görünen her yerde "Son fiyat" diye etiketlenir. Emin misin?'
      : 'Fiyat tablosunun yerine uygulamada "Kısa Bir Ara" tabelası asılacak; site ve TV\'de tabela olmaz, rakam "Son fiyat" diye etiketlenir. Emin misin?';
    if (!(await onayBekle('Fiyat yayını durdurulsun mu?', text, 'Durdur', true))) return;
    const where = siteTv ? "uygulamada, sitede ve TV'de" : 'uygulamada';
    await kaydet(
      {
        durduruldu: true,
        neden,
        mesaj: gidenMesaj(form),
        otomatikDk: form.otomatikDk ?? 0,
        siteTv,
        alarmDurdur,
      },
      ['Yayın durduruldu', `En geç 1 dakika içinde ${where} "Kısa Bir Ara" tabelası görünür.`],
    );
  }

  const ac = () =>
    kaydet({ durduruldu: false }, ['Yayın açıldı ✓', 'Fiyatlar en geç 1 dakika içinde geri gelir.']);

  function mesajiGuncelle() {
    if (messageMissing(form)) return bildir('Eksik', 'Mesaj yazın');
    void kaydet({ neden, mesaj: gidenMesaj(form) }, [
      'Güncellendi ✓',
      'Yeni mesaj en geç 1 dakikada görünür.',
    ]);
  }

  return (
    <Card title={TITLE}>
      <Status state={state} />
      <Caption aria-hidden>{REASON}</Caption>
      <Choices
        label={REASON}
        look="bordo"
        options={DURDURMA_NEDENLERI}
        value={neden}
        disabled={saving}
        onChange={(key) => edit({ neden: key, mesaj: nedenMetni(key) })}
      />
      <Field
        label={`Mesaj ${neden === 'ozel' ? '(zorunlu)' : '(değiştirebilirsin)'}`}
        multiline
        numberOfLines={4}
        maxLength={DURDURMA_MESAJ_SINIR}
        placeholder="Kullanıcıya gösterilecek kısa not"
        editable={!replacing}
        value={form.mesaj}
        onChangeText={(mesaj) => edit({ mesaj })}
      />
      <Counter length={form.mesaj.length} limit={DURDURMA_MESAJ_SINIR} />
      {stopped && messageDiffers(form, state.fiyatYayini) && (
        <Chip label="Mesajı Güncelle" tone="accent" disabled={saving} onPress={mesajiGuncelle} />
      )}
      <SwitchRow
        label="Kapalı saatlerde 'Kapalıyız' tabelası"
        detail="Fiyat saatleri dışında · son fiyatlar altında (saatler aşağıda)"
        value={form.kapaliTabela}
        disabled={saving}
        onChange={(kapaliTabela) => kaydet({ kapaliTabela })}
      />
      <SwitchRow
        label="Site ve TV panolarında da göster"
        detail={`Yalnız 'Kısa bir ara' tabelası: ${SITE}, /ekran, ${ODA_SITESI}, /tv. Bu anahtar kapalıyken de rakam sitede ve TV'de 'Son fiyat' diye etiketlenir.`}
        value={siteTv}
        disabled={saving}
        onChange={(on) => choose({ siteTv: on })}
      />
      <SwitchRow
        label="Fiyat bildirimi ve alarmları durdur"
        detail="Yanlış fiyattan alarm tetiklenmesin"
        value={alarmDurdur}
        disabled={saving}
        onChange={(on) => choose({ alarmDurdur: on })}
      />
      <Caption aria-hidden>{REOPENING}</Caption>
      <Choices
        even
        label={REOPENING}
        look="bordo"
        options={OTOMATIK_ACMA_SURELERI.map(({ dk, label }) => ({ key: dk, label }))}
        value={form.otomatikDk}
        disabled={saving}
        onChange={(otomatikDk) => choose({ otomatikDk })}
      />
      {/* A colleague's stop turns the button over: a tap that was meant to stop as well must not reopen. */}
      <TouchRest since={String(stopped)}>
        <Button
          look={stopped ? 'whatsapp' : 'main'}
          icon={stopped ? 'play' : 'pause'}
          label={stopped ? 'Fiyat Yayınını Aç' : 'Fiyat Yayınını Durdur'}
          busy={saving}
          busyLabel="Kaydediliyor…"
          onPress={stopped ? ac : () => question.calistir(durdur)}
        />
      </TouchRest>
      <PanelText tone="inkDim" style={[panelStyles.rowDetail, styles.centred]}>
        {`'Kısa bir ara' tabelası ${siteTv ? 'uygulamada, sitede ve TV panolarında' : 'yalnız uygulamada'} en geç 1 dakikada görünür; rakam görünen her yerde 'Son fiyat' diye etiketlenir. Yayını açınca fiyatlar kendiliğinden geri gelir.`}
      </PanelText>
    </Card>
  );
}

function Status({ state }: { state: FiyatYayiniDurumu }) {
  const { updatedAtIso } = useApp();
  const { colors, isDark } = useTheme();
  const { title, detail } = durumSatirlari(state, updatedAtIso);
  const stopped = state.fiyatYayini.durduruldu;
  const color = stopped ? (isDark ? colors.down : fixed.bordo) : colors.up;
  return (
    <View accessible style={[panelStyles.row, styles.status, { backgroundColor: `${color}18` }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <View style={panelStyles.grow}>
        <PanelText style={[panelStyles.rowTitle, stopped && { color }]}>{title}</PanelText>
        <Muted>{detail}</Muted>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  status: { borderRadius: 14, padding: 12 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  centred: { textAlign: 'center' },
});
