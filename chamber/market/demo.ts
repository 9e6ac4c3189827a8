// The demo market's quotes. Each is worked out from what gold, silver and the currencies cost at the moment.
import { GRAMS_IN_OUNCE } from '../rates/demo';

export interface Costs {
  /** Lira for a gram of pure gold. */
  gold: number;
  /** Lira for one unit of a currency ("USD") or a gram of silver ("GUMUS"). */
  of: (code: string) => number;
}

/**
 * One item of the market. The board calls `worth` with the costs of the moment, moves the result
 * down and up by `spread`, and rounds both to `ondalik` decimals. At a price of 40 and a spread of
 * 0.0008, it buys at 39.968 and sells at 40.032.
 */
export interface QuoteRule {
  id: string;
  ad: string;
  alt: string;
  birim: string;
  ondalik: number;
  /**
   * Must stay a function of the costs: the board calls it again at each requote, so a price worked
   * out beforehand would never follow the rates.
   */
  worth: (costs: Costs) => number;
  /** Half the distance between buying and selling, as a share of the price. */
  spread: number;
  /** How often the market quotes it anew: 1 is at every move, 0 never again. */
  pace: number;
}

interface QuoteGroup {
  id: string;
  ad: string;
  quotes: QuoteRule[];
}

type Rest = Partial<Pick<QuoteRule, 'alt' | 'spread' | 'pace'>>;

/**
 * `rest` is spread last, so what it names replaces the defaults for `alt`, `spread` and `pace`;
 * the `Rest` type keeps it from touching anything else.
 */
const quote = (
  id: string,
  ad: string,
  birim: string,
  ondalik: number,
  worth: QuoteRule['worth'],
  rest: Rest = {},
): QuoteRule => ({ id, ad, alt: '', birim, ondalik, worth, spread: 0.0015, pace: 0.8, ...rest });

/**
 * With pure gold at 4000, 22 karat is worth 4000 * 0.916 = 3664, bought at 3649.34 and sold at
 * 3678.66.
 */
const alloy = (karat: number, share: number) =>
  quote(`${karat}AYAR`, `${karat} Ayar`, '₺/gr', 2, ({ gold }) => gold * share, {
    alt: 'hurda, gram',
    spread: 0.004,
    pace: 0.5,
  });

/**
 * `grams` is the pure gold the price is based on, and prices are rounded to whole lira.
 */
const coin = (id: string, ad: string, grams: number, alt = 'yeni tarihli') =>
  quote(id, ad, '₺', 0, ({ gold }) => gold * grams, { alt, spread: 0.006, pace: 0.4 });

/**
 * The id is the code followed by TRY, the same form in which the board asks for the rate.
 */
const currency = (code: string, ad: string) =>
  quote(`${code}TRY`, ad, '₺', 4, ({ of }) => of(code), { alt: 'serbest piyasa', spread: 0.0008, pace: 1 });

/**
 * Takes a price per gram and gives the price per ounce, hence the multiplication.
 */
const inOunces = (grams: number) => grams * GRAMS_IN_OUNCE;

/**
 * Ids must be unique across all groups, because the board flattens them and keeps its quotes by
 * id. Order matters too: an item's position shapes its opening price, and the market test expects
 * the groups in this sequence.
 */
export const MARKET: readonly QuoteGroup[] = [
  {
    id: 'altin',
    ad: 'Altın',
    quotes: [
      quote('HAS', 'Has Altın', '₺/gr', 2, ({ gold }) => gold, { alt: 'gram', pace: 1 }),
      quote('KILO', 'Kilo Altın', '₺/kg', 0, ({ gold }) => gold * 1000, { alt: 'külçe, 995' }),
      quote('XAUUSD', 'Ons Altın', '$/ons', 2, ({ gold, of }) => inOunces(gold) / of('USD'), {
        alt: 'dolar / ons',
        spread: 0.0001,
        pace: 1,
      }),
    ],
  },
  { id: 'ayar', ad: 'Ayar', quotes: [alloy(22, 0.916), alloy(18, 0.75), alloy(14, 0.585)] },
  {
    id: 'sarrafiye',
    ad: 'Sarrafiye',
    quotes: [
      coin('CEYREK_YENI', 'Çeyrek', 1.636),
      coin('CEYREK_ESKI', 'Çeyrek', 1.622, 'eski tarihli'),
      coin('YARIM_YENI', 'Yarım', 3.272),
      coin('TAM_YENI', 'Tam', 6.52),
      coin('ATA_YENI', 'Ata Lira', 6.73),
      coin('ATA5_YENI', 'Ata Beşli', 33.5),
    ],
  },
  {
    id: 'doviz',
    ad: 'Döviz',
    quotes: [
      currency('USD', 'Dolar'),
      currency('EUR', 'Euro'),
      currency('GBP', 'Sterlin'),
      currency('CHF', 'Frank'),
      currency('SAR', 'Riyal'),
      quote('EURUSD', 'Euro / Dolar', 'parite', 4, ({ of }) => of('EUR') / of('USD'), { spread: 0.0001 }),
    ],
  },
  {
    id: 'metal',
    ad: 'Gümüş ve metaller',
    quotes: [
      quote('GUMUSTRY', 'Gümüş', '₺/gr', 2, ({ of }) => of('GUMUS'), { spread: 0.008 }),
      quote('XAGUSD', 'Ons Gümüş', '$/ons', 3, ({ of }) => inOunces(of('GUMUS')) / of('USD'), {
        alt: 'dolar / ons',
      }),
      quote('XPTUSD', 'Platin', '$/ons', 2, ({ gold, of }) => (inOunces(gold) / of('USD')) * 0.38, {
        alt: 'dolar / ons',
      }),
      quote('XAUXAG', 'Altın / Gümüş', 'oran', 2, ({ gold, of }) => gold / of('GUMUS'), { spread: 0 }),
    ],
  },
  {
    id: 'diger',
    ad: 'Diğer',
    quotes: [
      quote('USDKG', 'Dolar / Kilo', '$', 0, ({ gold, of }) => (gold * 1000) / of('USD')),
      quote('KWDTRY', 'Kuveyt Dinarı', '₺', 3, ({ of }) => of('USD') * 3.26, { spread: 0.01, pace: 0 }),
      quote('AEDTRY', 'Dirhem', '₺', 3, ({ of }) => of('USD') / 3.6725, { spread: 0.01, pace: 0 }),
    ],
  },
];
