// What follows from the editing state.

import { bagliMi } from '@/core/gold/pricing';
import { GUNLUK } from '@/core/gold/products';
import { gorunmezFark, kuralEsit } from '@/core/gold/rule-set';
import type { HasCifti, MilyemliId, UrunHesabi } from '@/core/gold/types';
import type { DuzenlemeDurumu } from './types';

export const taslakTemiz = (st: DuzenlemeDurumu): boolean => kuralEsit(st.taslak, st.yayin);

export const taslakGorunurTemiz = (st: DuzenlemeDurumu): boolean =>
  taslakTemiz(st) || gorunmezFark(st.yayin, st.taslak);

/** While this holds, the has does not move under the user. */
export const yuzeyAcik = (st: DuzenlemeDurumu): boolean =>
  st.sayfa || st.tabaka !== null || st.gozden || st.gonderiliyor;

// The threshold's has is rounded by the published step, so another step must start from the source.
const pickHas = (st: DuzenlemeDurumu, ham: HasCifti, kaynakHam: HasCifti | null) =>
  kaynakHam && st.taslak.kaynakAdim !== st.yayin.kaynakAdim ? kaynakHam : ham;

/** The has at which the draft is computed. */
export const duzenHasi = (st: DuzenlemeDurumu): HasCifti => pickHas(st, st.ham, st.kaynakHam);

export const canliDuzenHasi = (st: DuzenlemeDurumu): HasCifti | null =>
  st.canliHam && pickHas(st, st.canliHam, st.canliKaynakHam);

export const ayniHas = (a: HasCifti | null, b: HasCifti | null): boolean =>
  a?.alis === b?.alis && a?.satis === b?.satis;

/** The keypad's next product; a bound coin has nothing to type. */
export function sonrakiId({ secili, taslak }: DuzenlemeDurumu): MilyemliId {
  const at = GUNLUK.indexOf(secili);
  const others = [...GUNLUK.slice(at + 1), ...GUNLUK.slice(0, at)];
  return others.find((id) => !bagliMi(taslak, id)) ?? secili;
}

/** A product's entry in `onaylar`: a confirmation holds for exactly these prices. */
export const onayAnahtari = ({ alis, satis }: Pick<UrunHesabi, 'alis' | 'satis'>): string =>
  `${alis}/${satis}`;
