// Which has price counts.

import { positiveNumber } from '@/core/base/readers';
import type { FiyatCifti, HasCifti } from './types';

export type Maybe<T> = T | null | undefined;
/** A pair as the server sent it: either side may be missing. */
export type LoosePair = Maybe<Partial<FiyatCifti>>;
export type Kaynak = Maybe<{ ham?: LoosePair; hamEsikli?: LoosePair }>;

const isPair = (pair: LoosePair): pair is HasCifti =>
  typeof pair?.alis === 'number' && typeof pair.satis === 'number';

export const isSound = (pair: LoosePair): pair is HasCifti =>
  positiveNumber(pair?.alis) !== null && positiveNumber(pair?.satis) !== null;

/** More than the rounding and a lively minute put between the rounded has and its source. */
const FAR = 0.002;

/**
 * With the threshold off, the rounded has follows its source each minute. What lies far away was held steady before, and some
 * servers leave it there: it prices nothing.
 */
export function isLeftOver(held: Maybe<HasCifti>, ham: Maybe<HasCifti>, oran: Maybe<number>): boolean {
  if (oran !== 0 || !held || !ham) return false;
  const isFar = (side: keyof HasCifti) => Math.abs(held[side] - ham[side]) > FAR * ham[side];
  return isFar('alis') || isFar('satis');
}

/** Whether prices rest on the has that the change threshold holds steady. A typed has needs no steadying. */
export const esikliHasMi = (kaynak: Kaynak, mod: Maybe<string>): boolean =>
  isPair(kaynak?.ham) && mod !== 'manuel' && isSound(kaynak?.hamEsikli);

export function hesapHasi(kaynak: Kaynak, mod: Maybe<string>): HasCifti | null {
  const has = esikliHasMi(kaynak, mod) ? kaynak?.hamEsikli : kaynak?.ham;
  return isPair(has) ? has : null;
}
