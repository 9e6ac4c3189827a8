import { PRODUCT_CODES, PRODUCTS, type ProductCode } from '@/core/products';
import type { BagliId, HasCifti, MilyemliId, UrunId } from './types';

/** The steps on which the chamber's own list stands, in the order of the tool. */
export const ODA_ADIM = {
  a24: { alis: 10, satis: 10 },
  a22: { alis: 5, satis: 10 },
  a14: { alis: 10, satis: 10 },
  ceyrek: 10,
  yarim: 10,
  ata: 50,
  besli: 250,
  gram: 10,
} as const satisfies Record<UrunId, HasCifti | number>;

/** The tool's id for a feed code, or for that id itself. */
export const urunKodu = (kod: string): UrunId | null =>
  SIRA.find((id) => id === kod || YAYIN_ID[id] === kod) ?? null;

export function urunAdi({ id, ad }: { id: string; ad?: string }): string {
  const urun = urunKodu(id);
  return ad || (urun ? AD[urun] : id);
}

export const BAG: Readonly<Record<BagliId, { kaynak: MilyemliId; kat: number }>> = {
  yarim: { kaynak: 'ceyrek', kat: 2 },
  besli: { kaynak: 'ata', kat: 5 },
};

export const SIRA = Object.keys(ODA_ADIM) as readonly UrunId[];
export const MILYEMLI = SIRA.filter((id): id is MilyemliId => id !== 'a24' && id !== 'a14');
/** The order in which the keypad goes from product to product. */
export const GUNLUK: readonly MilyemliId[] = [
  ...MILYEMLI.filter((id) => id !== 'a22' && id !== 'gram'),
  'a22',
  'gram',
];
/** The cards of the daily view; a coin that can be bound stands on its source's. */
export const KART_SIRA = GUNLUK.filter((id) => !Object.hasOwn(BAG, id));

/** One value for each product, by its name in the rules. */
function byRule<T>(value: (product: (typeof PRODUCTS)[ProductCode], code: ProductCode) => T) {
  const entries = PRODUCT_CODES.map((code) => [PRODUCTS[code].kural, value(PRODUCTS[code], code)]);
  return Object.fromEntries(entries) as Record<UrunId, T>;
}

export const AD: Readonly<Record<UrunId, string>> = byRule(({ ad }) => ad);

/** The products' codes on the price board. */
export const YAYIN_ID = byRule((_, code) => code);

export const BAG_METIN: Readonly<Record<BagliId, { baslik: string; link: string }>> = {
  yarim: { baslik: 'Yarım, Çeyrek’e bağlı', link: 'Çeyrek’i ayarla ›' },
  besli: { baslik: 'Beşli, Ata’ya bağlı', link: 'Ata’yı ayarla ›' },
};

export const isMilyemli = (id: string): id is MilyemliId => MILYEMLI.includes(id as MilyemliId);
/** Whether the coin can be bound; `bagliMi` says whether it is. */
export const isBindable = (id: string): id is BagliId => Object.hasOwn(BAG, id);

/** A record with one value for each product. */
export const perProduct = <T>(value: (id: UrunId) => T) =>
  Object.fromEntries(SIRA.map((id) => [id, value(id)])) as Record<UrunId, T>;

export const KAYNAK_ADIMLARI: readonly number[] = [1, 5, 10];
/** Times the has step: how far the source must move before the rounded has follows. 0 is off. */
export const HAS_ESIK_ORANLARI: readonly number[] = [0, 0.75, 1];

export const VARSAYILAN_NOT14 = 'Marka ve özel takılar hariç, işçilik dahil';
