// Saved results and what has been given of each. A restore may bring records with any fields, so none is trusted.
import { dayAtNoon } from '@/core/base/calendar';
import { filledText, finiteNumber, positiveNumber } from '@/core/base/readers';
import { uzunTarih } from '@/core/text/times';
import type { ZekatSonucu } from './rules';

export interface ZekatKaydi {
  id: string;
  /** The day of saving, YYYY-MM-DD on the phone's calendar. */
  tarih: string;
  matrah: number;
  zekat: number;
  /** Absent while nothing is marked paid. */
  odenen?: number;
  /** What was entered; records of earlier versions have none. */
  girdi?: string;
}

type Kayitlar = readonly ZekatKaydi[];

const KAYIT_SINIRI = 20;

/** Less than a lira left is paid in full. */
export function odemeDurumu(kayit: ZekatKaydi) {
  const odenen = positiveNumber(kayit.odenen) ?? 0;
  const kalan = Math.max(0, (finiteNumber(kayit.zekat) ?? 0) - odenen);
  return { odenen, kalan, tamam: odenen > 0 && kalan < 1 };
}

export function kayitTarihi({ tarih }: ZekatKaydi): string {
  const noon = dayAtNoon(tarih);
  return noon ? uzunTarih(noon) : (filledText(tarih) ?? '—');
}

/** `iz`: what the result rests on but the prices. While only these move, the day's result stays the saved one. */
export const kayitliMi = (kayitlar: Kayitlar, sonuc: ZekatSonucu, gun: string, iz: string): boolean =>
  kayitlar.some(
    ({ tarih, matrah, zekat, girdi }) =>
      tarih === gun && (girdi === iz || (zekat === sonuc.zekatTL && matrah === sonuc.matrah)),
  );

/** Null when that day has this result already. */
export const kayitEkle = (
  kayitlar: Kayitlar,
  sonuc: ZekatSonucu,
  gun: string,
  iz: string,
  id: string,
): ZekatKaydi[] | null =>
  kayitliMi(kayitlar, sonuc, gun, iz)
    ? null
    : [{ id, tarih: gun, matrah: sonuc.matrah, zekat: sonuc.zekatTL, girdi: iz }, ...kayitlar].slice(
        0,
        KAYIT_SINIRI,
      );

/** Sets what has been given of one record; 0 takes the mark away. */
export const odemeIsle = (kayitlar: Kayitlar, id: string, odenen: number): ZekatKaydi[] =>
  kayitlar.map((kayit) => {
    if (kayit.id !== id) return kayit;
    const { odenen: _, ...rest } = kayit;
    return odenen > 0 ? { ...rest, odenen } : rest;
  });
