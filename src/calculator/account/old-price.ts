import { resmiFiyat } from '@/core/bill/products';
import type { HesapKalemi } from '@/core/bill/types';
import type { FiyatUrunu } from '@/core/feed/types';
import { sonFiyatZamani, TEYIT_SURESI_MS } from '@/core/text/times';

/**
 * The time of a line's price, once that is old and no longer the official one; null before. The line keeps its price: a
 * customer was promised it.
 */
export function eskiFiyatZamani(
  { kod, yon, an, resmi, nakit }: HesapKalemi,
  urunler: readonly FiyatUrunu[],
  simdi: number,
): string | null {
  if (nakit || an === undefined || simdi - an < TEYIT_SURESI_MS) return null;
  const urun = urunler.find(({ code }) => code === kod);
  const official = urun && resmiFiyat(urun, yon);
  // Some products, and some prices, are there only once the shop's settings are.
  if (urun?.tabanBelirsiz || official == null || official === resmi) return null;
  return sonFiyatZamani(an, simdi);
}
