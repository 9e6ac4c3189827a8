// How a widget says that its prices are not the current ones. All of it is read on the Turkish clock.
import { gecerliTarih, turkishClock, turkishDayNumber } from '@/core/base/clock';
import { elleDurumu, trTarihKisa } from '@/core/rates/currencies';
import { dotted } from '@/core/text/joined';
import { fiyatAniIso, istanbulTarihi } from '@/core/text/times';
import { GUNLER } from '@/core/text/turkish';
import type { WidgetSatiri, WidgetVerisi } from './prices';

export interface WidgetEtiketi {
  /** For narrow widgets. */
  kisa: string;
  metin: string;
}

/** From this age a weekday's name could be taken for the coming one. */
const WEEKDAY_LIMIT_MS = 518_400_000;

const isToday = (moment: Date, now: number) => turkishDayNumber(moment) === turkishDayNumber(now);

const day = (moment: Date, now: number) =>
  now - moment.getTime() >= WEEKDAY_LIMIT_MS
    ? istanbulTarihi(moment)
    : GUNLER[turkishClock(moment).haftaGunu];

/** The time, with the day in front on any other day. */
function when(moment: Date | null, now: number): string | null {
  if (!moment) return null;
  const { saat } = turkishClock(moment);
  return isToday(moment, now) ? saat : `${day(moment, now)} ${saat}`;
}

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
  const updated = gecerliTarih(updatedAt);
  const last = (moment: Date | null) => ({
    kisa: 'Son fiyat',
    metin: dotted('Son fiyat', when(moment, now)),
  });
  if (yayin?.durum === 'durduruldu') return last(updated ?? gecerliTarih(yayin.baslangic));
  if (yayin?.durum === 'kapali') {
    const kisa = 'Kapanış fiyatı';
    const closing = gecerliTarih(yayin.kapanis) ?? updated;
    return { kisa, metin: closing ? `${day(closing, now)} kapanış fiyatı` : kisa };
  }
  const moment = gecerliTarih(fiyatAniIso(yayin, updatedAt, degisimAt));
  if (!moment || isToday(moment, now)) return eski ? last(updated) : null;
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
