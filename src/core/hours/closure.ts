// A temporary closure: whole Turkish days on which a shop stays shut, whatever its week says.
import { readRecord } from '@/core/base/readers';
import { gunMu, tarihAraligiYaz, tarihEkli, tarihYaz, trGun } from '@/core/text/days';
import { duzMetin } from '@/core/text/server-text';

export const GECICI_NOT_UZUNLUK = 60;
/** Both ends counted. */
export const GECICI_EN_UZUN_GUN = 90;
/** The latest first day, in days after today. */
export const GECICI_EN_ILERI_GUN = 365;

/** The first and the last closed day, and a note that may be empty. */
export interface GeciciKapaliKaydi {
  bas: string;
  bit: string;
  not: string;
}

/** The closure if it is valid, over or not. */
export function geciciHam(gecici: unknown): GeciciKapaliKaydi | null {
  const { bas, bit, not } = readRecord(gecici);
  if (!gunMu(bas) || !gunMu(bit) || bit < bas) return null;
  return { bas, bit, not: duzMetin(not).trim().slice(0, GECICI_NOT_UZUNLUK) };
}

/** Whether the day `offset` days from the moment is a closed one. */
export function kapanistaMi(kapanis: GeciciKapaliKaydi | null, now: Date | number, offset = 0): boolean {
  if (!kapanis) return false;
  const gun = trGun(now, offset);
  return kapanis.bas <= gun && gun <= kapanis.bit;
}

/** The closure if it is valid and not over. */
export function geciciCoz(gecici: unknown, now: Date | number = Date.now()): GeciciKapaliKaydi | null {
  const kapanis = geciciHam(gecici);
  return kapanis && kapanis.bit >= trGun(now) ? kapanis : null;
}

export interface GeciciNotu {
  /** The closure is running. */
  bugun: boolean;
  baslik: string;
  not: string;
}

export function geciciNotu(gecici: unknown, now: Date | number = Date.now()): GeciciNotu | null {
  const kapanis = geciciCoz(gecici, now);
  if (!kapanis) return null;
  const { bas, bit, not } = kapanis;
  const today = trGun(now);
  if (bas <= today)
    return { bugun: true, baslik: bit === today ? 'Bugün kapalı' : `${tarihEkli(bit)} kadar kapalı`, not };
  if (bas !== bit) return { bugun: false, baslik: `${tarihAraligiYaz(bas, bit)} kapalı`, not };
  return {
    bugun: false,
    baslik: bas === trGun(now, 1) ? 'Yarın kapalı' : `${tarihYaz(bas, true)} kapalı`,
    not,
  };
}
