// What the cards outside the referral screen say of a campaign and of a prize.
import { cihazAni, gecerliTarih } from '@/core/base/clock';
import type { BekleyenOdul, SonTeslim } from '@/core/invites/prize';
import type { KampanyaOzeti } from '@/core/invites/state';
import { AYLAR } from '@/core/text/turkish';

/** "5 Mart", on the phone's calendar. */
export function tarihYaz(zaman: string): string {
  const moment = gecerliTarih(zaman);
  if (!moment) return '';
  const { gun, ay } = cihazAni(moment);
  return `${gun} ${AYLAR[ay]}`;
}

export function baslamadiMetni(baslangic: string, now = Date.now()): string | null {
  const start = gecerliTarih(baslangic);
  return start && start.getTime() > now ? `${tarihYaz(baslangic)} tarihinde başlıyor` : null;
}

export const sonTeslimYaz = (sonTeslim: SonTeslim | null, prefix = 'Son teslim'): string | null =>
  sonTeslim &&
  `${prefix} ${sonTeslim.tarih} · ${sonTeslim.kalan === 0 ? 'bugün son gün' : `${sonTeslim.kalan} gün kaldı`}`;

export const odulBekliyorMetni = (odul: string): string => `${odul || 'Ödülün'} seni bekliyor`;

const joined = (...parts: (string | null)[]) => parts.filter(Boolean).join(' · ');

/** The line of the settings tab's row. */
export function davetSatiri(
  bekleyen: BekleyenOdul | null,
  kampanya: KampanyaOzeti | null,
  now = Date.now(),
): string {
  if (bekleyen)
    return joined(odulBekliyorMetni(bekleyen.odul.odul), sonTeslimYaz(bekleyen.sonTeslim, 'son teslim'));
  const end = gecerliTarih(kampanya?.bitis);
  if (kampanya?.durum !== 'aktif' || !end || end.getTime() < now) return 'Uygulamayı tanıdıklarına öner';
  return joined(`${kampanya.odul} kazanma fırsatı`, baslamadiMetni(kampanya.baslangic, now));
}
