import { showAlert } from '@/platform/alert';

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

export const cikisYapilmadiUyarisi = (): void =>
  showAlert(
    'Çıkış yapılmadı',
    'Bu pencere açıkken kullandığın hesap değişti (oturumu kapandı ya da başka hesaba geçildi). Hiçbir hesaptan çıkılmadı — hangi hesapta olduğuna bakıp yeniden dene.',
  );
