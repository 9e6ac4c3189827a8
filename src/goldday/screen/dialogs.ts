import { quietly } from '@/core/base/async';
import { type AltinGunuGrubu, katilimciMi } from '@/core/goldday/group';
import { davetMetni } from '@/core/goldday/messages';
import { YAZILAMADI } from '@/core/text/errors';
import { showAlert } from '@/platform/alert';
import { shareText } from '@/platform/one-share';
import { GunHatasi } from '@/shell/goldday/requests';

export const SORUN = 'Bir sorun oluştu';

/** The phone could not store it. */
export const olmadi = () => showAlert('Olmadı', YAZILAMADI);

export const hataMetni = (error: unknown) => (error instanceof GunHatasi ? error.message : SORUN);

/** The server's failure under this title, and the phone's own as "Olmadı". */
export const hataGoster = (title: string, error: unknown) =>
  error instanceof GunHatasi ? showAlert(title, error.message) : olmadi();

export const baglantiPaylas = (ad: string, kod: string) => quietly(shareText(davetMetni(ad, kod)));

export function baglantiOner(ad: string, kod: string) {
  showAlert(
    'Ortak grup hazır',
    'Katılım bağlantısını WhatsApp grubuna gönder; üyeler takvimi canlı görsün.',
    [
      { text: 'Sonra', style: 'cancel' },
      { text: 'Bağlantıyı paylaş', onPress: () => baglantiPaylas(ad, kod) },
    ],
  );
}

export function silmeyiSor(grup: AltinGunuGrubu, onPress: () => unknown) {
  const ask = (title: string, effect: string, text: string) =>
    showAlert(title, `"${grup.ad}" ${effect}`, [
      { text: 'Vazgeç', style: 'cancel' },
      { text, style: 'destructive', onPress },
    ]);
  if (katilimciMi(grup))
    return ask(
      'Gruptan ayrılınsın mı?',
      'bu telefondan kaldırılır; grup diğerleri için devam eder.',
      'Ayrıl',
    );
  const effect = grup.ortak
    ? 've tüm işaretler silinir; bağlantıyla katılanlar da artık göremez.'
    : 've tüm işaretler silinir.';
  ask('Altın günü silinsin mi?', effect, 'Sil');
}
