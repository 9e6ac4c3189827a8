import { yerelIso } from '@/core/base/calendar';
import { UYGULAMA_ADI } from '@/core/settings';
import { bullets, paragraphs, sentences } from '@/core/text/joined';
import { saat, uzunTarih } from '@/core/text/times';
import { type CozulenYedek, ozetParcalari, type YedekVerisi, yonetilenGruplar } from './document';

/** A chat may cut a longer message. */
const LONG_FROM = 60_001;

export function hazirMetni(veri: YedekVerisi, length: number): string {
  const sensitive = veri.altinGunleri.some(
    ({ ortak, uyeler }) => ortak?.anahtar || (Array.isArray(uyeler) && uyeler.some((uye) => uye?.tel)),
  );
  return paragraphs(
    ozetParcalari(veri).join(' · '),
    sentences(
      'Yedek yalnız senin seçtiğin yere gider, bize gönderilmez.',
      sensitive &&
        'İçinde altın günü üyelerinin telefonları ve ortak grupların yönetici anahtarı da var: yalnız kendine gönder.',
    ),
    sentences(
      "Geri yüklerken yedeğin metnini kopyalayıp Ayarlar › Yedekten geri yükle'ye dokunacaksın. En kolayı 'Metin olarak paylaş' ile Notlar'a ya da kendine mesaj olarak göndermek.",
      length >= LONG_FROM && "Yedek uzun: WhatsApp mesajı kesebilir, Notlar'a kaydet.",
    ),
  );
}

export const paylasimMetni = (json: string, now: number): string =>
  `${UYGULAMA_ADI} · verilerimin yedeği (${yerelIso(now).split('-').reverse().join('.')}).
Geri yüklemek için bu metnin TAMAMINI kopyala, uygulamada Ayarlar › Yedekten geri yükle'ye dokun.

${json}`;

const SECTION_NAMES: [keyof YedekVerisi, string][] = [
  ['birikim', 'Birikimim'],
  ['birikimHedefi', 'birikim hedefi'],
  ['altinGunleri', 'altın günleri'],
  ['zekatKayitlari', 'zekat kayıtları'],
  ['alarmlar', 'fiyat alarmları'],
  ['takip', 'takip listesi'],
  ['adisyonlar', 'adisyonlar'],
];

/** A participant's backup has a group's code too; only one with its key keeps the owner in charge. */
function lostGroups({ altinGunleri }: Partial<YedekVerisi>, telefon: YedekVerisi): number {
  if (!altinGunleri) return 0;
  const kept = yonetilenGruplar(altinGunleri).map(({ ortak }) => ortak.kod);
  return yonetilenGruplar(telefon.altinGunleri).filter(({ ortak }) => !kept.includes(ortak.kod)).length;
}

export function geriYuklemeMetni({ olusturma, veri, atlanan }: CozulenYedek, telefon: YedekVerisi): string {
  const made = olusturma ? `Yedek: ${uzunTarih(new Date(olusturma))} ${saat(olusturma)}\n` : '';
  const parts = ozetParcalari(veri);
  const lost = lostGroups(veri, telefon);
  const absent = SECTION_NAMES.filter(([section]) => veri[section] === undefined).map(([, name]) => name);
  return paragraphs(
    made + bullets(parts.length > 0 ? parts : ['Yedekte kayıt yok (boş)']),
    `Şu an bu telefonda: ${ozetParcalari(telefon).join(', ') || 'kayıt yok'}.`,
    atlanan > 1 && `Yedekteki ${atlanan} kayıt okunamadı; bunlar atlanacak.`,
    atlanan === 1 && 'Yedekteki 1 kayıt okunamadı; atlanacak.',
    lost > 0 &&
      `Dikkat: yöneticisi olduğun ${lost} ortak altın günü yedekte yok; üzerine yazılırsa bu telefondan yönetemezsin.`,
    sentences(
      'BİRLEŞTİRİLMEZ: bu telefondaki kayıtlar silinir, yerine yedektekiler yazılır. Bu geri alınamaz.',
      absent.length > 0 && `(Yedekte olmayan ${absent.join(', ')} olduğu gibi kalır.)`,
      'Ardından uygulama yeniden başlar.',
    ),
  );
}
