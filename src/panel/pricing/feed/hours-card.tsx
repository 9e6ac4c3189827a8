import { StyleSheet, View } from 'react-native';
import { getFiyatSaatleri, setFiyatSaatleri } from '@/core/api/admin/publication';
import { certainEdits } from '@/core/api/certain';
import { readText } from '@/core/base/readers';
import {
  alanlardanSaatler,
  FIYAT_GUN_TIPLERI,
  type FiyatGunu,
  fiyatSaatiHatasi,
  type SaatAlanlari,
  saatAlanlari,
} from '@/core/feed/hours';
import { bildir } from '@/panel/kit/dialogs';
import { hataMesaji, yazmaHatasi } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted } from '@/panel/kit/text';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { SwitchRow } from '@/ui/controls/switch-row';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useTheme } from '@/ui/theme';
import { useEdits } from '@/ui/use-edits';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { ReadFailure } from '../card-pieces';

const TITLE = '🕐 Fiyat Çalışma Saatleri';

/** Two people may change the same day, one its opening and one its closing. */
const readFields = (token: string) => getFiyatSaatleri(token).then(saatAlanlari);

export function FiyatSaatleriKarti() {
  const { adminToken: token } = useApp();
  const { value, error, loading, reload, set } = useLoad(token, readFields);
  const { mesgul, calistir } = useIslemKilidi('price hours');
  const { value: alanlar, edits, change, saved, unanswered } = useEdits(value, mesgul);
  useInSight(reload, false);
  if (!alanlar || !token)
    return (
      <Card title={TITLE}>
        {error && !loading ? (
          <ReadFailure text={`Okunamadı — ${hataMesaji(error)}`} retry={reload} />
        ) : (
          <Muted>Yükleniyor…</Muted>
        )}
      </Card>
    );

  const saatler = alanlardanSaatler(alanlar);

  async function write(token: string, whole: SaatAlanlari) {
    const merged = alanlardanSaatler(whole);
    // Either's time may be sound alone, and not with the other's.
    const fault = fiyatSaatiHatasi(merged);
    if (fault) {
      void reload();
      throw new Error(fault);
    }
    await setFiyatSaatleri(token, merged);
  }

  const kaydet = () =>
    calistir(async () => {
      const fault = fiyatSaatiHatasi(saatler);
      if (fault) return bildir('Saat hatalı', fault);
      const outcome = await certainEdits(
        edits,
        () => readFields(token),
        async (whole) => void (await write(token, whole)),
      );
      if (outcome.kind === 'unknown') unanswered(edits);
      if (outcome.kind !== 'done') return bildir('Olmadı', yazmaHatasi(outcome));
      set((current) => outcome.reply ?? outcome.now ?? current ?? alanlar);
      saved(edits);
      bildir('Kaydedildi', 'Fiyat çalışma saatleri güncellendi.');
    });

  return (
    <Card title={TITLE}>
      <Muted>
        Piyasa yalnız bu saatlerde CANLI çalışır; dışında fiyatlar KAPALI görünür. Kısıtlama kapalıysa
        fiyatlar 7/24 açıktır.
      </Muted>
      <SwitchRow
        label={`Saat kısıtlaması ${saatler.enabled ? 'açık' : 'kapalı'}`}
        value={saatler.enabled}
        onChange={(enabled) => change({ enabled })}
      />
      {saatler.enabled &&
        FIYAT_GUN_TIPLERI.map(({ key, label }) => (
          <Day
            key={key}
            label={label}
            day={saatler[key]}
            edit={(field, value) => change({ [`${key}.${field}`]: value })}
          />
        ))}
      <Button label="Saatleri Kaydet" busy={mesgul} busyLabel="Kaydediliyor…" onPress={kaydet} />
    </Card>
  );
}

const TIMES = [
  { field: 'openTime', name: 'Açılış', placeholder: '09:00' },
  { field: 'closeTime', name: 'Kapanış', placeholder: '18:00' },
] as const;

interface DayProps {
  label: string;
  day: FiyatGunu;
  edit: (field: keyof FiyatGunu, value: string | boolean) => void;
}

function Day({ label, day, edit }: DayProps) {
  const { colors } = useTheme();
  return (
    <View style={[panelStyles.ruled, styles.day, { borderTopColor: colors.hair }]}>
      <SwitchRow
        label={label}
        state={day.open ? 'Açık' : 'Kapalı'}
        stateTone={day.open ? 'up' : 'inkDim'}
        value={day.open}
        onChange={(open) => edit('open', open)}
      />
      {day.open && (
        <View style={panelStyles.row}>
          {TIMES.map(({ field, name, placeholder }) => (
            <Field
              key={field}
              label={name}
              aria-label={`${label}: ${name}`}
              placeholder={placeholder}
              maxLength={5}
              keyboardType={DIGITS_AND_DOTS}
              value={readText(day[field])}
              onChangeText={(text) => edit(field, text)}
              style={panelStyles.grow}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ day: { gap: 8 } });
