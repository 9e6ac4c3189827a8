/** The side of a line, seen from the shop: it sells to the customer, or buys from them. */
export type Yon = 'satis' | 'alis';

/** Treats in lira per unit, added to the official price of that side; either sign. */
export type IkramTablosu = Record<string, { satis: number; alis: number }>;

/** One line of a counter bill. Fields that do not apply are absent. */
export interface HesapKalemi {
  id: string;
  /** Product code, or `NAKIT_KOD` on a payment line. */
  kod: string;
  /** Product name; on a payment line the kind of payment. */
  ad: string;
  /** Grams, pieces or currency units; on a payment line the amount in lira. */
  miktar: number;
  birimAd: 'gr' | 'adet' | '';
  /** On a payment line "alis" is money received from the customer. */
  yon: Yon;
  birim: number;
  tutar: number;
  /** The moment of its price, in ms. */
  an?: number;
  /** Official price of the line's side when it was priced. */
  resmi?: number;
  /** Official price of the other side. */
  karsi?: number | null;
  /** The treat inside `birim`, per unit. */
  ikram?: number;
  /** The unit price was typed, or there is no official one to follow. */
  elle: boolean;
  doviz?: true;
  gumus?: true;
  /** Priced at the business's own closed-hours price. */
  taban?: 'isletme';
  /** Pure gold in grams. */
  has?: number;
  /** Estimated profit against the other side's official price. */
  kazanc?: number;
  nakit?: true;
}

export interface HesapOzeti {
  satisToplam: number;
  alisToplam: number;
  nakitAlinan: number;
  nakitVerilen: number;
  /** Positive: the customer pays. Negative: the shop pays the customer. */
  net: number;
  hasVer: number;
  hasAl: number;
  kazanc: number | null;
  /** Positive: the customer gained. */
  ikramToplam: number;
  ikramliKalem: number;
}
