import type { PlainRecord } from '@/core/base/readers';
import type { Ground } from '../base/ground';
import { Prices } from '../prices/prices';
import { RateBoard } from '../rates/board';
import { type Costs, MARKET, type QuoteRule } from './demo';

const MINUTE_MS = 60_000;
/** How old the quotes already are when the market falls silent. */
const SILENT_MS = 12 * MINUTE_MS;
/** Age at the start of what the market seldom quotes. */
const SELDOM_MS = 47 * MINUTE_MS;

interface Quote {
  alis: number;
  satis: number;
  acilis: number;
  yuksek: number;
  dusuk: number;
  at: number;
}

const rounded = (value: number, decimals: number) => Number(value.toFixed(decimals));

/** The live market that the chamber passes on to its jewelers. */
export class MarketBoard {
  /** Answers as an older server does: one plain list. */
  olderServer = false;
  /** Answers without a single quote. */
  empty = false;
  /** Refuses every account with these words. */
  refusal: string | null = null;
  #silentSince: number | null = null;
  readonly #quotes = new Map<string, Quote>();
  readonly #now: () => number;
  readonly #costs: () => Costs;

  constructor({ now, use }: Ground) {
    this.#now = now;
    const rates = use(RateBoard);
    this.#costs = () => ({ gold: use(Prices).board.pureGram, of: (code) => rates.mid(`${code}TRY`) });
    const start = this.#costs();
    const rules = MARKET.flatMap(({ quotes }) => quotes);
    for (const [i, rule] of rules.entries()) {
      const price = rule.worth(start);
      const satis = rounded(price * (1 + rule.spread), rule.ondalik);
      // The day so far: some opened lower, some higher, one where it stands now.
      const acilis = rounded(satis * (1 - 0.006 * Math.sin(i * 1.3)), rule.ondalik);
      this.#quotes.set(rule.id, {
        alis: rounded(price * (1 - rule.spread), rule.ondalik),
        satis,
        acilis,
        yuksek: rounded(Math.max(satis, acilis) * 1.0021, rule.ondalik),
        dusuk: rounded(Math.min(satis, acilis) * 0.9974, rule.ondalik),
        at: now() - (rule.pace === 0 ? SELDOM_MS : 0),
      });
    }
  }

  get isSilent() {
    return this.#silentSince !== null;
  }

  /** No new quotes come in; the last ones grow old. */
  sustur(silent = true) {
    this.#silentSince = silent ? this.#now() - SILENT_MS : null;
    if (!silent) this.move(1);
  }

  duzelt() {
    this.olderServer = this.empty = false;
    this.refusal = null;
    this.sustur(false);
  }

  /** The market quotes anew, each item at its own pace unless one is given. */
  move(pace?: number) {
    if (this.isSilent) return;
    const costs = this.#costs();
    for (const rule of MARKET.flatMap(({ quotes }) => quotes)) {
      if (rule.pace === 0 || Math.random() >= (pace ?? rule.pace)) continue;
      const price = rule.worth(costs);
      this.kote(rule.id, { alis: price * (1 - rule.spread), satis: price * (1 + rule.spread) });
    }
  }

  /** Quotes one item by hand: `kote('USDTRY', { satis: 47.1 })`. */
  kote(id: string, prices: Partial<Pick<Quote, 'alis' | 'satis'>>) {
    const old = this.#quotes.get(id);
    const rule = MARKET.flatMap(({ quotes }) => quotes).find((each) => each.id === id);
    if (!old || !rule) throw new Error(`No such quote: ${id}`);
    const alis = rounded(prices.alis ?? old.alis, rule.ondalik);
    const satis = rounded(prices.satis ?? old.satis, rule.ondalik);
    const [yuksek, dusuk] = [Math.max(old.yuksek, satis), Math.min(old.dusuk, satis)];
    this.#quotes.set(id, { ...old, alis, satis, yuksek, dusuk, at: this.#now() });
  }

  #row({ id, ad, alt, birim, ondalik }: QuoteRule): PlainRecord[] {
    const quote = this.#quotes.get(id);
    if (!quote) return [];
    const { at: quotedAt, ...prices } = quote;
    const at = Math.min(quotedAt, this.#silentSince ?? quotedAt);
    const degisim = prices.satis - prices.acilis;
    return [
      {
        ...{ id, ad, alt, birim, ondalik, ...prices },
        degisim: rounded(degisim, ondalik),
        degisimYuzde: rounded((degisim / prices.acilis) * 100, 2),
        updatedAt: new Date(at).toISOString(),
        yasSn: Math.round((this.#now() - at) / 1000),
      },
    ];
  }

  document(): PlainRecord {
    const gruplar = MARKET.map(({ id, ad, quotes }) => ({
      id,
      ad,
      kalemler: this.empty ? [] : quotes.flatMap((rule) => this.#row(rule)),
    }));
    const at = this.#silentSince ?? Math.max(...[...this.#quotes.values()].map((quote) => quote.at));
    return {
      updatedAt: new Date(at).toISOString(),
      yasSn: Math.round((this.#now() - at) / 1000),
      not: 'Serbest piyasa',
      ...(this.olderServer ? { kalemler: gruplar.flatMap(({ kalemler }) => kalemler) } : { gruplar }),
    };
  }
}
