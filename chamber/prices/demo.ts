// The chamber's eight products. Everything follows from one number, the price of a gram of pure gold.

interface ProductRule {
  id: string;
  title: string;
  /** Grams of pure gold that a piece (or a gram of the alloy) is worth, as a sell and as a buy price. */
  sell: number;
  buy: number | null;
  /** Prices are written in steps of this many lira. */
  step: number;
}

/** Lira for a gram of pure gold when the demo starts. */
export const PURE_GRAM = 6480;

const PRODUCTS: readonly ProductRule[] = [
  { id: '24_AYAR', title: '24 Ayar Has Altın', sell: 1.004, buy: 0.994, step: 1 },
  { id: '22_AYAR', title: '22 Ayar Bilezik', sell: 0.947, buy: 0.909, step: 1 },
  { id: '14_AYAR', title: '14 Ayar', sell: 0.738, buy: null, step: 1 },
  { id: 'BESLI', title: 'Beşli', sell: 33.96, buy: 33.16, step: 10 },
  { id: 'ATA', title: 'Ata Lira', sell: 6.815, buy: 6.655, step: 5 },
  { id: 'YARIM', title: 'Yarım Altın', sell: 3.334, buy: 3.238, step: 5 },
  { id: 'CEYREK', title: 'Çeyrek Altın', sell: 1.667, buy: 1.619, step: 5 },
  { id: 'GRAM_24', title: 'Gram Altın', sell: 1.019, buy: 0.991, step: 1 },
];

const inSteps = (amount: number, step: number) => Math.round(amount / step) * step;

export interface PriceRow {
  id: string;
  title: string;
  buy: number | null;
  sell: number;
}

export const pricesAt = (pureGram: number): PriceRow[] =>
  PRODUCTS.map(({ id, title, sell, buy, step }) => ({
    id,
    title,
    buy: buy === null ? null : inSteps(pureGram * buy, step),
    sell: inSteps(pureGram * sell, step),
  }));
