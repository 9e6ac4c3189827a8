import { bullets, paragraphs, sentences } from '@/core/text/joined';
import { ozetParcalari, type YedekVerisi, yonetilenGruplar } from '@/settings/backup/document';

export interface SunucuSilmeSonucu {
  /** The names of the steps that failed, then of the groups. */
  silinemeyen: string[];
  /** Groups that are gone from the server although something else failed. */
  silinenGruplar: string[];
  geriYazilamayan: string[];
  /** Something that had been deleted was written back. */
  geriYazildi: boolean;
}

export const grupAdi = ({ ad }: { ad: string }): string => `"${ad || 'Altın günü'}"`;

const GIRDILER = 'alarm geçmişi, zekat ve takı hesabına girdiğin değerler';

export function onayMetni(
  veri: YedekVerisi,
  { davetli, bildirimli }: { davetli: boolean; bildirimli: boolean },
): string {
  const parts = ozetParcalari(veri);
  const owned = yonetilenGruplar(veri.altinGunleri).length;
  return paragraphs(
    parts.length > 0
      ? `Bu telefondan silinecek:\n${bullets([...parts, GIRDILER])}`
      : `Bu telefonda birikim, altın günü, zekat, alarm ya da takip kaydın yok; ${GIRDILER} silinecek.`,
    sentences(
      'Sunucudan: bildirim kaydın, fiyat alarmların ve takip listen silinir, varsa takma adın kaldırılır.',
      owned > 0 && `Kurduğun ${owned} ortak altın günü de sunucudan silinir; katılanlar artık göremez.`,
    ),
    sentences(
      'Kalanlar: tema, yazı boyu, bildirim ve widget tercihlerin; davet kodun ve kampanya kaydın. Kampanyada aynı telefon yeniden davetli sayılmasın diye telefonun kurulum izi de silinmez.',
      davetli
        ? "Davet kaydının da silinmesini istersen 'Davet kaydımın silinmesini iste' ile bize yaz."
        : 'Davet kaydının da silinmesini istersen bize yaz.',
    ),
    bildirimli &&
      'Bildirim izni açık kaldıkça bildirimlerin gelmeye devam eder (bildirim kaydın alarm ve takip olmadan yeniden oluşur).',
    "Bu geri alınamaz; saklamak istediğin bir şey varsa önce 'Verilerimi yedekle'. İnternet bağlantısı gerekir. Ardından uygulama yeniden başlar.",
  );
}

export function yarimKaldiMetni({
  silinemeyen,
  silinenGruplar,
  geriYazilamayan,
  geriYazildi,
}: SunucuSilmeSonucu): string {
  const gone = silinenGruplar.length;
  return paragraphs(
    `Sunucudaki şu kayıtlar silinemedi: ${silinemeyen.join(', ')}. İnternet bağlantını kontrol edip tekrar dene.`,
    gone > 0 &&
      `${silinenGruplar.join(', ')} ${gone > 1 ? 'ortak grupları' : 'ortak grubu'} ise sunucudan silindi; katılanlar artık göremez. Bu telefonda ortaklığı kapatılmış altın ${gone > 1 ? 'günleri' : 'günü'} olarak duruyor.`,
    geriYazilamayan.length > 0 &&
      `Bağlantı koptuğu için şunlar sunucuda silinmiş kalmış olabilir: ${geriYazilamayan.join('; ')}.`,
    sentences(
      gone > 0 ? 'Telefondaki öteki kayıtlarına dokunulmadı.' : 'Telefondaki kayıtlarına dokunulmadı.',
      geriYazildi &&
        geriYazilamayan.length === 0 &&
        'Sunucuda silinmiş olanlar telefondakilerden geri yazıldı.',
    ),
  );
}
