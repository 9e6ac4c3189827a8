// A bill's lines merged by product, side and unit. They stay when the bill's full detail is given up.
import { filledText, readRecord, readText } from '@/core/base/readers';
import { binde, kurus, sayiMi } from '@/core/bill/amounts';
import type { Yon } from '@/core/bill/types';
import { trKucuk } from '@/core/text/turkish';

export const ADISYON_KALEM_LIMIT = 60;

export interface AdisyonKalemi {
  ad: string;
  miktar: number;
  /** The unit's word: "gr", "adet" or none. */
  birim: string;
  yon: Yon;
  tutar: number;
  odeme?: true;
}

export const singleLine = (value: unknown, max: number): string =>
  readText(value).replace(/\s+/g, ' ').trim().slice(0, max);

export const yonMu = (value: unknown): value is Yon => value === 'satis' || value === 'alis';

/** A list of 1 to `limit` entries, each of them readable; null for anything else. */
export function readAll<T>(value: unknown, limit: number, read: (entry: unknown, index: number) => T | null) {
  if (!Array.isArray(value) || value.length === 0 || value.length > limit) return null;
  const entries = Array.from(value, read);
  return entries.includes(null) ? null : (entries as T[]);
}

export function adisyonKalemleri(kalemler: readonly AdisyonKalemi[]): AdisyonKalemi[] | undefined {
  const merged = new Map<string, AdisyonKalemi>();
  for (const { ad, miktar, birim, yon, tutar, odeme } of kalemler) {
    const key = JSON.stringify([odeme === true, yon, birim, trKucuk(ad)]);
    const entry = merged.get(key) ?? { ad, miktar: 0, birim, yon, tutar: 0, ...(odeme && { odeme }) };
    merged.set(key, { ...entry, miktar: binde(entry.miktar + miktar), tutar: kurus(entry.tutar + tutar) });
  }
  return merged.size > 0 && merged.size <= ADISYON_KALEM_LIMIT ? [...merged.values()] : undefined;
}

export const gecerliKalemler = (value: unknown): AdisyonKalemi[] | null =>
  readAll<AdisyonKalemi>(value, ADISYON_KALEM_LIMIT, (entry) => {
    const { ad, miktar, birim, yon, tutar, odeme } = readRecord(entry);
    if (!filledText(ad) || !sayiMi(miktar) || !sayiMi(tutar) || !yonMu(yon)) return null;
    return {
      ad: singleLine(ad, 60),
      miktar,
      birim: singleLine(birim, 8),
      yon,
      tutar,
      ...(odeme === true && { odeme }),
    };
  });
