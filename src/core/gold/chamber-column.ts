// The chamber's list, carried over to another has.

import { finiteNumber } from '@/core/base/readers';
import { esikliHasMi, isSound, type Kaynak, type LoosePair, type Maybe } from './has';
import { hasYuvarla, yuv } from './pricing';
import { ODA_ADIM, perProduct } from './products';
import type { FiyatTablosu, HasCifti, UrunId } from './types';

type LooseTable = Partial<Record<UrunId, LoosePair>>;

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
