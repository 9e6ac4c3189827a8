// What follows from the editing state.

import { karsilastir } from '@/core/gold/compare';
import { bagliMi, hesapla } from '@/core/gold/pricing';
import { GUNLUK } from '@/core/gold/products';
import { gorunmezFark, kuralEsit } from '@/core/gold/rule-set';
import type { HasCifti, MilyemliId, UrunHesabi } from '@/core/gold/types';
import type { SettledState } from './types';

export const taslakTemiz = (st: SettledState): boolean => kuralEsit(st.taslak, st.yayin);

export const taslakGorunurTemiz = (st: SettledState): boolean =>
  taslakTemiz(st) || gorunmezFark(st.yayin, st.taslak);

/** The published list and the draft's, and what differs between them. */
export function compared(st: SettledState) {
  const yayinda = hesapla(st.yayin, st.ham);
  const liste = hesapla(st.taslak, duzenHasi(st));
  const satirlar = karsilastir(st.yayin, st.taslak, yayinda, liste);
  return { yayinda, liste, satirlar, degisiklikSayisi: satirlar.filter(({ degisti }) => degisti).length };
}

/** While this holds, the has does not move under the user. */
export const yuzeyAcik = (st: SettledState): boolean =>
  st.sayfa || st.tabaka !== null || st.gozden || st.gonderiliyor;

// The threshold's has is rounded by the published step, so another step must start from the source.
const pickHas = (st: SettledState, ham: HasCifti, kaynakHam: HasCifti | null) =>
  kaynakHam && st.taslak.kaynakAdim !== st.yayin.kaynakAdim ? kaynakHam : ham;

/** The has at which the draft is computed. */
export const duzenHasi = (st: SettledState): HasCifti => pickHas(st, st.ham, st.kaynakHam);

export const canliDuzenHasi = (st: SettledState): HasCifti | null =>
  st.canliHam && pickHas(st, st.canliHam, st.canliKaynakHam);

export const ayniHas = (a: HasCifti | null, b: HasCifti | null): boolean =>
  a?.alis === b?.alis && a?.satis === b?.satis;

/** The keypad's next product; a bound coin has nothing to type. */
export function sonrakiId({ secili, taslak }: SettledState): MilyemliId {
  const at = GUNLUK.indexOf(secili);
  const others = [...GUNLUK.slice(at + 1), ...GUNLUK.slice(0, at)];
  return others.find((id) => !bagliMi(taslak, id)) ?? secili;
}

/** A product's entry in `onaylar`: a confirmation holds for exactly these prices. */
export const onayAnahtari = ({ alis, satis }: Pick<UrunHesabi, 'alis' | 'satis'>): string =>
  `${alis}/${satis}`;
