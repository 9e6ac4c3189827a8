// From a rule set and a has price to the eight products' prices, and from a typed price back to a rule.

import { BAG, isBindable, perProduct } from './products';
import type {
  FiyatKurali,
  FiyatTablosu,
  HasCifti,
  KuralAlani,
  KuralHesabi,
  MilyemliId,
  UrunHesabi,
  UrunId,
} from './types';

/** To the nearest step, halves upward; the nudge lifts a half that floating point holds a hair too low. */
export const yuv = (x: number, adim: number): number => Math.round(x / adim + 1e-9) * adim;

export const r4 = (x: number): number => Math.round(x * 10_000) / 10_000;

export const adimda = (x: number, adim: number): boolean => Math.abs(x / adim - Math.round(x / adim)) < 1e-9;

export const kopya = (kural: FiyatKurali): FiyatKurali => JSON.parse(JSON.stringify(kural));

export const bagliMi = (kural: FiyatKurali, id: UrunId): boolean => isBindable(id) && kural.u[id].bagli;

/** Of a bound coin only the spread can be edited. */
export const kilitli = (kural: FiyatKurali, id: UrunId, alan: string): boolean =>
  bagliMi(kural, id) && alan !== 'fark';

export const hasYuvarla = (ham: HasCifti, adim: number): HasCifti => ({
  alis: yuv(ham.alis, adim),
  satis: yuv(ham.satis, adim),
});

export const hasHesapla = (kural: FiyatKurali, ham: HasCifti): HasCifti => hasYuvarla(ham, kural.kaynakAdim);

export const tabanDegeri = (kural: FiyatKurali, id: MilyemliId, has: HasCifti): number =>
  kural.u[id].taban === 'alis' ? has.alis : has.satis;

export function hesapla(kural: FiyatKurali, ham: HasCifti): KuralHesabi {
  const has = hasHesapla(kural, ham);
  const { sabit } = kural;

  function priced(id: MilyemliId): UrunHesabi & { alis: number } {
    const { milyem, adim, fark, bagli } = kural.u[id];
    if (bagli && isBindable(id)) {
      const alis = priced(BAG[id].kaynak).alis * BAG[id].kat;
      return { alis, satis: alis + fark, ham: null, t: null };
    }
    const t = tabanDegeri(kural, id, has);
    const raw = t * (milyem ?? 0);
    const alis = yuv(raw, adim);
    return { alis, satis: id === 'a22' ? has.satis - sabit.s22 : alis + fark, ham: raw, t };
  }

  const r = perProduct<UrunHesabi>((id) => {
    if (id === 'a24') return { alis: has.alis - sabit.a24, satis: has.satis + sabit.s24, ham: null, t: null };
    if (id === 'a14') return { alis: null, satis: has.satis - sabit.s14, ham: null, t: null };
    return priced(id);
  });
  return { has, r };
}

export function hesapTablosu(kural: FiyatKurali, ham: HasCifti): FiyatTablosu {
  const { r } = hesapla(kural, ham);
  return perProduct((id) => ({ alis: r[id].alis, satis: r[id].satis }));
}

const SEARCH_STEPS = 30;

/** The milyem that gives exactly this buy; the nearest one when none does. A known one that fits is kept. */
export function milyemBul(
  alis: number,
  t: number,
  adim: number,
  bilinen: readonly (number | null | undefined)[] = [],
): number {
  const hits = (milyem: number) => yuv(t * milyem, adim) === alis;
  for (const known of bilinen) if (typeof known === 'number' && known > 0 && hits(known)) return known;
  const guess = r4(alis / t);
  if (hits(guess)) return guess;
  for (let k = 1; k <= SEARCH_STEPS; k++) {
    const found = [r4(guess + k * 0.0001), r4(guess - k * 0.0001)].find(hits);
    if (found !== undefined) return found;
  }
  return guess;
}

/** A copy with the typed value in it. The price is rounded again, so it need not come out as typed. */
export function uygula(
  kural: FiyatKurali,
  id: MilyemliId,
  alan: KuralAlani,
  deger: number,
  ham: HasCifti,
  yayin?: FiyatKurali | null,
): FiyatKurali {
  const next = kopya(kural);
  const urun = next.u[id];
  if (alan === 'alis') {
    const t = tabanDegeri(next, id, hasHesapla(next, ham));
    urun.milyem = milyemBul(deger, t, urun.adim, [urun.milyem, yayin?.u[id].milyem]);
  } else if (alan === 'milyem') urun.milyem = r4(deger);
  else if (id === 'a22') next.sabit.s22 = deger;
  else urun.fark = deger;
  return next;
}
