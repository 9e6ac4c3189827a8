import type { VitrinCevabi } from '@/core/api/records';

export type UrunDurumu = 'yayinda' | 'sinirDisi' | 'gizli';

/** By the products' order. A hidden one takes up no place; a server that says nothing of `acik` holds nothing back. */
export function urunDurumlari({ products, limit, acik }: VitrinCevabi): UrunDurumu[] {
  const places = acik === undefined || limit === undefined ? Number.POSITIVE_INFINITY : limit;
  let taken = 0;
  return products.map(({ active }) =>
    active === false ? 'gizli' : taken++ < places ? 'yayinda' : 'sinirDisi',
  );
}

/** Hidden products count here. */
export const vitrinDoluMu = ({ products, limit }: VitrinCevabi): boolean =>
  limit !== undefined && products.length >= limit;
