// What the typed value would do, shown while it is typed.

import { BUYUK_ORAN, denetle } from '@/core/gold/checks';
import { adimda, bagliMi, hesapla, kilitli, r4, uygula } from '@/core/gold/pricing';
import type { FiyatKurali, HasCifti, MilyemliId } from '@/core/gold/types';
import { duzenHasi } from '../derived';
import { spreadOf } from '../steps';
import type { DuzenlemeDurumu } from '../types';
import { decimalsOf, tamponDeger } from './buffer';

export interface TusOnizlemesi {
  /** The rules with the typed value in them. */
  c2: FiyatKurali;
  alis: number;
  satis: number;
  milyem: number | null;
  fark: number;
  ham: number | null;
  t: number | null;
  durum: 'tamam' | 'uyari' | 'hata';
  da: number;
  ds: number;
  oran: number;
  /** Too few keys so far to judge the value. */
  kismi: boolean;
  adimDisi: boolean;
  /** The prices on the step just below and above an off-step buy. */
  secenekler: [number, number] | null;
}

function valuesOf(c2: FiyatKurali, id: MilyemliId, has: HasCifti): TusOnizlemesi {
  const { alis, satis, ham, t } = hesapla(c2, has).r[id];
  return {
    c2,
    alis: alis ?? 0,
    satis,
    milyem: bagliMi(c2, id) ? null : c2.u[id].milyem,
    fark: spreadOf(c2, id),
    ham,
    t,
    durum: 'tamam',
    da: 0,
    ds: 0,
    oran: 0,
    kismi: false,
    adimDisi: false,
    secenekler: null,
  };
}

/** "71" on the way to 7150 is no price yet: an entry counts once it is as long as the present value. */
export function tamamlanmis(
  { alan, tampon }: Pick<DuzenlemeDurumu, 'alan' | 'tampon'>,
  current: Pick<TusOnizlemesi, 'alis' | 'fark'>,
): boolean {
  if (alan === 'milyem') return decimalsOf(tampon) >= 2;
  return tampon.length >= String(Math.abs(Math.round(current[alan]))).length;
}

export function stepsAround(alis: number, adim: number): [number, number] {
  const lower = Math.floor(alis / adim) * adim;
  return [lower, lower + adim];
}

export function goster(st: DuzenlemeDurumu): TusOnizlemesi {
  const { taslak, secili, alan, tampon } = st;
  const has = duzenHasi(st);
  const current = valuesOf(taslak, secili, has);
  if (tampon === '' || kilitli(taslak, secili, alan)) return current;

  const typed = tamponDeger(tampon, alan);
  if (!(typed > 0) || !tamamlanmis(st, current)) return { ...current, kismi: true };

  const { adim } = taslak.u[secili];
  if (alan !== 'alis' || adimda(typed, adim)) {
    const next = uygula(taslak, secili, alan, typed, has, st.yayin);
    const { tur, da, ds, oran } = denetle(taslak, next, secili, has);
    return { ...valuesOf(next, secili, has), durum: tur, da, ds, oran };
  }

  const da = typed - current.alis;
  const oran = Math.abs(da) / current.alis;
  return {
    ...current,
    adimDisi: true,
    secenekler: stepsAround(typed, adim),
    alis: typed,
    satis: secili === 'a22' ? current.satis : typed + current.fark,
    milyem: current.t ? r4(typed / current.t) : null,
    ham: null,
    da,
    oran,
    durum: oran > BUYUK_ORAN ? 'uyari' : 'tamam',
  };
}
