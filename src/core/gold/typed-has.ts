// A has price that somebody types.
import type { HasCifti } from './types';

export const kurus = (lira: number) => Math.round(lira * 100);

/** Why a typed has may not go out, or null. */
export function manualError(has: HasCifti | null): string | null {
  if (!has || !(has.satis > 0)) return 'Geçerli bir has satış fiyatı gerekli';
  if (!(has.alis > 0)) return 'Geçerli bir has alış fiyatı gerekli';
  // In whole kuruş: floating point would refuse some pairs that are exactly 1 % apart.
  const spread = kurus(has.satis) - kurus(has.alis);
  if (spread < 0) return 'Has alış, has satıştan büyük olamaz';
  return spread * 100 > kurus(has.satis) ? 'Has alış ile satış arası %1’den fazla olamaz' : null;
}
