// What the product sheet draws and says. Its days are the phone's.
import { getHistory } from '@/core/api/public';
import { yerelIso } from '@/core/base/calendar';
import { formatTL, sayiYaz } from '@/core/text/numbers';
import type { YayinEtiketi } from '@/core/text/times';
import { uclariBul } from '@/history/chart/geometry';
import {
  type DonemDegisimi,
  degisimHesapla,
  degisimYaz,
  type Kapanis,
  seriKur,
} from '@/history/chart/series';
import { gunMu, tariheGore } from '@/history/days';

/** The closings before today, oldest first. A sell of 0 is no price: it would be drawn and shared as the lowest. */
export async function kapanislariGetir(code: string, days: number): Promise<Kapanis[]> {
  const gunler = await getHistory(code, days);
  const bugun = yerelIso(Date.now());
  return gunler.filter(({ date, sell }) => gunMu(date) && date < bugun && sell > 0).sort(tariheGore);
}

/** The Monday of a day's week. */
export function haftaAnahtari(tarih: string): string {
  const day = new Date(`${tarih}T00:00:00Z`);
  day.setUTCDate(day.getUTCDate() - ((day.getUTCDay() + 6) % 7));
  return day.toISOString().slice(0, 10);
}

/** The first day, which the range's change is counted from, and the last day of every week. */
export function haftalikOrnekle(gunler: readonly Kapanis[]): Kapanis[] {
  const kept: Kapanis[] = [];
  let lastWeek: string | null = null;
  for (const gun of gunler) {
    const week = haftaAnahtari(gun.date);
    if (week === lastWeek && kept.length >= 2) kept.pop();
    kept.push(gun);
    lastWeek = week;
  }
  return kept;
}

const sells = (gunler: readonly Kapanis[]) => gunler.map(({ sell }) => sell);

/** Bounds and change come from every day, also where only the weeks are drawn. */
export const urunGrafigi = (gunler: readonly Kapanis[], satis: number | null, haftalik: boolean) => ({
  series: seriKur(sells(haftalik ? haftalikOrnekle(gunler) : gunler), satis),
  uclar: uclariBul(satis === null ? sells(gunler) : [...sells(gunler), satis]),
  degisim: degisimHesapla(gunler, satis),
});

interface Reading {
  /** Undefined while they load. */
  gunler: readonly Kapanis[] | undefined;
  failed: boolean;
  haftalik: boolean;
  /** Null when the board has none. */
  satis: number | null;
  etiket: YayinEtiketi | null;
}

/** The line above the chart. */
export function gecmisSatiri({ gunler, failed, haftalik, satis, etiket }: Reading): string {
  if (failed) return 'Fiyat geçmişi alınamadı — bağlantını kontrol et';
  if (!gunler) return 'Fiyat geçmişi yükleniyor…';
  if (gunler.length === 0) return 'Günlük kapanış verisi henüz birikmedi — grafik veri geldikçe dolacak';
  const ek = satis === null ? '' : sonNokta(etiket, gunler.at(-1)?.sell !== satis);
  return `Son ${gunler.length} günün ${haftalik ? 'haftalık ' : ''}kapanış fiyatları${ek}`;
}

/** What the chart ends with, beyond its closings. */
function sonNokta(etiket: YayinEtiketi | null, added: boolean): string {
  if (!etiket) return ' + bugünkü fiyat';
  if (etiket.tur === 'son') return ' + son fiyat';
  if (!added) return '';
  return etiket.bugun ? ' + bugünkü kapanış' : ' + son kapanış';
}

export const yuzdeYaz = (yuzde: number): string => sayiYaz(Math.abs(yuzde), { enAz: 1 });

export const degisimMetni = (degisim: DonemDegisimi): string => degisimYaz(degisim, formatTL, yuzdeYaz);
