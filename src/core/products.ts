// The gold products of the price board, in its order. A new product is a line here; the type check then leads to what must
// be decided for it. Currencies and silver are in `core/rates` and `core/bill/products`.

interface Product {
  ad: string;
  /** Its name in the price rules. */
  kural: string;
  /** Weight and fineness of one piece, or of one gram. */
  gr: number;
  milyem: number;
  sikke?: true;
  /** Sold by weight: its price is that of a gram. */
  gramla?: true;
  /** How many lira a − or + moves its closed-hours spread. */
  makasAdimi: number;
}

export const PRODUCTS = {
  '24_AYAR': { ad: '24 Ayar', kural: 'a24', gr: 1, milyem: 0.995, gramla: true, makasAdimi: 10 },
  '22_AYAR': { ad: '22 Ayar', kural: 'a22', gr: 1, milyem: 0.916, gramla: true, makasAdimi: 10 },
  '14_AYAR': { ad: '14 Ayar', kural: 'a14', gr: 1, milyem: 0.585, gramla: true, makasAdimi: 10 },
  BESLI: { ad: 'Beşli', kural: 'besli', gr: 36.08, milyem: 0.916, sikke: true, makasAdimi: 250 },
  ATA: { ad: 'Ata', kural: 'ata', gr: 7.216, milyem: 0.916, sikke: true, makasAdimi: 100 },
  YARIM: { ad: 'Yarım', kural: 'yarim', gr: 3.508, milyem: 0.916, sikke: true, makasAdimi: 50 },
  CEYREK: { ad: 'Çeyrek', kural: 'ceyrek', gr: 1.754, milyem: 0.916, sikke: true, makasAdimi: 50 },
  GRAM_24: { ad: '24 Ayar 1 Gram', kural: 'gram', gr: 1, milyem: 0.995, makasAdimi: 10 },
} as const satisfies Record<string, Product>;

export type ProductCode = keyof typeof PRODUCTS;
export type RuleId = (typeof PRODUCTS)[ProductCode]['kural'];

export const PRODUCT_CODES = Object.keys(PRODUCTS) as ProductCode[];

const table: Readonly<Record<ProductCode, Product>> = PRODUCTS;

/** One value for each product, by its code. */
export const perCode = <T>(value: (product: Product) => T) =>
  Object.fromEntries(PRODUCT_CODES.map((code) => [code, value(table[code])])) as Record<ProductCode, T>;

/** The largest coin first, as on the board. */
export const COINS = PRODUCT_CODES.filter((code) => table[code].sikke);
export const SMALL_COINS_FIRST = [...COINS].reverse();
