// The board's rows and the gold tool's tables, one from the other.

import { finiteNumber } from '@/core/base/readers';
import { hesapTablosu } from '@/core/gold/pricing';
import { perProduct, YAYIN_ID } from '@/core/gold/products';
import type { FiyatKurali, FiyatTablosu, HasCifti } from '@/core/gold/types';
import type { Rows } from './board';
import { BOARD_ORDER, titleOf } from './demo';

export const tableOf = (rows: Rows): FiyatTablosu =>
  perProduct((id) => {
    const row = rows.find((each) => each.id === YAYIN_ID[id]);
    return { alis: id === 'a14' ? null : finiteNumber(row?.buy), satis: row?.sell ?? null };
  });

export function rowsByRules(kural: FiyatKurali, ham: HasCifti): Rows {
  const table = hesapTablosu(kural, ham);
  return BOARD_ORDER.map((id) => ({
    id: YAYIN_ID[id],
    title: titleOf(id),
    buy: table[id].alis ?? kural.not14,
    sell: table[id].satis ?? 0,
  }));
}
