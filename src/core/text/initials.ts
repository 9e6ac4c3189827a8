// A shop's letters: what stands where it has no logo.
import { trBuyuk } from './turkish';

/** The letter on a seal. */
export const muhurHarfi = (name: string): string => trBuyuk([...name.trim()][0] ?? '');

/** The first letters of the first two words, as they are written. */
export const basHarfler = (name: string): string =>
  name
    .trim()
    .split(/\s+/, 2)
    .map((word) => [...word][0] ?? '')
    .join('');

/** The same as capitals. */
export const bashar = (name: string): string => trBuyuk(basHarfler(name));
