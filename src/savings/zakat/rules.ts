import { addDays, dayAtNoon } from '@/core/base/calendar';
import { DAY_MS } from '@/core/base/clock';
import { positiveNumber } from '@/core/base/readers';
import { reaches } from '../rounding';
import { type AlisFiyatlari, hasGramAlis, hasOran, urunAlisi } from '../valuation';

/** Grams of pure gold. */
export const NISAP_VARSAYILAN = 80.18;
export const ZEKAT_ORANI = 0.025;
export const KAMERI_YIL_GUN = 354;

/** Amounts are lira. */
export interface ZekatHesapGirdisi {
  /** `ziynet`: jewelry that its owner wears. */
  altinlar: readonly { gram: number; ayar: number; ziynet?: boolean }[];
  ziynetDahil: boolean;
  sarrafiye: readonly { code: string; adet: number }[];
  portfoyDeger: number;
  nakit: number;
  doviz: number;
  alacak: number;
  ticaret: number;
  borc: number;
}

export interface ZekatSonucu {
  altinHasGram: number;
  altinDeger: number;
  sarrafiyeDeger: number;
  haricZiynetDeger: number;
  /** The amount that is subject to zakat. */
  matrah: number;
  /** Null, like `nisapTL`, without a price for pure gold: the nisab cannot be judged then. */
  matrahHasGram: number | null;
  nisapGram: number;
  nisapTL: number | null;
  gecti: boolean;
  zekatTL: number;
  zekatHasGram: number;
}

export function hesapla(
  girdi: ZekatHesapGirdisi,
  products: AlisFiyatlari,
  nisapGram = NISAP_VARSAYILAN,
): ZekatSonucu {
  const fiyat = hasGramAlis(products);
  let altinHasGram = 0;
  let haricHasGram = 0;
  for (const { gram, ayar, ziynet } of girdi.altinlar) {
    const has = (positiveNumber(gram) ?? 0) * hasOran(ayar);
    if (ziynet && !girdi.ziynetDahil) haricHasGram += has;
    else altinHasGram += has;
  }
  const altinDeger = altinHasGram * (fiyat ?? 0);
  const sarrafiyeDeger = girdi.sarrafiye.reduce(
    (sum, { code, adet }) => sum + (urunAlisi(code, products) ?? 0) * (positiveNumber(adet) ?? 0),
    0,
  );
  const { portfoyDeger, nakit, doviz, alacak, ticaret, borc } = girdi;
  const matrah = Math.max(
    0,
    altinDeger + sarrafiyeDeger + portfoyDeger + nakit + doviz + alacak + ticaret - borc,
  );
  const matrahHasGram = fiyat === null ? null : matrah / fiyat;
  const gecti = matrahHasGram !== null && reaches(matrahHasGram, nisapGram);
  return {
    altinHasGram,
    altinDeger,
    sarrafiyeDeger,
    haricZiynetDeger: haricHasGram * (fiyat ?? 0),
    matrah,
    matrahHasGram,
    nisapGram,
    nisapTL: fiyat === null ? null : nisapGram * fiyat,
    gecti,
    zekatTL: gecti ? matrah * ZEKAT_ORANI : 0,
    zekatHasGram: gecti ? matrahHasGram * ZEKAT_ORANI : 0,
  };
}

/** Counts whole 24 hours from noon of the day of purchase. Without a day, a holding is a year old. */
export function yilDoldu(tarih?: string | null, now: Date | number = Date.now()) {
  const noon = dayAtNoon(tarih);
  const gecen = noon ? Math.floor((Number(now) - noon.getTime()) / DAY_MS) : KAMERI_YIL_GUN;
  return { doldu: gecen >= KAMERI_YIL_GUN, kalanGun: Math.max(0, KAMERI_YIL_GUN - gecen) };
}

/** Noon, a lunar year of calendar days later. Only for a real day. */
export const sonrakiZekatTarihi = (gun: string): Date =>
  addDays(dayAtNoon(gun) ?? Number.NaN, KAMERI_YIL_GUN);
