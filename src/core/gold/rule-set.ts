// The rule set as a record: its canonical form, its shape, and when two of them are the same.

import { esit } from '@/core/base/equal';
import { finiteNumber, isRecord, readRecord } from '@/core/base/readers';
import { bagliMi, hesapTablosu } from './pricing';
import { isMilyemli, MILYEMLI } from './products';
import type { FiyatKurali, HasCifti } from './types';

const FORMAT = 2;

/**
 * The rules alone, in a fixed field order, without stamps or unknown fields. A product that this version doesn't know yet
 * keeps its rule as it came: whoever saves with an older app must not take it off the board.
 */
export function kuralIcerigi({ kaynakAdim, sabit, not14, u }: FiyatKurali): FiyatKurali {
  const newer = Object.entries(u).filter(([id]) => !isMilyemli(id));
  const urunler = MILYEMLI.map((id) => {
    const { milyem, taban, adim, fark, bagli } = u[id];
    return [id, { milyem, taban, adim, fark, bagli }];
  });
  return {
    kaynakAdim,
    sabit: { a24: sabit.a24, s24: sabit.s24, s22: sabit.s22, s14: sabit.s14 },
    not14,
    u: Object.fromEntries([...urunler, ...newer]),
  };
}

/** The form that is sent and stored. */
export const kuralTemiz = (kural: FiyatKurali): FiyatKurali => ({ surum: FORMAT, ...kuralIcerigi(kural) });

// Through JSON, as they travel: a spread of −0 is a spread of 0.
const written = (kural: FiyatKurali) => JSON.stringify(kuralIcerigi(kural));

export const kuralEsit = (a: FiyatKurali | null | undefined, b: FiyatKurali | null | undefined): boolean =>
  a && b ? written(a) === written(b) : a === b;

/** `b` with `a`'s values in the fields that mean nothing for a coin that is bound in both. */
function withoutBoundDifferences(a: FiyatKurali, b: FiyatKurali): FiyatKurali {
  const aligned = kuralIcerigi(b);
  for (const id of MILYEMLI)
    if (bagliMi(a, id) && bagliMi(b, id)) aligned.u[id] = { ...a.u[id], fark: b.u[id].fark };
  return aligned;
}

/** The sets differ, but in nothing that shows or prices. */
export const gorunmezFark = (a: FiyatKurali, b: FiyatKurali): boolean =>
  !kuralEsit(a, b) && kuralEsit(a, withoutBoundDifferences(a, b));

/** The sets differ only in milyems that give the same prices at this has. */
export function fiyatsizFark(a: FiyatKurali, b: FiyatKurali, ham: HasCifti): boolean {
  if (kuralEsit(a, b)) return false;
  const aligned = withoutBoundDifferences(a, b);
  for (const id of MILYEMLI) aligned.u[id].milyem = a.u[id].milyem;
  return kuralEsit(a, aligned) && esit(hesapTablosu(a, ham), hesapTablosu(b, ham));
}

const isNumber = (value: unknown): value is number => finiteNumber(value) !== null;

function isProductRule(value: unknown): boolean {
  const { taban, adim, fark, bagli, milyem } = readRecord(value);
  return (
    (taban === 'alis' || taban === 'satis') &&
    isNumber(adim) &&
    adim > 0 &&
    isNumber(fark) &&
    typeof bagli === 'boolean' &&
    (milyem === null || isNumber(milyem))
  );
}

export function kuralBicimliMi(x: unknown): x is FiyatKurali {
  if (!isRecord(x) || !isNumber(x.kaynakAdim) || typeof x.not14 !== 'string') return false;
  const { a24, s24, s22, s14 } = readRecord(x.sabit);
  const u = readRecord(x.u);
  return [a24, s24, s22, s14].every(isNumber) && MILYEMLI.every((id) => isProductRule(u[id]));
}
