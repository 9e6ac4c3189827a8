import { kendi } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';

/** What the members of a gold day can bring, in the order of the form. The gold ones are products of the board. */
export const BIRIMLER = [
  { k: 'CEYREK', ad: 'Çeyrek', tekil: 'çeyrek' },
  { k: 'YARIM', ad: 'Yarım', tekil: 'yarım' },
  { k: 'ATA', ad: 'Tam (Ata)', tekil: 'tam' },
  { k: 'GRAM_24', ad: 'Gram altın', tekil: 'gram altın' },
  { k: 'USD', ad: 'Dolar ($)', tekil: 'dolar' },
  { k: 'EUR', ad: 'Euro (€)', tekil: 'euro' },
  { k: 'TL', ad: 'Para (₺)', tekil: '₺' },
] as const;

/** The lira price of one unit, by its key. */
export type BirimFiyatlari = Readonly<Record<string, number | null | undefined>>;

export const birimMi = (key: unknown): key is string => BIRIMLER.some(({ k }) => k === key);

export const paraBirimiMi = (birim: string): boolean => birim === 'TL' || birim === 'USD' || birim === 'EUR';

export const birimAd = (birim: string): string => BIRIMLER.find(({ k }) => k === birim)?.tekil ?? '';

export const miktarYaz = (miktar: number, birim: string): string =>
  `${sayiYaz(miktar, { enCok: 2 })} ${birimAd(birim)}`;

/** Null while the unit has no price. */
export function tlKarsiligi(miktar: number, birim: string, fiyat: BirimFiyatlari): number | null {
  if (birim === 'TL') return miktar;
  const price = kendi(fiyat, birim);
  return price ? miktar * price : null;
}
