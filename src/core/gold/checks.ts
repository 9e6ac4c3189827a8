// What holds a slipped key back: impossible prices, and changes above 1 % and 20 %.

import { hesapla } from './pricing';
import { AD, perProduct, SIRA } from './products';
import type { DegisimDenetimi, FiyatCifti, FiyatKurali, HasCifti, UrunId } from './types';

/** A change above this share must be confirmed. */
export const BUYUK_ORAN = 0.01;
/** A change above this share is refused. */
const COK_BUYUK_ORAN = 0.2;

/** Why the rules can't be published at this has, or null. */
export function gecerlilik(kural: FiyatKurali, ham: HasCifti): string | null {
  const { r } = hesapla(kural, ham);
  for (const id of SIRA) {
    const { alis, satis } = r[id];
    if (!(satis > 0 && (alis === null || alis > 0))) return `${AD[id]}: fiyat sıfırdan büyük olmalı`;
    if (alis !== null && satis <= alis) return `${AD[id]}: satış alıştan yüksek olmalı`;
  }
  return null;
}

// |change| / old, and not new / old − 1, which puts exactly 1 % above the limit.
const share = (before: number | null, after: number | null) =>
  before !== null && before > 0 && after !== null ? Math.abs(after - before) / before : 0;

/** The larger relative change of a product's two prices. */
export const degisimOrani = (before: FiyatCifti, after: FiyatCifti): number =>
  Math.max(share(before.alis, after.alis), share(before.satis, after.satis));

/** Judges one product's change. */
export function denetle(eski: FiyatKurali, yeni: FiyatKurali, id: UrunId, ham: HasCifti): DegisimDenetimi {
  const metin = gecerlilik(yeni, ham);
  if (metin) return { tur: 'hata', metin, da: 0, ds: 0, oran: 0 };
  const before = hesapla(eski, ham).r[id];
  const after = hesapla(yeni, ham).r[id];
  const change = {
    da: before.alis === null || after.alis === null ? 0 : after.alis - before.alis,
    ds: after.satis - before.satis,
    oran: degisimOrani(before, after),
  };
  if (change.oran > COK_BUYUK_ORAN)
    return { tur: 'hata', metin: 'Fiyat tek seferde %20’den fazla değişiyor', ...change };
  return { tur: change.oran > BUYUK_ORAN ? 'uyari' : 'tamam', ...change };
}

export function oranlar(a: FiyatKurali, b: FiyatKurali, ham: HasCifti): Record<UrunId, number> {
  const before = hesapla(a, ham).r;
  const after = hesapla(b, ham).r;
  return perProduct((id) => degisimOrani(before[id], after[id]));
}

const above =
  (limit: number) =>
  (a: FiyatKurali, b: FiyatKurali, ham: HasCifti): UrunId[] => {
    const shares = oranlar(a, b, ham);
    return SIRA.filter((id) => shares[id] > limit);
  };

export const buyukler = above(BUYUK_ORAN);
export const cokBuyukler = above(COK_BUYUK_ORAN);
