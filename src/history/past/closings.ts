// Which past days the screen lists, and which of them it opens with.
import { type GecmisTahta, getGunlukKapanislar } from '@/core/api/public';
import { addDays, yerelIso } from '@/core/base/calendar';
import { gecerliTarih } from '@/core/base/clock';
import type { FiyatUrunu } from '@/core/feed/types';
import { trGun } from '@/core/text/days';
import { SAAT_YOK, saatYaz, tahtaUrunleri } from '@/history/boards/board';
import { gunMu } from '@/history/days';

export interface GunTahtasi {
  date: string;
  products: FiyatUrunu[];
  /** The closing time. */
  saat?: string | null;
}

/** How far back a customer sees, and somebody who is logged in. */
export const MUSTERI_GUNU = 30;
const GIRISLI_GUNU = 90;

/** So many days have a chip; the older ones are in the date sheet. */
export const CHIP_DAYS = 3;

export function kapanisSaati(tarih: string, updatedAt: string): string | null {
  // What the client makes of a day that came without a time.
  if (updatedAt === `${tarih}T00:00`) return null;
  const saat = /^\d{1,2}:\d{2}/.exec(updatedAt)?.[0].padStart(5, '0') ?? saatYaz(updatedAt);
  return saat === SAAT_YOK ? null : saat;
}

/** The readable days before today, newest first. */
function gecmisGunler(
  reply: { date: string; feed: GecmisTahta }[],
  girisli: boolean,
  now: number,
): GunTahtasi[] {
  const bugun = yerelIso(now);
  // East of Turkey a day ends before the chamber has closed it.
  const acikGun = girisli ? bugun : trGun(now);
  const ilkGun = girisli ? '' : yerelIso(addDays(now, -MUSTERI_GUNU));
  return reply
    .filter(({ date }) => gunMu(date) && date < bugun && date < acikGun && date >= ilkGun)
    .flatMap(({ date, feed }) => {
      const products = tahtaUrunleri(feed);
      return products ? [{ date, products, saat: kapanisSaati(date, feed.updatedAt) }] : [];
    })
    .reverse();
}

export async function gecmisGunleriGetir(girisli: boolean): Promise<GunTahtasi[]> {
  // The server counts today among its days.
  const reply = await getGunlukKapanislar(girisli ? GIRISLI_GUNU : MUSTERI_GUNU + 1);
  return gecmisGunler(reply, girisli, Date.now());
}

/** The live board's prices are another day's: today has no hours to show yet. */
export function panoEskiMi(fiyatAni: string | null | undefined, bugun: string): boolean {
  const moment = gecerliTarih(fiyatAni);
  return moment !== null && yerelIso(moment) !== bugun;
}
