// How a widget says that its prices are not the current ones. All of it is read on the Turkish clock.
import { gecerliTarih, trAni, trGunNo } from '@/core/base/clock';
import { elleDurumu, trTarihKisa } from '@/core/rates/currencies';
import { dotted } from '@/core/text/joined';
import { fiyatAniIso, istanbulTarihi, sonFiyatZamani, yayinEtiketi } from '@/core/text/times';
import { GUNLER } from '@/core/text/turkish';
import type { WidgetSatiri, WidgetVerisi } from './prices';

export interface WidgetEtiketi {
  /** For narrow widgets. */
  kisa: string;
  metin: string;
}

/** From this age a weekday's name could be taken for the coming one. */
const WEEKDAY_LIMIT_MS = 518_400_000;

const weekday = (moment: Date) => GUNLER[trAni(moment).haftaGunu];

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
  const notOpen = yayinEtiketi(yayin, updatedAt, now, true);
  if (notOpen) return { kisa: notOpen.kisa, metin: notOpen.metin };
  const moment = gecerliTarih(fiyatAniIso(yayin, updatedAt, degisimAt));
  if (!moment || trGunNo(moment) === trGunNo(now))
    return eski
      ? { kisa: 'Son fiyat', metin: dotted('Son fiyat', sonFiyatZamani(updatedAt, now, true)) }
      : null;
  const day = now - moment.getTime() >= WEEKDAY_LIMIT_MS ? istanbulTarihi(moment) : weekday(moment);
  return { kisa: `Güncelleme · ${day}`, metin: `Son güncelleme · ${day} ${trAni(moment).saat}` };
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
  const metin = dotted('Son kur', sonFiyatZamani(moment, now, true));
  if (moment && trGunNo(moment) !== trGunNo(now)) return { kisa: dotted('Son kur', weekday(moment)), metin };
  return eski ? { kisa: 'Son kur', metin } : null;
}
