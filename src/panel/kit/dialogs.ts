import { showAlert } from '@/platform/alert';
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

/** How the share of a picture ends: its window closes, or the user hears why it stays. */
export function paylasimBitti(
  result: ShareResult,
  close: () => void,
  noPicture = 'Görsel oluşturulamadı',
): void {
  if (result === 'image') close();
  else if (result === 'no-picture') bildir('Olmadı', noPicture);
  else if (result === 'no-sheet' || result === 'sheet-failed')
    bildir('Olmadı', 'Bu cihazda paylaşım açılamadı.');
}

export const cikisYapilmadiUyarisi = (): void =>
  showAlert(
    'Çıkış yapılmadı',
    'Bu pencere açıkken kullandığın hesap değişti (oturumu kapandı ya da başka hesaba geçildi). Hiçbir hesaptan çıkılmadı — hangi hesapta olduğuna bakıp yeniden dene.',
  );
