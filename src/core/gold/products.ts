import type { BagliId, HasCifti, MilyemliId, UrunId } from './types';

export const SIRA: readonly UrunId[] = ['a24', 'a22', 'a14', 'ceyrek', 'yarim', 'ata', 'besli', 'gram'];
export const MILYEMLI: readonly MilyemliId[] = ['a22', 'ceyrek', 'yarim', 'ata', 'besli', 'gram'];
/** The order in which the keypad goes from product to product. */
export const GUNLUK: readonly MilyemliId[] = ['ceyrek', 'yarim', 'ata', 'besli', 'a22', 'gram'];
export const KART_SIRA: readonly MilyemliId[] = ['ceyrek', 'ata', 'a22', 'gram'];

export const AD: Readonly<Record<UrunId, string>> = {
  a24: '24 Ayar',
  a22: '22 Ayar',
  a14: '14 Ayar',
  ceyrek: 'Çeyrek',
  yarim: 'Yarım',
  ata: 'Ata',
  besli: 'Beşli',
  gram: '24 Ayar 1 Gram',
};

/** The products' codes on the price board. */
export const YAYIN_ID = {
  a24: '24_AYAR',
  a22: '22_AYAR',
  a14: '14_AYAR',
  ceyrek: 'CEYREK',
  yarim: 'YARIM',
  ata: 'ATA',
  besli: 'BESLI',
  gram: 'GRAM_24',
} as const satisfies Record<UrunId, string>;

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

/** The steps on which the chamber's own list stands. */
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

export const VARSAYILAN_NOT14 = 'Marka ve özel takılar hariç, işçilik dahil';
