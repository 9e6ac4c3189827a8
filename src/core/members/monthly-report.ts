// Numbers and periods of a jeweler's monthly store report.
import { sayiYaz } from '@/core/text/numbers';
import { AYLAR } from '@/core/text/turkish';

interface OkunanGun {
  yil: number;
  /** 0 to 11 */
  ay: number;
  gun: number;
}

/** A whole number with dots between thousands. */
export const raporSayi = (sayi: number): string => sayiYaz(sayi);

/** Reads YYYY-MM-DD. */
export function gunCoz(metin: string | null | undefined): OkunanGun | null {
  const [, yil, ay, gun] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(metin ?? '') ?? [];
  return yil ? { yil: Number(yil), ay: Number(ay) - 1, gun: Number(gun) } : null;
}

/** "1 – 31 Mart 2025"; month and year stand at the first day only where they differ. */
export function donemYaz(ilk: OkunanGun, son: OkunanGun): string {
  const gunAy = ({ gun, ay }: OkunanGun) => `${gun} ${AYLAR[ay] ?? ''}`.trim();
  const bitis = `${gunAy(son)} ${son.yil}`;
  if (ilk.yil !== son.yil) return `${gunAy(ilk)} ${ilk.yil} – ${bitis}`;
  return `${ilk.ay === son.ay ? ilk.gun : gunAy(ilk)} – ${bitis}`;
}
