import { sayiYaz } from '@/core/text/numbers';
import { adet } from './history';

export const istSayi = (n: unknown): string => sayiYaz(adet(n), { enCok: 3 });

/** Multiplied first: 29 / 200 * 100 falls just short of its half. */
export const istYuzde = (a: number, b: number): number =>
  Number.isFinite(a) && Number.isFinite(b) && b > 0 ? Math.round((a * 100) / b) : 0;
