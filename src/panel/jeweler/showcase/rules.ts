import type { VitrinCevabi } from '@/core/api/records';
import { finiteNumber } from '@/core/base/readers';
import { hakZamaniYazi } from '@/core/members/packages';
import type { VitrinUrunu } from '@/core/members/showcase';
import { sayiYaz } from '@/core/text/numbers';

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

export const gramYaz = ({ gram }: VitrinUrunu): string =>
  gram ? `${String(gram).replace('.', ',')} gr` : '';

interface KisaHak {
  deger: string;
  alt: string;
  dolu: boolean;
}

/** Today's story rights as one figure. */
export function hikayeHakKisa(
  hak: { sinir?: unknown; kalanHak?: unknown; sonrakiHak?: unknown } | null | undefined,
  now: Date | number = Date.now(),
): KisaHak | null {
  const kalan = finiteNumber(hak?.kalanHak);
  if (hak?.sinir === 'sinirsiz' || (kalan !== null && kalan >= 100))
    return { deger: 'Sınırsız', alt: 'hikâye hakkın', dolu: false };
  if (kalan === null) return null;
  if (kalan > 0) return { deger: sayiYaz(kalan), alt: 'bugünkü hakkın', dolu: false };
  const zaman = hakZamaniYazi(hak?.sonrakiHak, now);
  return { deger: '0', alt: zaman ? `yeni hak ${zaman}` : 'yarın yenilenir', dolu: true };
}
