import { Pressable, StyleSheet, View } from 'react-native';
import type { FiyatYayiniDurumu } from '@/core/api/admin/publication';
import { DURDURMA_MESAJ_SINIR, DURDURMA_NEDENLERI } from '@/core/feed/stop-reasons';
import { ODA_SITESI } from '@/core/settings';
import { SITE } from '@/core/stories/canvas';
import { fixed } from '@/core/theme';
import { bildir, onayBekle } from '@/panel/kit/dialogs';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Icon } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { Counter, ReadFailure, TitledSwitch } from '../card-pieces';
import { durumSatirlari, gidenMesaj, mesajEksik, mesajFarkli, OTOMATIK_ACMA_SURELERI } from './rules';
import { useFeed } from './use-feed';

const TITLE = '📡 Fiyat Yayını';

export function FiyatYayiniKarti() {
  const { state, form, error, saving, edit, read, kaydet } = useFeed();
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
    if (mesajEksik(form)) return bildir('Eksik', 'Mesaj yazın');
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
    if (mesajEksik(form)) return bildir('Eksik', 'Mesaj yazın');
    void kaydet({ neden, mesaj: gidenMesaj(form) }, [
      'Güncellendi ✓',
      'Yeni mesaj en geç 1 dakikada görünür.',
    ]);
  }

  return (
    <Card title={TITLE}>
      <Status state={state} />
      <Caption>KULLANICIYA GÖSTERİLECEK NEDEN</Caption>
      <View role="radiogroup" style={panelStyles.wrap}>
        {DURDURMA_NEDENLERI.map(({ key, label, metin }) => (
          <Choice
            key={key}
            label={label}
            selected={key === neden}
            disabled={saving}
            onPress={() => edit({ neden: key, mesaj: metin })}
          />
        ))}
      </View>
      <View style={styles.field}>
        <Muted>
          <Muted tone="ink" style={panelStyles.bold}>
            Mesaj{' '}
          </Muted>
          {neden === 'ozel' ? '(zorunlu)' : '(değiştirebilirsin)'}
        </Muted>
        <Field
          multiline
          numberOfLines={4}
          maxLength={DURDURMA_MESAJ_SINIR}
          placeholder="Kullanıcıya gösterilecek kısa not"
          value={form.mesaj}
          onChangeText={(mesaj) => edit({ mesaj })}
        />
        <Counter length={form.mesaj.length} limit={DURDURMA_MESAJ_SINIR} />
      </View>
      {stopped && mesajFarkli(form, state.fiyatYayini) && (
        <Chip label="Mesajı Güncelle" tone="accent" disabled={saving} onPress={mesajiGuncelle} />
      )}
      <TitledSwitch
        title="Kapalı saatlerde 'Kapalıyız' tabelası"
        detail="Fiyat saatleri dışında · son fiyatlar altında (saatler aşağıda)"
        value={form.kapaliTabela}
        disabled={saving}
        onChange={(kapaliTabela) => kaydet({ kapaliTabela })}
      />
      <TitledSwitch
        title="Site ve TV panolarında da göster"
        detail={`Yalnız 'Kısa bir ara' tabelası: ${SITE}, /ekran, ${ODA_SITESI}, /tv. Bu anahtar kapalıyken de rakam sitede ve TV'de 'Son fiyat' diye etiketlenir.`}
        value={siteTv}
        disabled={saving}
        onChange={(on) => choose({ siteTv: on })}
      />
      <TitledSwitch
        title="Fiyat bildirimi ve alarmları durdur"
        detail="Yanlış fiyattan alarm tetiklenmesin"
        value={alarmDurdur}
        disabled={saving}
        onChange={(on) => choose({ alarmDurdur: on })}
      />
      <Muted tone="ink" style={panelStyles.bold}>
        Kendiliğinden yeniden aç
      </Muted>
      <View role="radiogroup" style={styles.minutes}>
        {OTOMATIK_ACMA_SURELERI.map(({ dk, label }) => (
          <Choice
            key={dk}
            narrow
            label={label}
            selected={dk === form.otomatikDk}
            disabled={saving}
            onPress={() => choose({ otomatikDk: dk })}
          />
        ))}
      </View>
      <Pressable
        role="button"
        disabled={saving}
        onPress={stopped ? ac : () => question.calistir(durdur)}
        style={({ pressed }) => [
          styles.main,
          { backgroundColor: stopped ? fixed.whatsapp : fixed.bordo },
          (pressed || saving) && panelStyles.dimmed,
        ]}
      >
        {!saving && <Icon name={stopped ? 'play' : 'pause'} size={18} color={fixed.cream} />}
        <PanelText style={styles.mainLabel}>
          {saving ? 'Kaydediliyor…' : stopped ? 'Fiyat Yayınını Aç' : 'Fiyat Yayınını Durdur'}
        </PanelText>
      </Pressable>
      <PanelText tone="inkDim" style={[panelStyles.rowDetail, styles.centred]}>
        {`'Kısa bir ara' tabelası ${siteTv ? 'uygulamada, sitede ve TV panolarında' : 'yalnız uygulamada'} en geç 1 dakikada görünür; rakam görünen her yerde 'Son fiyat' diye etiketlenir. Yayını açınca fiyatlar kendiliğinden geri gelir.`}
      </PanelText>
    </Card>
  );
}

function Status({ state }: { state: FiyatYayiniDurumu }) {
  const { colors, isDark, updatedAtIso } = useApp();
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

interface ChoiceProps {
  label: string;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
  /** One of several that share a row. */
  narrow?: boolean;
}

/** Burgundy when chosen, in both looks. */
function Choice({ label, selected, disabled, onPress, narrow }: ChoiceProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.choice,
        narrow && styles.narrow,
        selected ? styles.chosen : { borderColor: colors.hair },
        (pressed || disabled) && panelStyles.dimmed,
      ]}
    >
      <PanelText style={[styles.choiceLabel, { color: selected ? fixed.cream : colors.inkDim }]}>
        {label}
      </PanelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  status: { borderRadius: 14, padding: 12 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  field: { gap: 6 },
  minutes: { flexDirection: 'row', gap: 5 },
  choice: {
    minHeight: 40,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 20,
    paddingHorizontal: 13,
  },
  narrow: { flexGrow: 1, flexShrink: 1, borderRadius: 10, paddingHorizontal: 2 },
  chosen: { backgroundColor: fixed.bordo, borderColor: fixed.bordoMid },
  choiceLabel: { fontSize: 13, fontWeight: '600', textAlign: 'center' },
  main: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 14,
    paddingHorizontal: 14,
  },
  mainLabel: { flexShrink: 1, fontSize: 15, fontWeight: '700', color: fixed.cream },
  centred: { textAlign: 'center' },
});
