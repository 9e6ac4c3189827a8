import { useState } from 'react';
import { surumAyarla, surumDurum } from '@/core/api/admin/operations';
import { readText } from '@/core/base/readers';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { Muted } from '@/panel/kit/text';
import { DIGITS_AND_DOTS } from '@/platform/screen/keyboards';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field } from '@/ui/controls/field';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { Caption } from '@/ui/text/caption';
import { useLoad } from '@/ui/use-load';

const VERSION_FIELD = {
  keyboardType: DIGITS_AND_DOTS,
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;

/** Sends users of old versions to the store, or blocks them. */
export function SurumKapisiKarti() {
  const token = useApp().adminToken ?? '';
  const [minVersion, setMinVersion] = useState('');
  const [latestVersion, setLatestVersion] = useState('');
  const [guncellemeNotu, setGuncellemeNotu] = useState('');
  const { mesgul, calistir } = useIslemKilidi();
  // Not keyed by the token: a password change in the card above would wipe what is being typed here.
  const read = useLoad('gate', async () => {
    const ayar = await surumDurum(token);
    setMinVersion(readText(ayar.minVersion));
    setLatestVersion(readText(ayar.latestVersion));
    setGuncellemeNotu(readText(ayar.guncellemeNotu));
  });

  async function save() {
    await surumAyarla(token, {
      minVersion: minVersion.trim(),
      latestVersion: latestVersion.trim(),
      guncellemeNotu: guncellemeNotu.trim(),
    });
    bildir('Kaydedildi', 'Kapı ayarı cihazlara anında yansır.');
  }

  const button =
    read.loading || read.error
      ? { label: read.loading ? 'Yükleniyor…' : 'Okunamadı — tekrar dene', onPress: read.reload }
      : { label: mesgul ? 'Kaydediliyor…' : 'Kapıyı Uygula', onPress: () => calistir(save).catch(olmadi) };

  return (
    <Card title="🚧 Sürüm Kapısı">
      <Muted>
        Kullanıcıları güncellemeye yönlendirir. İkisini de boş bırakırsan kapı kapalıdır — kimseye bir şey
        gösterilmez.
      </Muted>
      <Caption>ZORUNLU — BU SÜRÜMÜN ALTI ENGELLENİR</Caption>
      <Field
        {...VERSION_FIELD}
        placeholder="örn. 1.0.6 · boş = engelleme yok"
        value={minVersion}
        onChangeText={setMinVersion}
      />
      <Caption>ÖNERİLEN — BU SÜRÜMÜN ALTINA UYARI ÇIKAR</Caption>
      <Field
        {...VERSION_FIELD}
        placeholder="örn. 1.0.6 · boş = uyarı yok"
        value={latestVersion}
        onChangeText={setLatestVersion}
      />
      <Caption>KULLANICIYA GÖSTERİLECEK NOT</Caption>
      <Field
        multiline
        placeholder="İsteğe bağlı — boşsa varsayılan metin çıkar"
        value={guncellemeNotu}
        onChangeText={setGuncellemeNotu}
      />
      <Button {...button} disabled={read.loading || mesgul} />
      <Muted tone="down">
        Dikkat: zorunlu sürümü yayında OLMAYAN bir numaraya yazarsan herkes kilitlenir ve güncelleyemez.
        Mağazada yayınlanmış sürümü yaz.
      </Muted>
    </Card>
  );
}
