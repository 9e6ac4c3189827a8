// What several replies of the gold price tool are made of.

import { gecerliTarih } from '@/core/base/clock';
import {
  filledText,
  finiteNumber,
  isRecord,
  type PlainRecord,
  positiveNumber,
  readRecord,
  textOrNumber,
} from '@/core/base/readers';
import { perProduct } from '@/core/gold/products';
import type { FiyatCifti, FiyatTablosu, HasCifti, UrunId } from '@/core/gold/types';

/** Whose prices are on air: the chamber's list, the rules over the live has, or the rules over a typed has. */
export const KAYNAK_MODLARI = ['oda', 'kendi', 'manuel'] as const;
export type KaynakModu = (typeof KAYNAK_MODLARI)[number];

/** The version of the published rules, new with every change. Not a rule set's `surum`, which is its format. */
export type KuralSurumu = string;

export const modOku = (value: unknown): KaynakModu | undefined => KAYNAK_MODLARI.find((mod) => mod === value);

export const optionalText = (value: unknown): string | undefined => filledText(value) ?? undefined;

export const optionalFlag = (value: unknown): boolean | undefined =>
  typeof value === 'boolean' ? value : undefined;

export const optionalId = (value: unknown): string | undefined => textOrNumber(value) ?? undefined;

/** A date-time text as it came; milliseconds become one. */
export const optionalTime = (value: unknown): string | undefined =>
  typeof value === 'number' ? gecerliTarih(value)?.toISOString() : optionalText(value);

export const optionalPart = <T>(value: unknown, read: (record: PlainRecord) => T): T | undefined =>
  isRecord(value) ? read(value) : undefined;

/** A has pair: both sides above 0. */
export function hamOku(value: unknown): HasCifti | undefined {
  const alis = positiveNumber(readRecord(value).alis);
  const satis = positiveNumber(readRecord(value).satis);
  return alis !== null && satis !== null ? { alis, satis } : undefined;
}

export function ciftOku(value: unknown): FiyatCifti {
  const { alis, satis } = readRecord(value);
  return { alis: finiteNumber(alis), satis: finiteNumber(satis) };
}

/** A table of all eight products from wherever their pairs stand; what is no number is null. */
export const tabloKur = (pairOf: (id: UrunId) => unknown): FiyatTablosu =>
  perProduct((id) => ({ ...ciftOku(pairOf(id)), ...(id === 'a14' && { alis: null }) }));

export const optionalTable = (value: unknown): FiyatTablosu | undefined =>
  optionalPart(value, (table) => tabloKur((id) => table[id]));
