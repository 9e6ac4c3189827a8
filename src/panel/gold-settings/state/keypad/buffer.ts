// What the keys do to the typed text.

import type { KuralAlani } from '@/core/gold/types';

const LIRA_DIGITS = 7;
const MILYEM_DECIMALS = 4;
const MILYEM_LENGTH = 8;

export const decimalsOf = (tampon: string): number => tampon.split(',')[1]?.length ?? 0;

/** The buffer after a key; a key that doesn't fit leaves it as it is. */
export function afterKey(tampon: string, alan: KuralAlani, key: string): string {
  if (key === 'sil') return tampon.slice(0, -1);
  if (!/^[\d,]$/.test(key)) return tampon;
  if (alan !== 'milyem') {
    const refused = key === ',' || (key === '0' && tampon === '') || tampon.length >= LIRA_DIGITS;
    return refused ? tampon : tampon + key;
  }
  if (tampon.length >= MILYEM_LENGTH) return tampon;
  if (key === ',') return tampon.includes(',') ? tampon : `${tampon || '0'},`;
  if (tampon === '0') return key;
  return decimalsOf(tampon) >= MILYEM_DECIMALS ? tampon : tampon + key;
}

/** NaN for an empty buffer. */
export const tamponDeger = (tampon: string, alan: KuralAlani): number =>
  alan === 'milyem' ? Number.parseFloat(tampon.replace(',', '.')) : Number.parseInt(tampon, 10);
