// The wording of the question before a change of over 1 %.

import { bagliMi, hesapla } from '@/core/gold/pricing';
import { AD, BAG, isBindable, MILYEMLI } from '@/core/gold/products';
import { ondalik, tl } from '@/core/gold/texts';
import type { DegisimDenetimi, FiyatKurali, HasCifti, MilyemliId } from '@/core/gold/types';

/** The coins whose buy follows this product's. */
export const boundTo = (kural: FiyatKurali, kaynak: MilyemliId): MilyemliId[] =>
  MILYEMLI.filter((id) => isBindable(id) && BAG[id].kaynak === kaynak && bagliMi(kural, id));

const movement = (change: number) => `${tl(Math.abs(change))} ₺ ${change < 0 ? 'aşağı' : 'yukarı'}`;

export function uyariMetni(
  eski: FiyatKurali,
  yeni: FiyatKurali,
  id: MilyemliId,
  { da }: Pick<DegisimDenetimi, 'da'>,
  ham: HasCifti,
) {
  const before = hesapla(eski, ham).r;
  const after = hesapla(yeni, ham).r;
  const side = da !== 0 ? 'alis' : 'satis';
  const from = before[id][side] ?? 0;
  const to = after[id][side] ?? 0;
  // An entry that mends a price of 0 has no share to name.
  const share = from > 0 ? ` (%${ondalik((Math.abs(to - from) / from) * 100, 1)})` : '';
  const coins = boundTo(yeni, id).map((coin) => {
    const change = (after[coin].alis ?? 0) - (before[coin].alis ?? 0);
    return change === 0 ? '' : ` · ${AD[coin]} ${movement(change)}`;
  });
  return {
    satir1: `${AD[id]} ${side === 'alis' ? 'alış' : 'satış'} ${tl(from)} → ${tl(to)}`,
    satir2: `${movement(to - from)}${share}${coins.join('')}`,
    onay: `Evet, ${tl(to)} olsun`,
  };
}
