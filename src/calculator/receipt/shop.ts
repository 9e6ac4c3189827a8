import { filledText } from '@/core/base/readers';
import type { KuyumcuProfili } from '@/core/members/types';
import type { Dukkan } from '../bills/detail';

/** The shop at the head of a receipt. */
export interface MakbuzDukkani {
  name: string | null;
  logo: string | null;
  phone: string | null;
}

export const makbuzDukkani = (jeweler: KuyumcuProfili | null): MakbuzDukkani | null =>
  jeweler && {
    name: filledText(jeweler.name),
    logo: filledText(jeweler.logo),
    phone: filledText(jeweler.phone),
  };

/** A saved bill goes out under the name it was saved with, and today's logo only beside today's name. */
export function kayitDukkani(kept: Dukkan | null, jeweler: MakbuzDukkani | null): MakbuzDukkani | null {
  if (!kept) return jeweler?.name ? jeweler : null;
  return { name: kept.ad, logo: kept.ad === jeweler?.name ? jeweler.logo : null, phone: kept.tel ?? null };
}
