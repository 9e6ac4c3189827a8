// What a customer needs in order to reach a shop, and which of it the shop has given.
import type { CalisanIzinleri } from '@/core/api/records';
import { haftalikCoz, hepsiKapali } from '@/core/hours/week';
import { konumCoz } from '@/core/members/profile';
import type { KuyumcuProfili } from '@/core/members/types';

export interface ProfilMaddesi {
  k: string;
  l: string;
  ipucu: string;
  /** The tab that mends it. */
  hedef: 'magaza' | 'vitrin';
  tamam: boolean;
}

export interface ProfilKapsami {
  vitrin: boolean;
  webInstagram: boolean;
  izinler: CalisanIzinleri;
}

const EN_AZ_URUN = 3;

const madde = (
  k: string,
  l: string,
  ipucu: string,
  done: unknown,
  hedef: ProfilMaddesi['hedef'] = 'magaza',
) => ({
  k,
  l,
  ipucu,
  hedef,
  tamam: !!done,
});

/** The items that this login can mend. None at all when one of them hangs on a product count that is not known. */
export function profilMaddeleri(
  profil: KuyumcuProfili,
  urunSayisi: number | null,
  { vitrin, webInstagram, izinler }: ProfilKapsami,
): ProfilMaddesi[] {
  // A server may keep the older form of the hours as it was.
  const hours = profil.workHours || !hepsiKapali(haftalikCoz(profil.hours));
  const maddeler: ProfilMaddesi[] = [
    madde('logo', 'Logonu yükle', 'Rehberde ve mağaza sayfanda görünür', profil.logo),
    madde('tel', 'Telefon numaranı gir', 'Müşteri seni arayabilsin', profil.phone),
    madde('adres', 'Adresini gir', 'Rehberde semtinle listelenirsin', profil.address),
    madde('konum', 'Haritadan konumunu işaretle', 'Yol tarifi tam kapına gelsin', konumCoz(profil)),
    madde('saat', 'Çalışma saatini gir', 'Mağazanda "şu an açık" yazsın', hours),
    madde('wa', 'WhatsApp numaranı gir', 'İletişimin çoğu buradan geliyor', profil.whatsapp),
  ];
  if (vitrin && izinler.vitrin === true) {
    if (urunSayisi === null) return [];
    const ipucu = `Şu an ${urunSayisi} ürün var`;
    maddeler.push(
      madde('urun', `Vitrinine en az ${EN_AZ_URUN} ürün ekle`, ipucu, urunSayisi >= EN_AZ_URUN, 'vitrin'),
    );
  }
  if (webInstagram)
    maddeler.push(
      madde(
        'net',
        'Web sitesi veya Instagram ekle',
        'Mağaza sayfanda düğme olur',
        profil.website || profil.instagram,
      ),
    );
  return maddeler.filter(({ hedef }) => izinler[hedef] === true);
}
