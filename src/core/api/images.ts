import { GORSEL_ALANI } from '@/core/settings';

/** Widths in pixels in which the chamber's site keeps copies of its uploaded images. */
export const BOYLAR = [200, 300, 420, 500, 600, 800, 1200];

const YUKLENEN = new RegExp(
  `^(https?://[^/?#]*${GORSEL_ALANI.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})/uploads/([^/?#]+)$`,
  'i',
);

/** The address of a smaller copy of an uploaded image; any other address stays as it is. */
export function gorsel(adres: string | null | undefined, boy: number): string | undefined {
  if (!adres) return undefined;
  const [, alan, dosya] = (BOYLAR.includes(boy) && YUKLENEN.exec(adres)) || [];
  return alan && dosya ? `${alan}/uploads-boy/${boy}/${dosya}` : adres;
}
