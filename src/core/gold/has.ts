// Which has price counts, and the chamber's list carried over to it.

import { artiSayi, finiteNumber } from '@/core/base/readers';
import { hasYuvarla, yuv } from './pricing';
import { ODA_ADIM, perProduct } from './products';
import type { FiyatCifti, FiyatTablosu, HasCifti, UrunId } from './types';

type Maybe<T> = T | null | undefined;
/** A pair as the server sent it: either side may be missing. */
type LoosePair = Maybe<Partial<FiyatCifti>>;
type LooseTable = Partial<Record<UrunId, LoosePair>>;
type Kaynak = Maybe<{ ham?: LoosePair; hamEsikli?: LoosePair }>;

const isPair = (pair: LoosePair): pair is HasCifti =>
  typeof pair?.alis === 'number' && typeof pair.satis === 'number';

const isSound = (pair: LoosePair): pair is HasCifti =>
  artiSayi(pair?.alis) !== null && artiSayi(pair?.satis) !== null;

/** Whether prices rest on the has that the change threshold holds steady. A typed has needs no steadying. */
export const esikliHasMi = (kaynak: Kaynak, mod: Maybe<string>): boolean =>
  isPair(kaynak?.ham) && mod !== 'manuel' && isSound(kaynak?.hamEsikli);

export function hesapHasi(kaynak: Kaynak, mod: Maybe<string>): HasCifti | null {
  const has = esikliHasMi(kaynak, mod) ? kaynak?.hamEsikli : kaynak?.ham;
  return isPair(has) ? has : null;
}

export const kurus = (lira: number) => Math.round(lira * 100);

/** Why a typed has may not go out, or null. */
export function manualError(has: HasCifti | null): string | null {
  if (!has || !(has.satis > 0)) return 'Geçerli bir has satış fiyatı gerekli';
  if (!(has.alis > 0)) return 'Geçerli bir has alış fiyatı gerekli';
  // In whole kuruş: floating point would refuse some pairs that are exactly 1 % apart.
  const spread = kurus(has.satis) - kurus(has.alis);
  if (spread < 0) return 'Has alış, has satıştan büyük olamaz';
  return spread * 100 > kurus(has.satis) ? 'Has alış ile satış arası %1’den fazla olamaz' : null;
}

/** The chamber's list, made at `listeHam`, as it would stand at `ham`. */
export function odaDuzelt(liste: LooseTable, listeHam: LoosePair, ham: HasCifti, adim: number): FiyatTablosu {
  const listed = perProduct((id) => ({
    alis: finiteNumber(liste[id]?.alis),
    satis: finiteNumber(liste[id]?.satis),
  }));
  if (!listeHam) return listed;

  const before = hasYuvarla({ alis: listeHam.alis ?? 0, satis: listeHam.satis ?? 0 }, adim);
  const after = hasYuvarla(ham, adim);
  const kA = before.alis > 0 ? after.alis / before.alis : 1;
  const kS = before.satis > 0 ? after.satis / before.satis : 1;
  const scaled = (price: number | null, k: number, step: number) =>
    price === null ? null : yuv(price * k, step);

  return perProduct((id) => {
    const { alis, satis } = listed[id];
    const step = ODA_ADIM[id];
    if (typeof step !== 'number')
      return {
        alis: id === 'a14' ? null : scaled(alis, kA, step.alis),
        satis: scaled(satis, kS, step.satis),
      };
    // The chamber prices its coins from the has sell, and keeps their spread.
    const buy = scaled(alis, kS, step);
    const hasSpread = buy !== null && alis !== null && satis !== null;
    return { alis: buy, satis: hasSpread ? buy + (satis - alis) : scaled(satis, kS, step) };
  });
}

interface OdaDurumu {
  mod?: Maybe<string>;
  kaynak?: Kaynak;
  oda?: Maybe<{ liste?: Maybe<LooseTable>; listeHam?: LoosePair; listeHamEsikli?: LoosePair }>;
}

export function odaSutunu(durum: Maybe<OdaDurumu>, ham: HasCifti, adim: number): FiyatTablosu | null {
  if (!durum?.oda?.liste) return null;
  const { liste, listeHam, listeHamEsikli } = durum.oda;
  const steadied = esikliHasMi(durum.kaynak, durum.mod) && isSound(listeHamEsikli);
  return odaDuzelt(liste, steadied ? listeHamEsikli : listeHam, ham, adim);
}
