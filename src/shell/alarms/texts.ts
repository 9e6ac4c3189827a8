// How alarm prices are written, spoken and typed.

import { type AlarmTarafi, type AlarmYonu, dovizAlarmKodu } from '@/core/alarms/record';
import { finiteNumber, sayiOku } from '@/core/base/readers';
import { kurYaz } from '@/core/rates/format';
import { formatTL, sayiYaz, withoutThousandsDots } from '@/core/text/numbers';
import { tlOkunan } from '@/core/text/spoken';

export const TARAF_ADI: Record<AlarmTarafi, string> = { satis: 'Satış', alis: 'Alış' };

export const yonOkunan = (yon: AlarmYonu): string => (yon === 'ust' ? 'üstüne çıkarsa' : 'altına düşerse');

export function alarmFiyatYaz(kod: string, fiyat: unknown): string {
  if (!dovizAlarmKodu(kod)) return formatTL(fiyat);
  return finiteNumber(fiyat) === null ? '—' : `${kurYaz(fiyat)} ₺`;
}

export function alarmFiyatOkunan(kod: string, fiyat: unknown): string {
  if (!dovizAlarmKodu(kod)) return tlOkunan(fiyat);
  return finiteNumber(fiyat) === null ? 'yok' : `${kurYaz(fiyat)} lira`;
}

/** What the threshold field shows before anything is typed. */
export const ornekFiyat = (kod: string, fiyat: number): string =>
  dovizAlarmKodu(kod) ? kurYaz(fiyat) : sayiYaz(fiyat, { binlik: false });

/**
 * The typed threshold, or null unless it is above 0. A comma is the decimal mark and a dot one of thousands, except
 * where the dot cannot be one: "2500.5" for gold, "38.512" for a currency.
 */
export function esikCoz(metin: string, doviz: boolean): number | null {
  const plain = metin.replace(/[\s₺]/g, '');
  const decimalDot = doviz && /^\d+\.\d+$/.test(plain);
  const number = Number.parseFloat(decimalDot ? plain : withoutThousandsDots(plain).replace(',', '.'));
  if (!Number.isFinite(number)) return null;
  const esik = doviz ? Number(sayiYaz(number, { enAz: 3, binlik: false }).replace(',', '.')) : number;
  return esik > 0 ? esik : null;
}

/** A threshold that came with the route, as the field would have it typed. */
export function esikMetni(esik: unknown): string {
  const number = sayiOku(esik);
  return number !== null && number > 0 ? String(number).replace('.', ',') : '';
}
