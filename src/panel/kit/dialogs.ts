import { showAlert } from '@/platform/alert';
import { RUNNING_PLATFORM } from '@/platform/running-platform';
import type { ShareResult } from '@/ui/picture/share-image';
import { hataMesaji } from './errors';

/** Asks first, then acts. */
export function onayIste(
  baslik: string,
  metin: string,
  eylemAdi: string,
  eylem: () => unknown,
  yikici = false,
): void {
  showAlert(baslik, metin, [
    { text: 'Vazgeç', style: 'cancel' },
    { text: eylemAdi, style: yikici ? 'destructive' : 'default', onPress: eylem },
  ]);
}

/** The same question as an answer to wait for. Leaving it without a choice is a no. */
export const onayBekle = (
  baslik: string,
  metin: string,
  eylemAdi: string,
  yikici = false,
): Promise<boolean> =>
  new Promise((answer) =>
    showAlert(
      baslik,
      metin,
      [
        { text: 'Vazgeç', style: 'cancel', onPress: () => answer(false) },
        { text: eylemAdi, style: yikici ? 'destructive' : 'default', onPress: () => answer(true) },
      ],
      { cancelable: true, onDismiss: () => answer(false) },
    ),
  );

export const bildir = (baslik: string, metin: string): void => showAlert(baslik, metin);

/** How a failed action ends. */
export const olmadi = (error: unknown): void => bildir('Olmadı', hataMesaji(error));

/**
 * Closes the window of a share that is done. An iPhone says so too when somebody cancels inside WhatsApp, say: the share sheet
 * is open again then, and a window that goes under it would stay, empty, and take each touch. There it stays as it is.
 */
export function closeAfterShare(close: () => void): void {
  if (RUNNING_PLATFORM !== 'ios') close();
}

/** How the share of a picture ends: its window closes, or the user hears why it stays. */
export function paylasimBitti(
  result: ShareResult,
  close: () => void,
  noPicture = 'Görsel oluşturulamadı',
): void {
  if (result === 'image') closeAfterShare(close);
  else if (result === 'no-picture') bildir('Olmadı', noPicture);
  else if (result === 'no-sheet' || result === 'sheet-failed')
    bildir('Olmadı', 'Bu cihazda paylaşım açılamadı.');
}

export const cikisYapilmadiUyarisi = (): void =>
  showAlert(
    'Çıkış yapılmadı',
    'Bu pencere açıkken kullandığın hesap değişti (oturumu kapandı ya da başka hesaba geçildi). Hiçbir hesaptan çıkılmadı — hangi hesapta olduğuna bakıp yeniden dene.',
  );
