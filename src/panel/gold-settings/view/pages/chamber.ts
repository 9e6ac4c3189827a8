import { odayaGore } from '@/core/gold/texts';
import type { FiyatTablosu, UrunId } from '@/core/gold/types';

/** How far a price lies above the chamber's; null when either is missing. */
export function odaFark(
  oda: FiyatTablosu | null | undefined,
  id: UrunId,
  side: 'alis' | 'satis',
  price: number | null,
): number | null {
  const theirs = oda?.[id]?.[side] ?? null;
  return price === null || theirs === null ? null : price - theirs;
}

export function odaCumle(dA: number | null, dS: number | null): string {
  if (dS === null) return '';
  if (dA === dS || (dA === null && dS === 0)) return odayaGore(dS);
  if (dA === null) return `satış ${odayaGore(dS)}`;
  return `alış ${odayaGore(dA)} · satış ${odayaGore(dS)}`;
}
