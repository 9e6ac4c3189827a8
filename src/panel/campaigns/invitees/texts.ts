import { kisaKimlik, kisaTarih, raisedFlags, sayi } from '@/core/invites/campaigns/display';
import type { Davetli, DavetliYaniti } from '@/core/invites/campaigns/records';
import { trGunEtiketi } from '@/core/text/turkish';
import type { Question } from '../question';

export function inviteesHeading(reply: DavetliYaniti | undefined): string {
  if (!reply || reply.toplam === null) return 'DAVETLİLER';
  const received = reply.davetliler.length;
  return `DAVETLİLER · ${sayi(reply.toplam)}${reply.toplam > received ? ` (en yeni ${sayi(received)})` : ''}`;
}

export function inviteLine({ davetZamani, onayZamani, gecersiz, sayilir }: Davetli): string {
  const line = `${kisaTarih(davetZamani)} · ${onayZamani ? `onay ${kisaTarih(onayZamani)}` : 'onay bekliyor'}`;
  if (gecersiz) return `${line} · geçersiz`;
  if (sayilir === undefined) return line;
  return `${line} · ${sayilir ? 'puana sayılıyor' : 'bu kampanyada sayılmıyor'}`;
}

export function usageLine({ gunSayisi, sonGun, cihazId }: Davetli): string {
  const days = gunSayisi === undefined ? 'gün sayısı yok' : `${gunSayisi} gün açtı`;
  return `${days}${sonGun ? ` · son ${trGunEtiketi(sonGun)}` : ''} · ${kisaKimlik(cihazId)}`;
}

export const marksOf = ({ supheli, azKullanim }: Davetli): string[] => [
  ...raisedFlags(supheli).map(({ ad }) => ad),
  ...(azKullanim ? ['Az kullanım'] : []),
];

export const INVALIDATE: Question = {
  title: 'Bu davet geçersiz sayılsın mı?',
  text: 'Bu kodun sayacından ve bütün kampanya puanlarından düşer. Sonra “Geçerli say” ile geri alabilirsin.',
  action: 'Geçersiz say',
  destructive: true,
};
