import { UYGULAMA_ADI } from '@/core/settings';
import { showAlert } from './alert';
import { standInNotifications } from './notification-stand-in';

const ask = (title: string, message: string, no: string, yes: string) =>
  new Promise<boolean>((resolve) =>
    showAlert(title, message, [
      { text: no, style: 'cancel', onPress: () => resolve(false) },
      { text: yes, onPress: () => resolve(true) },
    ]),
  );

/** The browser app plays a phone, with the system's question and its settings page as dialogs. */
export const notifications = standInNotifications(
  () => localStorage,
  () =>
    ask(
      'Bildirimlere izin verilsin mi?',
      `“${UYGULAMA_ADI}” sana bildirim göndermek istiyor.`,
      'İzin verme',
      'İzin ver',
    ),
  () => ask('Telefon ayarları', `${UYGULAMA_ADI} › Bildirimler`, 'Kapalı', 'Açık'),
);
