import { showAlert } from '@/platform/alert';

/** For a form that holds something typed: leaving it would drop that without a word. */
export const askLeave = (leave: () => void): void =>
  showAlert('Kaydetmeden çıkılsın mı?', 'Yazdıkların henüz kaydedilmedi; çıkarsan silinir.', [
    { text: 'Vazgeç', style: 'cancel' },
    { text: 'Çık', style: 'destructive', onPress: leave },
  ]);
