// A jeweler's request to delete the account comes as an ordinary message, and is promised within 30 days.
import type { IletisimMesaji } from '@/core/api/records';
import { daysBetween } from '@/core/base/calendar';
import { DAY_MS, gecerliTarih } from '@/core/base/clock';
import { duzMetin } from '@/core/text/server-text';
import { containsIgnoringCase } from '@/core/text/turkish';

export const SILME_SURESI_GUN = 30;

export type SilmeSuresi =
  { son: number; doldu: true; gecenGun: number } | { son: number; doldu: false; kalanGun: number };

export const silmeTalebiMi = ({ message }: Pick<IletisimMesaji, 'message'>): boolean =>
  containsIgnoringCase(duzMetin(message), 'HESAP SİLME TALEBİ');

/** Days left are those of the phone's calendar; days past are whole 24 hours. */
export function silmeSuresi(mesaj: Pick<IletisimMesaji, 'createdAt'>, now = Date.now()): SilmeSuresi | null {
  const gelis = gecerliTarih(mesaj.createdAt);
  if (!gelis) return null;
  const son = gelis.getTime() + SILME_SURESI_GUN * DAY_MS;
  return now >= son
    ? { son, doldu: true, gecenGun: Math.floor((now - son) / DAY_MS) }
    : { son, doldu: false, kalanGun: Math.max(0, daysBetween(now, son)) };
}

export function silmeSuresiMetni(sure: SilmeSuresi): string {
  if (sure.doldu) return sure.gecenGun >= 1 ? `Süre ${sure.gecenGun} gün önce doldu` : 'Süre doldu';
  return sure.kalanGun === 0 ? 'Son gün bugün' : `${sure.kalanGun} gün kaldı`;
}
