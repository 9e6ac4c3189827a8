import { surumAyarla, surumDurum } from '@/core/api/admin/operations';
import { certainEdits } from '@/core/api/certain';
import { readText } from '@/core/base/readers';
import { bildir } from '@/panel/kit/dialogs';
import { yazmaHatasi } from '@/panel/kit/errors';
import { Muted } from '@/panel/kit/text';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useEdits } from '@/ui/use-edits';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';

const VERSION_FIELD = {
  keyboardType: DIGITS_AND_DOTS,
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;

const CLOSED = { minVersion: '', latestVersion: '', guncellemeNotu: '' };
type Gate = typeof CLOSED;

async function readGate(token: string): Promise<Gate> {
  const { minVersion, latestVersion, guncellemeNotu } = await surumDurum(token);
  return {
    minVersion: readText(minVersion),
    latestVersion: readText(latestVersion),
    guncellemeNotu: readText(guncellemeNotu),
  };
}

/** Sends users of old versions to the store, or blocks them. */
export function SurumKapisiKarti() {
  const token = useApp().adminToken ?? '';
  const { mesgul, calistir } = useIslemKilidi('version gate');
  // Not keyed by the token: a password change in the card above would wipe what is being typed here.
  const { value, loading, reload, set } = useLoad('gate', () => readGate(token));
  const { value: gate = CLOSED, edits, change, saved, unanswered } = useEdits(value, mesgul);
  useInSight(reload, false);

  async function save() {
    const sent = Object.fromEntries(Object.entries(edits).map(([field, text]) => [field, text.trim()]));
    const outcome = await certainEdits<Gate>(
      sent,
      () => readGate(token),
      async (whole) => void (await surumAyarla(token, whole)),
    );
    const stands = outcome.kind === 'done' ? (outcome.reply ?? outcome.now) : outcome.now;
    if (stands) set(stands);
    if (outcome.kind === 'unknown') unanswered(edits);
    if (outcome.kind !== 'done') return bildir('Olmadı', yazmaHatasi(outcome));
    saved(edits);
    bildir('Kaydedildi', 'Kapı ayarı cihazlara anında yansır.');
  }

  const unread = value === undefined;
  const field = (name: keyof Gate) => ({
    readOnly: unread,
    value: gate[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });

  return (
    <Card title="🚧 Sürüm Kapısı">
      <Muted>
        Kullanıcıları güncellemeye yönlendirir. İkisini de boş bırakırsan kapı kapalıdır — kimseye bir şey
        gösterilmez.
      </Muted>
      <Field
        {...VERSION_FIELD}
        {...field('minVersion')}
        label="ZORUNLU — BU SÜRÜMÜN ALTI ENGELLENİR"
        aria-label="Zorunlu sürüm"
        placeholder="örn. 1.0.6 · boş = engelleme yok"
      />
      <Field
        {...VERSION_FIELD}
        {...field('latestVersion')}
        label="ÖNERİLEN — BU SÜRÜMÜN ALTINA UYARI ÇIKAR"
        aria-label="Önerilen sürüm"
        placeholder="örn. 1.0.6 · boş = uyarı yok"
      />
      <Field
        {...field('guncellemeNotu')}
        multiline
        label="KULLANICIYA GÖSTERİLECEK NOT"
        aria-label="Kullanıcıya gösterilecek not"
        placeholder="İsteğe bağlı — boşsa varsayılan metin çıkar"
      />
      <Button
        label={unread ? 'Okunamadı — tekrar dene' : 'Kapıyı Uygula'}
        busy={(unread && loading) || mesgul}
        busyLabel={unread ? 'Yükleniyor…' : 'Kaydediliyor…'}
        onPress={unread ? reload : () => calistir(save)}
      />
      <Muted tone="down">
        Dikkat: zorunlu sürümü yayında OLMAYAN bir numaraya yazarsan herkes kilitlenir ve güncelleyemez.
        Mağazada yayınlanmış sürümü yaz.
      </Muted>
    </Card>
  );
}
