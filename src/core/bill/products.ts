// What a jeweler's counter deals in: gold with its weight and fineness, currencies, silver, and their groups.

import { kendi } from '@/core/base/readers';
import type { FiyatUrunu } from '@/core/feed/types';
import { COINS, PRODUCT_CODES, perCode } from '@/core/products';
import type { Yon } from './types';

/** Code of a payment line. */
export const NAKIT_KOD = '__NAKIT__';

/** Weight and fineness of one unit of each gold product. */
export const HAS: Readonly<Record<string, { gr: number; milyem: number }>> = perCode(({ gr, milyem }) => ({
  gr,
  milyem,
}));

/** Pure gold of one quarter coin, in grams. */
export const CEYREK_HAS = 1.754 * 0.916;

interface DovizGumusTanimi {
  kod: string;
  ad: string;
  kisa: string;
  etiket: string;
  gumus?: true;
}

export const DOVIZ_GUMUS: readonly DovizGumusTanimi[] = [
  { kod: 'USDTRY', ad: 'Dolar ($)', kisa: 'Dolar $', etiket: 'DOLAR $' },
  { kod: 'EURTRY', ad: 'Euro (€)', kisa: 'Euro €', etiket: 'EURO €' },
  { kod: 'GBPTRY', ad: 'Sterlin (£)', kisa: 'Sterlin £', etiket: 'STERLİN £' },
  { kod: 'SARTRY', ad: 'Riyal (SR)', kisa: 'Riyal', etiket: 'RİYAL SR' },
  { kod: 'GUMUSTRY', ad: 'Gram Gümüş', kisa: 'Gümüş', etiket: 'GRAM', gumus: true },
];

export const URUN_ADI: Readonly<Record<string, string>> = perCode(({ ad }) => ad);

interface UrunGrubu {
  k: 'altin' | 'sarrafiye' | 'doviz';
  baslik: string;
  kodlar: readonly string[];
}

export const URUN_GRUPLARI: readonly UrunGrubu[] = [
  { k: 'altin', baslik: 'ALTIN', kodlar: PRODUCT_CODES.filter((kod) => !COINS.includes(kod)) },
  { k: 'sarrafiye', baslik: 'SARRAFİYE', kodlar: COINS },
  { k: 'doviz', baslik: 'DÖVİZ ve GÜMÜŞ', kodlar: DOVIZ_GUMUS.map((tanim) => tanim.kod) },
];

export const dovizGumusTanim = (kod: string): DovizGumusTanimi | undefined =>
  DOVIZ_GUMUS.find((tanim) => tanim.kod === kod);

export const gumusMi = (kod: string): boolean => dovizGumusTanim(kod)?.gumus === true;

export const dovizMi = (kod: string): boolean => dovizGumusTanim(kod) !== undefined && !gumusMi(kod);

/** The official price of a side; null when the board has none. */
export const resmiFiyat = (urun: Pick<FiyatUrunu, 'alis' | 'satis'>, yon: Yon): number | null =>
  (yon === 'satis' ? urun.satis : urun.alis) ?? null;

/** Whether a side has the business's own price. */
export const fiyatTabani = ({ taban, odaAlisi }: FiyatUrunu, yon: Yon): FiyatUrunu['taban'] =>
  yon === 'alis' && odaAlisi ? undefined : taban;

/** Pure gold of a quantity in grams; undefined for anything but the gold products. */
export function hasGrami(kod: string, miktar: number): number | undefined {
  const birim = kendi(HAS, kod);
  return birim && birim.gr * birim.milyem * miktar;
}

/** The products in the groups' order; unknown ones close the gold group, empty groups are left out. */
export function urunleriGrupla<T extends { code: string }>(
  urunler: readonly T[],
): { k: UrunGrubu['k']; baslik: string; urunler: T[] }[] {
  const bilinen = new Set(URUN_GRUPLARI.flatMap((grup) => grup.kodlar));
  return URUN_GRUPLARI.map(({ k, baslik, kodlar }) => ({
    k,
    baslik,
    urunler: [
      ...kodlar.flatMap((kod) => urunler.find((urun) => urun.code === kod) ?? []),
      ...(k === 'altin' ? urunler.filter((urun) => !bilinen.has(urun.code)) : []),
    ],
  })).filter((grup) => grup.urunler.length > 0);
}
