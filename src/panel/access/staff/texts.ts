import type { CalisanIzinleri } from '@/core/api/records';

/** The rights that touch prices are given only after a question: its title and text. */
export function izinSorusu(izin: keyof CalisanIzinleri, username: string): [string, string] | null {
  const kayit = 'işlem günlüğüne bu çalışanın adıyla düşer. İzni istediğin an kapatabilirsin.';
  if (izin === 'doviz')
    return [
      'Döviz kurları izni verilsin mi?',
      `"${username}" döviz kurlarını (fark, yuvarlama, elle fiyat) değiştirebilecek. Kayıt hemen yayına girer ve ${kayit}`,
    ];
  if (izin === 'kapaliMakas')
    return [
      'Kapalı saat fiyatı izni verilsin mi?',
      `"${username}" Oda kapalıyken (fiyat saatleri dışında: Pazar, akşam) panonuzda ve Hızlı Hesap'ta geçen makasınızı değiştirebilecek. Kayıt hemen geçerli olur ve ${kayit}`,
    ];
  return null;
}

interface KapatilanCalisan {
  username: string;
  /** Opened with the owner's temporary password, so perhaps by somebody else. */
  kurulumOncesi?: boolean;
}

const adlar = (liste: readonly KapatilanCalisan[]) => liste.map(({ username }) => username).join(', ');

/** Tells the admin whose sessions ended with the reset of a shop's main password. */
export function calisanBilgisi(liste: readonly KapatilanCalisan[]): string | undefined {
  if (liste.length === 0) return undefined;
  const metin = `Bu mağazanın ${liste.length} çalışan hesabının oturumları da kapatıldı (şifreleri değişmedi): ${adlar(liste)}`;
  const erken = liste.filter(({ kurulumOncesi }) => kurulumOncesi);
  if (erken.length === 0) return metin;
  return `${metin}\n\n⚠ Sahibin hesap kurulumu beklenirken (geçici şifreyle) açılmış: ${adlar(erken)} — tanımıyorsa mağaza sahibi bu hesabı silsin.`;
}
