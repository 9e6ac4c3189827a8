import { hesapKurlari } from '@/core/rates/currencies';
import { dovizOnYukle, useDoviz } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import type { Fiyatlar } from '../prices';

/** The live board and rates. Manual rates are judged at `now`, so that none drops out in the middle of a calculation. */
export function useFiyatlar(now: number): Fiyatlar {
  const { products } = useApp();
  const { kurlar, elle, eski } = useDoviz();
  // Nothing polls here: what is due is asked for whenever the screen comes into sight.
  useInSight(dovizOnYukle);
  return { products, kurlar: hesapKurlari(kurlar, elle, now), elle, eski, now };
}
