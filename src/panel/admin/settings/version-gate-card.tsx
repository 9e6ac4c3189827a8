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

  return (
    <Card title="🚧 Sürüm Kapısı">
      <Muted>
        Kullanıcıları güncellemeye yönlendirir. İkisini de boş bırakırsan kapı kapalıdır — kimseye bir şey
        gösterilmez.
      </Muted>
      <Field
        label="ZORUNLU — BU SÜRÜMÜN ALTI ENGELLENİR"
        aria-label="Zorunlu sürüm"
        {...VERSION_FIELD}
        placeholder="örn. 1.0.6 · boş = engelleme yok"
        value={minVersion}
        onChangeText={setMinVersion}
      />
      <Field
        label="ÖNERİLEN — BU SÜRÜMÜN ALTINA UYARI ÇIKAR"
        aria-label="Önerilen sürüm"
        {...VERSION_FIELD}
        placeholder="örn. 1.0.6 · boş = uyarı yok"
        value={latestVersion}
        onChangeText={setLatestVersion}
      />
      <Field
        label="KULLANICIYA GÖSTERİLECEK NOT"
        aria-label="Kullanıcıya gösterilecek not"
        multiline
        placeholder="İsteğe bağlı — boşsa varsayılan metin çıkar"
        value={guncellemeNotu}
        onChangeText={setGuncellemeNotu}
      />
      <Button
        label={read.error ? 'Okunamadı — tekrar dene' : 'Kapıyı Uygula'}
        busy={read.loading || mesgul}
        busyLabel={read.loading ? 'Yükleniyor…' : 'Kaydediliyor…'}
        onPress={read.error ? read.reload : () => calistir(save).catch(olmadi)}
      />
      <Muted tone="down">
        Dikkat: zorunlu sürümü yayında OLMAYAN bir numaraya yazarsan herkes kilitlenir ve güncelleyemez.
        Mağazada yayınlanmış sürümü yaz.
      </Muted>
    </Card>
  );
}
