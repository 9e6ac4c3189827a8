// What the cards outside the referral screen say of a campaign and of a prize.
import { gecerliTarih, phoneClock } from '@/core/base/clock';
import type { BekleyenOdul, SonTeslim } from '@/core/invites/prize';
import type { KampanyaOzeti } from '@/core/invites/state';
import { gunAy } from '@/core/text/days';
import { dotted } from '@/core/text/joined';

/** "5 Mart", on the phone's calendar. */
export function tarihYaz(zaman: string): string {
  const moment = gecerliTarih(zaman);
  return moment ? gunAy(phoneClock(moment)) : '';
}

export function baslamadiMetni(baslangic: string, now = Date.now()): string | null {
  const start = gecerliTarih(baslangic);
  return start && start.getTime() > now ? `${tarihYaz(baslangic)} tarihinde başlıyor` : null;
}

export const kalanYaz = (gun: number): string => (gun === 0 ? 'bugün son gün' : `${gun} gün kaldı`);

export const sonTeslimYaz = (sonTeslim: SonTeslim | null, prefix = 'Son teslim'): string | null =>
  sonTeslim && `${prefix} ${sonTeslim.tarih} · ${kalanYaz(sonTeslim.kalan)}`;

const odulBekliyorMetni = (odul: string): string => `${odul || 'Ödülün'} seni bekliyor`;

export interface CardTexts {
  title: string;
  line: string;
  spoken: string;
}

/** The prices tab's card while a prize waits. */
export function prizeCardTexts(odul: string, sonTeslim: SonTeslim | null): CardTexts {
  const title = odulBekliyorMetni(odul);
  const deadline = sonTeslimYaz(sonTeslim);
  return {
    title,
    line: `${deadline ?? 'Teslim kodunu gör'} ›`,
    spoken: ['Kazandın', title, deadline, 'Teslim kodunu görmek için dokun'].filter(Boolean).join('. '),
  };
}

/** The prices tab's card of a campaign; null for one that it doesn't announce. Unlike the settings row it needs no end. */
export function campaignCardTexts(kampanya: KampanyaOzeti | null, now: number): CardTexts | null {
  if (kampanya?.durum !== 'aktif' || !kampanya.odul) return null;
  const end = gecerliTarih(kampanya.bitis);
  if (end && end.getTime() < now) return null;
  const title = `${kampanya.odul} kazanma fırsatı`;
  const start = baslamadiMetni(kampanya.baslangic, now);
  return {
    title,
    line: `${start ?? 'Davet et'} ›`,
    spoken: `${title}. ${start ?? 'Arkadaşlarını davet et'}`,
  };
}

/** In a row a long prize must leave room for what follows it: that it waits, and until when. */
const kisaOdul = (odul: string) => (odul.length > 40 ? `${odul.slice(0, 32).trimEnd()}…` : odul);

/** The line of the settings tab's row. */
export function davetSatiri(
  bekleyen: BekleyenOdul | null,
  kampanya: KampanyaOzeti | null,
  now = Date.now(),
): string {
  if (bekleyen)
    return dotted(
      odulBekliyorMetni(kisaOdul(bekleyen.odul.odul)),
      sonTeslimYaz(bekleyen.sonTeslim, 'son teslim'),
    );
  const end = gecerliTarih(kampanya?.bitis);
  if (kampanya?.durum !== 'aktif' || !end || end.getTime() < now) return 'Uygulamayı tanıdıklarına öner';
  return dotted(`${kampanya.odul} kazanma fırsatı`, baslamadiMetni(kampanya.baslangic, now));
}
