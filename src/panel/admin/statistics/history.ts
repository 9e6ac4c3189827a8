// The measurements of the app's use that the admin's phone keeps: one for each of the last few days of its own calendar.
import { ayniGun, DAY_MS, phoneClock, trTakvimGunu } from '@/core/base/clock';
import { finiteNumber, isRecord, type PlainRecord, readRecord } from '@/core/base/readers';
import { gunAy } from '@/core/text/days';
import { trGunEtiketi } from '@/core/text/turkish';

/** The server's reply, whole. Only its time has been checked: read counts with `adet`, `v2` with `istatistikV2Al`. */
export interface IstatistikOlcumu extends PlainRecord {
  guncellendi: number;
}

export const IST_GECMIS_EN_COK = 3;

export const olcumMu = (value: unknown): value is IstatistikOlcumu =>
  isRecord(value) && finiteNumber(value.guncellendi) !== null;

/** Newest first. Earlier versions stored two measurements by name. */
export function gecmisOku(json: unknown): IstatistikOlcumu[] {
  const { gecmis, son, onceki } = readRecord(json);
  return (Array.isArray(gecmis) ? gecmis : [son, onceki]).filter(olcumMu);
}

export const gecmiseEkle = (list: readonly IstatistikOlcumu[], olcum: IstatistikOlcumu): IstatistikOlcumu[] =>
  [olcum, ...list.filter(({ guncellendi }) => !ayniGun(guncellendi, olcum.guncellendi))].slice(
    0,
    IST_GECMIS_EN_COK,
  );

/** Two histories as one. Of the same day, the first list's measurement counts. */
export const gecmisleriBirlestir = (
  first: readonly IstatistikOlcumu[],
  second: IstatistikOlcumu[],
): IstatistikOlcumu[] => first.reduceRight(gecmiseEkle, second);

export function olcumZamani(ms: number, now = Date.now()): string {
  const reading = phoneClock(ms);
  const day = ayniGun(ms, now) ? 'bugün' : ayniGun(ms, now - DAY_MS) ? 'dün' : gunAy(reading);
  return `${day} ${reading.saat}`;
}

/** "5 Oca" of a measurement from an earlier Turkish day; null for today's. The server counts by these days. */
export function eskiOlcumGunu(ms: number, now = Date.now()): string | null {
  const day = trTakvimGunu(ms);
  return day === trTakvimGunu(now) ? null : trGunEtiketi(day);
}

/** Under a count of those who opened the app on that day. */
export const acanlarYazi = (eskiGun: string | null): string =>
  eskiGun === null ? 'bugün açtı' : `${eskiGun} açtı`;

/** A count as the server sent it; 0 for anything else. */
export const adet = (value: unknown): number => finiteNumber(value) ?? 0;

/** The installs of the older form. Its first servers knew only the devices that allow notifications. */
export const kurulum = (olcum: IstatistikOlcumu): number =>
  adet(olcum.kayitliCihaz) || adet(olcum.toplamCihaz);
