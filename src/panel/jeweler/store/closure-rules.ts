import {
  GECICI_EN_UZUN_GUN,
  type GeciciKapaliKaydi,
  type GeciciNotu,
  geciciNotu,
} from '@/core/hours/closure';
import { gunFarki, trGun } from '@/core/text/days';

/** The first and the last day, in whole days after today. */
export interface KapanisFormu {
  ilk: number;
  son: number;
  not: string;
}

export const enGecSon = (ilk: number): number => ilk + GECICI_EN_UZUN_GUN - 1;

/** Sets the first day, and pulls the last one along as far as it must. */
export const ilkGunle = (form: KapanisFormu, ilk: number): KapanisFormu => ({
  ...form,
  ilk,
  son: Math.min(Math.max(form.son, ilk), enGecSon(ilk)),
});

export function kapanisFormu(kapanis: GeciciKapaliKaydi | null, now: number): KapanisFormu {
  if (!kapanis) return { ilk: 0, son: 0, not: '' };
  const ahead = (gun: string) => gunFarki(trGun(now), gun);
  return ilkGunle({ ilk: 0, son: ahead(kapanis.bit), not: kapanis.not }, Math.max(0, ahead(kapanis.bas)));
}

export const kapanisKaydi = ({ ilk, son, not }: KapanisFormu, now: number): GeciciKapaliKaydi => ({
  bas: trGun(now, ilk),
  bit: trGun(now, son),
  not: not.trim(),
});

export const notMetni = ({ baslik, not }: GeciciNotu): string => (not ? `${baslik} · ${not}` : baslik);

/** What is said when the closure is another one than the screen has shown. */
export function arayaGirdi(kapanis: GeciciKapaliKaydi | null, now: number): string {
  const notu = geciciNotu(kapanis, now);
  const durum = notu
    ? `Bu arada başka bir kapanış kaydedilmiş: ${notMetni(notu)}.`
    : 'Kapanış bu arada kaldırılmış.';
  return `${durum} Hiçbir şey yazılmadı; yine de istiyorsan yeniden dene.`;
}
