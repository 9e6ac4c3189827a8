import type { RuleId } from '@/core/products';

export type UrunId = RuleId;
/** The products whose buy follows from a milyem. */
export type MilyemliId = Exclude<UrunId, 'a24' | 'a14'>;
/** The coins that can be bound to a smaller one. */
export type BagliId = 'yarim' | 'besli';

export type Taban = 'alis' | 'satis';
/** What can be typed for a product. */
export type KuralAlani = 'alis' | 'milyem' | 'fark';

/** Lira per gram of pure gold. */
export interface HasCifti {
  alis: number;
  satis: number;
}

export interface UrunKurali {
  /** The has times this, rounded to `adim`, is the buy. A bound coin may have none. */
  milyem: number | null;
  taban: Taban;
  adim: number;
  /** Sell minus buy. 22 Ayar has `sabit.s22` instead. */
  fark: number;
  bagli: boolean;
}

/** Distances from the rounded has: `s24` lies above it, the others below. */
export interface SabitFarklar {
  a24: number;
  s24: number;
  s22: number;
  s14: number;
}

export interface FiyatKurali {
  /** The format's number, not the version of the rules. */
  surum?: number;
  /** The step to which the has is rounded. */
  kaynakAdim: number;
  sabit: SabitFarklar;
  /** Stands in place of the 14-karat buy. */
  not14: string;
  u: Record<MilyemliId, UrunKurali>;
  /** The server's stamp: the history record that made these rules. */
  guncelleme?: { id?: string | null } | null;
}

export interface FiyatCifti {
  alis: number | null;
  satis: number | null;
}

export type FiyatTablosu = Record<UrunId, FiyatCifti>;

export interface UrunHesabi {
  /** Null for 14 Ayar. */
  alis: number | null;
  satis: number;
  /** The buy before rounding. */
  ham: number | null;
  /** The has side that the buy rests on. */
  t: number | null;
}

export interface KuralHesabi {
  has: HasCifti;
  r: Record<UrunId, UrunHesabi>;
}

export type DegisimDenetimi = { da: number; ds: number; oran: number } & (
  | { tur: 'tamam' | 'uyari'; metin?: undefined }
  | { tur: 'hata'; metin: string }
);

export interface KarsilastirmaSatiri {
  id: UrunId;
  /** Published. */
  y: UrunHesabi;
  /** Draft. */
  d: UrunHesabi;
  alisDeg: boolean;
  satisDeg: boolean;
  kurallar: string[];
  degisti: boolean;
  buyuk: boolean;
}
