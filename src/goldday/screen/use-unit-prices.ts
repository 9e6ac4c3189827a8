import type { BirimFiyatlari } from '@/core/goldday/units';
import { dovizOnYukle, useDovizKurlari } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';

/** The sell prices of the board and of the two currencies. */
export function useBirimFiyatlari(): BirimFiyatlari {
  const { products } = useApp();
  const kurlar = useDovizKurlari();
  useInSight(dovizOnYukle);
  return {
    ...Object.fromEntries(products.map(({ code, satis }) => [code, satis])),
    USD: kurlar?.USDTRY?.satis,
    EUR: kurlar?.EURTRY?.satis,
  };
}
