import { finiteNumber } from '@/core/base/readers';
import { hakZamaniYazi } from '@/core/members/packages';
import { sayiYaz } from '@/core/text/numbers';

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
