import { hesapKurlari } from '@/core/rates/currencies';
import { useDoviz } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import type { Fiyatlar } from '../prices';

/** The live board and rates. Manual rates are judged at `now`, so that none drops out in the middle of a calculation. */
export function useFiyatlar(now: number): Fiyatlar {
  const { products } = useApp();
  const { kurlar, elle, eski } = useDoviz();
  return { products, kurlar: hesapKurlari(kurlar, elle, now), elle, eski, now };
}
