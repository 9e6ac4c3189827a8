// What the referral screen says of a campaign and of a prize at a given moment.
import { gecerliTarih } from '@/core/base/clock';
import { kalanGun, type SonTeslim, sonTeslimDurumu } from '@/core/invites/prize';
import type { KampanyaOzeti, KazanilanOdul } from '@/core/invites/state';
import { baslamadiMetni, tarihYaz } from '../cards/texts';

interface CampaignPhase {
  chip: 'BİTTİ' | 'YAKINDA' | 'SÜRÜYOR';
  timeLine: string | null;
}

export function campaignPhase(k: KampanyaOzeti, now: number): CampaignPhase {
  const end = gecerliTarih(k.bitis);
  if (k.durum === 'bitti' || (end && end.getTime() < now))
    return {
      chip: 'BİTTİ',
      timeLine: k.kazananlarBelli
        ? 'Kampanya bitti — kazananlar belirlendi'
        : 'Kampanya bitti — kazananları düzenleyen inceleyip onaylıyor',
    };
  const start = baslamadiMetni(k.baslangic, now);
  if (start) return { chip: 'YAKINDA', timeLine: start };
  const days = kalanGun(k.bitis, now);
  if (days === null) return { chip: 'SÜRÜYOR', timeLine: null };
  return {
    chip: 'SÜRÜYOR',
    timeLine:
      days === 0
        ? 'Son gün — bugün girilen kodların onayı yarına kalacağı için sayılmaz'
        : `Bitişe ${days} gün · son gün ${tarihYaz(k.bitis)}`,
  };
}

export const winnersLine = (count: number): string =>
  `En çok onaylı davet toplayan ${count > 1 ? `${count} kişi ` : ''}kazanır — çekiliş değil, sıralama`;

interface PrizeForm {
  form: 'waiting' | 'delivered' | 'expired';
  deadline: SonTeslim | null;
}

export function prizeForm({ teslimEdildi, sonTeslim, suresiDoldu }: KazanilanOdul, now: number): PrizeForm {
  if (teslimEdildi) return { form: 'delivered', deadline: null };
  const deadline = sonTeslimDurumu(sonTeslim, suresiDoldu, now);
  return { form: suresiDoldu || deadline?.doldu ? 'expired' : 'waiting', deadline };
}

export const pinInstruction = (shop: string): string =>
  `Teslim kodunu ${shop || 'ödülü veren kuyumcu'} mağazasına söyle; mağaza kodu uygulamadan doğrular.`;

export const pinWarning = (deadline: SonTeslim | null): string =>
  `Kodu kimseyle paylaşma. Ekran görüntüsü geçerli değildir${deadline ? '; son teslim gününden sonra kod geçersiz olur.' : '.'}`;

export const expiredText = (deadline: SonTeslim | null): string =>
  `Teslim süresi doldu${deadline ? ` (son gün: ${deadline.tarih})` : ''}. Resmî kurallar gereği süresinde teslim alınmayan ödülün hakkı düşer; teslim kodu artık mağazada geçerli değildir.`;
