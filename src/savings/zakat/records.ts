// Saved results and what has been given of each. A restore may bring records with any fields, so none is trusted.
import { dayAtNoon } from '@/core/base/calendar';
import { artiSayi, filledText, finiteNumber } from '@/core/base/readers';
import { uzunTarih } from '@/core/feed/feed';
import type { ZekatSonucu } from './rules';

export interface ZekatKaydi {
  id?: string;
  /** The day of saving, YYYY-MM-DD on the phone's calendar. */
  tarih: string;
  matrah: number;
  zekat: number;
  /** Absent while nothing is marked paid. */
  odenen?: number;
}

type Kayitlar = readonly ZekatKaydi[];

const KAYIT_SINIRI = 20;

/** Less than a lira left is paid in full. */
export function odemeDurumu(kayit: ZekatKaydi) {
  const odenen = artiSayi(kayit.odenen) ?? 0;
  const kalan = Math.max(0, (finiteNumber(kayit.zekat) ?? 0) - odenen);
  return { odenen, kalan, tamam: odenen > 0 && kalan < 1 };
}

export function kayitTarihi({ tarih }: ZekatKaydi): string {
  const noon = dayAtNoon(tarih);
  return noon ? uzunTarih(noon) : (filledText(tarih) ?? '—');
}

/** Its id; a record without one of its own is known by its place. */
export function kayitKimligi(kayit: ZekatKaydi, index: number, kayitlar: Kayitlar): string {
  const id = filledText(kayit.id);
  const own = id !== null && kayitlar.findIndex((other) => other.id === id) === index;
  return own ? id : `${filledText(kayit.tarih)}_${finiteNumber(kayit.zekat)}_${index}`;
}

export const kayitliMi = (kayitlar: Kayitlar, { matrah, zekatTL }: ZekatSonucu, gun: string): boolean =>
  kayitlar.some((kayit) => kayit.tarih === gun && kayit.zekat === zekatTL && kayit.matrah === matrah);

/** Null when that day has this result already. */
export const kayitEkle = (
  kayitlar: Kayitlar,
  sonuc: ZekatSonucu,
  gun: string,
  id: string,
): ZekatKaydi[] | null =>
  kayitliMi(kayitlar, sonuc, gun)
    ? null
    : [{ id, tarih: gun, matrah: sonuc.matrah, zekat: sonuc.zekatTL }, ...kayitlar].slice(0, KAYIT_SINIRI);

export const kayitCikar = (kayitlar: Kayitlar, kimlik: string): ZekatKaydi[] =>
  kayitlar.filter((kayit, index) => kayitKimligi(kayit, index, kayitlar) !== kimlik);

/** Sets what has been given of one record; 0 takes the mark away. */
export const odemeIsle = (
  kayitlar: Kayitlar,
  kimlik: string,
  tutar: (kayit: ZekatKaydi) => number,
): ZekatKaydi[] =>
  kayitlar.map((kayit, index) => {
    if (kayitKimligi(kayit, index, kayitlar) !== kimlik) return kayit;
    const { odenen: _, ...rest } = kayit;
    const odenen = tutar(kayit);
    return odenen > 0 ? { ...rest, odenen } : rest;
  });
