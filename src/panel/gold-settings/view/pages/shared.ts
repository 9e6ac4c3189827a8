import { hasHesapla } from '@/core/gold/pricing';
import { BAG, BAG_METIN, isBindable } from '@/core/gold/products';
import { milyemYaz, ondalik, tabanAd, tl } from '@/core/gold/texts';
import type { FiyatCifti, KuralHesabi, Taban, UrunHesabi, UrunId } from '@/core/gold/types';
import { canliDuzenHasi } from '../../state/derived';
import type { DuzenlemeDurumu } from '../../state/types';

export const alisSatis = ({ alis, satis }: FiyatCifti) => `${tl(alis)} / ${tl(satis)}`;

/** What a coin can be bound to, whether or not it is bound now. */
export const bagi = (id: UrunId) => (isBindable(id) ? { ...BAG[id], ...BAG_METIN[id] } : null);

/** From the has to the rounded buy price, step by step. */
export function alisHesabi(
  taban: Taban,
  milyem: number | null,
  { t, ham, alis }: Pick<UrunHesabi, 't' | 'ham' | 'alis'>,
) {
  return `${tabanAd(taban)} ${tl(t)} × ${milyemYaz(milyem)} = ${ondalik(ham ?? 0, 1)} → ${tl(alis)}`;
}

/** The rounded has that waits for the open sheet to close; null while it is the one on screen. */
export function bekleyenHas(st: DuzenlemeDurumu, { has }: KuralHesabi) {
  const live = canliDuzenHasi(st);
  if (!live) return null;
  const next = hasHesapla(st.taslak, live);
  return next.alis === has.alis && next.satis === has.satis ? null : next;
}
