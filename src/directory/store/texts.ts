import { UYGULAMA_ADI } from '@/core/settings';

/** What stands in place of a shop that the directory doesn't hold. */
export function magazaYokMetni(rehberBos: boolean, kendiMagazam: boolean): { title: string; text: string } {
  if (rehberBos)
    return { title: 'Mağaza yüklenemedi', text: 'İnternet bağlantını kontrol edip tekrar dene.' };
  if (kendiMagazam) {
    return {
      title: 'Mağazan henüz rehberde yayında değil',
      text: 'Kaydın aktifleştirilince mağazan burada görünür.',
    };
  }
  return {
    title: 'Bu mağaza şu an rehberde yok',
    text: 'Kuyumcu rehberden kaldırılmış ya da geçici olarak yayından alınmış olabilir.',
  };
}

/** What can be written to the app's developer about a shop that is listed without a membership. */
export const kayitMesajlari = (name: string) => ({
  sahibiyim: `Merhaba, ${name} işletmesinin sahibiyim. ${UYGULAMA_ADI} rehberindeki kaydımı açtırmak istiyorum.`,
  biliyorum: `Merhaba, ${name} işletmesinin bilgilerini biliyorum:\n\nTelefon:\nAdres:\nÇalışma saatleri:`,
  kaldirilsin: `Merhaba, ${name} işletmesinin ${UYGULAMA_ADI} rehberinden kaldırılmasını talep ediyorum.`,
});
