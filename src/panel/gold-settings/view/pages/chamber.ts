import { farkYazi } from '@/core/gold/texts';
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

const part = (fark: number) => (fark === 0 ? 'odayla aynı' : `odadan ${farkYazi(fark)}`);

export function odaCumle(dA: number | null, dS: number | null): string {
  if (dS === null) return '';
  if (dA === dS || (dA === null && dS === 0)) return part(dS);
  if (dA === null) return `satış ${part(dS)}`;
  return `alış ${part(dA)} · satış ${part(dS)}`;
}
