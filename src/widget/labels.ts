// How a widget says that its prices are not the current ones. All of it is read on the Turkish clock.
import { gecerliTarih, turkishDayNumber } from '@/core/base/clock';
import { elleDurumu, trTarihKisa } from '@/core/rates/currencies';
import { dotted } from '@/core/text/joined';
import { fiyatAniIso, gunYaz, sonFiyatZamani, yayinEtiketi } from '@/core/text/times';
import type { WidgetSatiri, WidgetVerisi } from './prices';

export interface WidgetEtiketi {
  /** For narrow widgets. */
  kisa: string;
  metin: string;
}

const isToday = (moment: Date, now: number) => turkishDayNumber(moment) === turkishDayNumber(now);

const day = (moment: Date, now: number) => gunYaz(moment, now, true);
const when = (time: Date | string | null | undefined, now: number) => sonFiyatZamani(time, now, true);

/** Marks the manual rates that are no longer fresh. However old, they stay on the widget. */
export const dovizSatirlariniIsaretle = (satirlar: WidgetSatiri[], now = Date.now()): WidgetSatiri[] =>
  satirlar.map((satir) =>
    satir.elleAt && elleDurumu({ at: satir.elleAt, bayat: satir.elleBayat === true }, now) !== 'taze'
      ? { ...satir, sonFiyat: true }
      : satir,
  );

export function altinEtiketi(
  { yayin, updatedAt, degisimAt, eski }: WidgetVerisi,
  now = Date.now(),
): WidgetEtiketi | null {
  const time = fiyatAniIso(yayin, updatedAt, degisimAt);
  const stopped = yayinEtiketi(yayin, time, now, true);
  if (stopped) return { kisa: stopped.kisa, metin: stopped.metin };
  const moment = gecerliTarih(time);
  if (!moment || isToday(moment, now))
    return eski ? { kisa: 'Son fiyat', metin: dotted('Son fiyat', when(updatedAt, now)) } : null;
  return { kisa: `Güncelleme · ${day(moment, now)}`, metin: `Son güncelleme · ${when(moment, now)}` };
}

export function dovizEtiketi(
  { fiyatlar, updatedAt, eski }: WidgetVerisi,
  now = Date.now(),
): WidgetEtiketi | null {
  const stale = dovizSatirlariniIsaretle(fiyatlar, now).filter(({ sonFiyat }) => sonFiyat);
  if (stale.length > 0) {
    const kisa = `${dotted(...stale.map((satir) => satir.kisa))} son fiyat`;
    const times = stale.flatMap(({ elleAt }) => gecerliTarih(elleAt)?.getTime() ?? []);
    return { kisa, metin: dotted(kisa, times.length > 0 ? trTarihKisa(Math.min(...times), now) : null) };
  }
  const moment = gecerliTarih(updatedAt);
  const metin = dotted('Son kur', when(moment, now));
  if (moment && !isToday(moment, now)) return { kisa: dotted('Son kur', day(moment, now)), metin };
  return eski ? { kisa: 'Son kur', metin } : null;
}
