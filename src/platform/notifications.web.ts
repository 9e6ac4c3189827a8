import { UYGULAMA_ADI } from '@/core/settings';
import { showAlert } from './alert';
import { standInNotifications } from './notification-stand-in';

const sor = (baslik: string, metin: string, hayir: string, evet: string) =>
  new Promise<boolean>((cevap) =>
    showAlert(baslik, metin, [
      { text: hayir, style: 'cancel', onPress: () => cevap(false) },
      { text: evet, onPress: () => cevap(true) },
    ]),
  );

/** The browser app plays a phone, with the system's question and its settings page as dialogs. */
export const notifications = standInNotifications(
  () => localStorage,
  () =>
    sor(
      'Bildirimlere izin verilsin mi?',
      `“${UYGULAMA_ADI}” sana bildirim göndermek istiyor.`,
      'İzin verme',
      'İzin ver',
    ),
  () => sor('Telefon ayarları', `${UYGULAMA_ADI} › Bildirimler`, 'Kapalı', 'Açık'),
);
