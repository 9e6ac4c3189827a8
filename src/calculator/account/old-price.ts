// Whether a line's price still holds. The line keeps it either way: a customer was promised it.
import { resmiFiyat } from '@/core/bill/products';
import type { HesapKalemi } from '@/core/bill/types';
import type { FiyatUrunu } from '@/core/feed/types';
import { sonFiyatZamani, TEYIT_SURESI_MS } from '@/core/text/times';
import { type AcikHesap, fiyatinAni } from './account';

/** The line's product, once its price is known: some are there only when the shop's settings are. */
const urunBul = ({ kod, yon }: HesapKalemi, urunler: readonly FiyatUrunu[]) =>
  urunler.find((urun) => urun.code === kod && !urun.tabanBelirsiz && resmiFiyat(urun, yon) !== null);

/** The time of a line's price, once that is old and no longer the official one; null before. */
export function eskiFiyatZamani(
  kalem: HesapKalemi,
  urunler: readonly FiyatUrunu[],
  simdi: number,
): string | null {
  const { an, yon, nakit } = kalem;
  if (nakit || an === undefined || simdi - an < TEYIT_SURESI_MS) return null;
  const urun = urunBul(kalem, urunler);
  return urun && resmiFiyat(urun, yon) !== kalem.resmi ? sonFiyatZamani(an, simdi) : null;
}

/** Prices of now have come. A last price that turns out to hold was one of the moment when the line took it. */
export function fiyatlarGeldi(hesap: AcikHesap, urunler: readonly FiyatUrunu[]): AcikHesap {
  const now = Date.now();
  const kalemler = hesap.kalemler.map((kalem) => {
    const { bekleyenAn, ...oz } = kalem;
    const urun = bekleyenAn && urunBul(kalem, urunler);
    if (!urun || fiyatinAni(urun, now) !== now) return kalem;
    return resmiFiyat(urun, kalem.yon) === kalem.resmi ? { ...oz, an: bekleyenAn } : oz;
  });
  return kalemler.every((kalem, i) => kalem === hesap.kalemler[i]) ? hesap : { ...hesap, kalemler };
}
