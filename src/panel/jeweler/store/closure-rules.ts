import {
  GECICI_EN_UZUN_GUN,
  type GeciciKapaliKaydi,
  type GeciciNotu,
  geciciNotu,
} from '@/core/hours/closure';
import { gunEkle, gunFarki, trGun } from '@/core/text/days';

/** Sets the first day, and pulls the last one along as far as it must. */
export function ilkGunle(kapanis: GeciciKapaliKaydi, bas: string): GeciciKapaliKaydi {
  const sonra = Math.max(gunFarki(bas, kapanis.bit), 0);
  return { ...kapanis, bas, bit: gunEkle(bas, Math.min(sonra, GECICI_EN_UZUN_GUN - 1)) };
}

/** From today on: a day may have passed since it was chosen. */
export function bugunden(kapanis: GeciciKapaliKaydi, now: number): GeciciKapaliKaydi {
  const bugun = trGun(now);
  return kapanis.bas < bugun ? ilkGunle(kapanis, bugun) : kapanis;
}

export const notMetni = ({ baslik, not }: GeciciNotu): string => (not ? `${baslik} · ${not}` : baslik);

/** What is said when the closure is another one than the screen has shown. */
export function arayaGirdi(kapanis: GeciciKapaliKaydi | null, now: number): string {
  const notu = geciciNotu(kapanis, now);
  const durum = notu
    ? `Bu arada başka bir kapanış kaydedilmiş: ${notMetni(notu)}.`
    : 'Kapanış bu arada kaldırılmış.';
  return `${durum} Değişikliğin kaydedilmedi; yine de istiyorsan yeniden dene.`;
}
