import { UYGULAMA_ADI } from '@/core/settings';
import { systemQuestion as ask } from '@/platform/system-question';
import { standInNotifications } from './notification-stand-in';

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
