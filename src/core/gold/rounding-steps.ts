// The rounding steps that each role may give a product.

import { AD, MILYEMLI } from './products';
import type { FiyatKurali, MilyemliId } from './types';

export const URUN_ADIMLARI: readonly number[] = [5, 10, 20, 50, 100];
/** A list of its own: a step that is added for the admin is not thereby a jeweler's. */
export const KUYUMCU_URUN_ADIMLARI: readonly number[] = Object.freeze([5, 10, 20, 50, 100]);
const BESLI_ADIMI = 250;

export const YUVARLA_METNI =
  'yuvarlama yalnız 5, 10, 20, 50 ya da 100 olabilir; başka bir yuvarlama için yönetimle görüşün.';

export function yuvarlaSecenekleri(
  rol: string | null | undefined,
  id: MilyemliId,
  yayinAdimi: number | null | undefined,
  taslakAdimi: number,
): number[] {
  const steps = new Set(rol === 'kuyumcu' ? KUYUMCU_URUN_ADIMLARI : URUN_ADIMLARI);
  if (rol === 'kuyumcu') {
    if (typeof yayinAdimi === 'number') steps.add(yayinAdimi);
  } else if (id === 'besli') steps.add(BESLI_ADIMI);
  return [...steps.add(taslakAdimi)].sort((a, b) => a - b);
}

export const kuyumcuYuvarlaIzinli = (adim: number, yayinAdimi: number | null | undefined): boolean =>
  KUYUMCU_URUN_ADIMLARI.includes(adim) || adim === yayinAdimi;

export const kuyumcuYuvarlaIhlalleri = (yayin: FiyatKurali, taslak: FiyatKurali): MilyemliId[] =>
  MILYEMLI.filter((id) => !kuyumcuYuvarlaIzinli(taslak.u[id].adim, yayin.u[id].adim));

export function kuyumcuYuvarlaHatasi(yayin: FiyatKurali, taslak: FiyatKurali): string | null {
  const names = kuyumcuYuvarlaIhlalleri(yayin, taslak).map((id) => AD[id]);
  return names.length ? `${names.join(', ')}: ${YUVARLA_METNI}` : null;
}
