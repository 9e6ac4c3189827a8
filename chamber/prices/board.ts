import { trTakvimGunu } from '@/core/base/clock';
import type { FiyatBelgesi } from '@/core/feed/types';
import { type PriceRow, PURE_GRAM, pricesAt } from './demo';
import { type Publication, publicationRecord } from './publication';

export type PriceChanges = Record<string, { title?: string; buy?: number | string | null; sell?: number }>;

/** The chamber's price board: what the products cost now and whether it is published. */
export class PriceBoard {
  /** What the schedule last said. */
  publication: Publication = { durum: 'acik' };
  /** Marks the prices as stale. */
  stale = false;
  kaynak = 'oda';
  /** Products that go out without a buy price, and those that don't go out at all. */
  withoutBuy: readonly string[] = [];
  missing: readonly string[] = [];
  #pureGram = PURE_GRAM;
  /** What was set by hand. Numbers are kept as a distance from the rule, so that they move with the market. */
  readonly #byHand = new Map<string, Partial<FiyatBelgesi['prices'][number]>>();
  #updatedAt: number;
  #changedAt: number;
  #writtenDay: string;
  readonly #now: () => number;

  constructor(now: () => number) {
    this.#now = now;
    this.#updatedAt = this.#changedAt = now();
    this.#writtenDay = trTakvimGunu(now());
  }

  get pureGram() {
    return this.#pureGram;
  }

  rows(): FiyatBelgesi['prices'] {
    const rules = pricesAt(this.#pureGram);
    const added = [...this.#byHand.keys()].filter((id) => !rules.some((row) => row.id === id));
    const blank = (id: string): PriceRow => ({ id, title: id, buy: null, sell: 0 });
    return [...rules, ...added.map(blank)].map((row) => {
      const { title = row.title, buy, sell } = this.#byHand.get(row.id) ?? {};
      return {
        id: row.id,
        title,
        buy: buy === undefined ? row.buy : typeof buy === 'number' ? (row.buy ?? 0) + buy : buy,
        sell: row.sell + (sell ?? 0),
      };
    });
  }

  /** Sets prices by hand. */
  change(changes: PriceChanges) {
    const rules = pricesAt(this.#pureGram);
    for (const [id, { title, buy, sell }] of Object.entries(changes)) {
      const rule = rules.find((row) => row.id === id);
      this.#byHand.set(id, {
        ...this.#byHand.get(id),
        ...(title === undefined ? {} : { title }),
        ...(buy === undefined ? {} : { buy: typeof buy === 'number' ? buy - (rule?.buy ?? 0) : buy }),
        ...(sell === undefined ? {} : { sell: sell - (rule?.sell ?? 0) }),
      });
    }
    this.touch(true);
  }

  /** Every product moves with the pure gram. */
  moveTo(pureGram: number) {
    const before = JSON.stringify(this.rows());
    this.#pureGram = pureGram;
    this.touch(JSON.stringify(this.rows()) !== before);
  }

  /** The board is written now; `changed` when a price is another one than before. */
  touch(changed = false) {
    this.#updatedAt = Math.max(this.#now(), this.#updatedAt);
    if (changed) this.#changedAt = this.#updatedAt;
    this.#writtenDay = trTakvimGunu(this.#now());
  }

  /** True when a Turkish midnight has passed since the board was written. */
  get isOfAnotherDay(): boolean {
    return this.#writtenDay !== trTakvimGunu(this.#now());
  }

  document(): FiyatBelgesi {
    const closed = this.publication.durum === 'kapali';
    return {
      prices: this.rows()
        .filter(({ id }) => !this.missing.includes(id))
        .map((row) => (this.withoutBuy.includes(row.id) ? { ...row, buy: null } : row)),
      updatedAt: new Date(this.#updatedAt).toISOString(),
      degisimAt: new Date(this.#changedAt).toISOString(),
      mode: closed ? 'closed' : 'live',
      modeText: closed ? 'KAPALI' : 'CANLI',
      kaynak: this.kaynak,
      yayin: publicationRecord(this.publication, this.#now()),
      eski: this.stale,
    };
  }
}
