import { trTakvimGunu } from '@/core/base/clock';
import { esit } from '@/core/base/equal';
import { finiteNumber } from '@/core/base/readers';
import type { FiyatBelgesi, FiyatKaynagi } from '@/core/feed/types';
import { type PriceRow, PURE_GRAM, pricesAt } from './demo';
import { type Publication, publicationRecord } from './publication';

export type PriceChanges = Record<string, { title?: string; buy?: number | string | null; sell?: number }>;

export type Rows = FiyatBelgesi['prices'];

/** What a source puts on the board. Without `rows` it is the chamber's list, as that moves. */
export interface Supply {
  kaynak: FiyatKaynagi;
  rows?: Rows;
  /** The source is silent: these are its last prices. */
  eski?: true;
}

const amounts = (rows: Rows) => rows.map(({ id, buy, sell }) => [id, finiteNumber(buy), sell]);

/** The chamber's price board: what the products cost now and whether it is published. */
export class PriceBoard {
  /** What the schedule last said. */
  publication: Publication = { durum: 'acik' };
  /** Marks the prices as stale. */
  stale = false;
  /** Products that go out without a buy price, and those that don't go out at all. */
  withoutBuy: readonly string[] = [];
  missing: readonly string[] = [];
  #pureGram = PURE_GRAM;
  #supply: Supply = { kaynak: 'oda' };
  /** What was set by hand. Numbers are kept as a distance from the rule, so that they move with the market. */
  readonly #byHand = new Map<string, Partial<Rows[number]>>();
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

  /** The prices on air. */
  rows(): Rows {
    return this.#supply.rows ?? this.chamberList();
  }

  /** The chamber's own list, on air or not. */
  chamberList(): Rows {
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

  /** Puts a source's prices on the board; false when they stand there already. */
  show(supply: Supply): boolean {
    if (esit(supply, this.#supply)) return false;
    const before = amounts(this.rows());
    this.#supply = supply;
    const changed = !esit(amounts(this.rows()), before);
    // Silence makes no price newer.
    if (changed || !supply.eski) this.touch(changed);
    return true;
  }

  /** Sets prices of the chamber's list by hand. */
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
    this.touch(!this.#supply.rows);
  }

  /** The chamber's list moves with the pure gram; a board that is not published keeps its last prices. */
  moveTo(pureGram: number) {
    const before = JSON.stringify(this.rows());
    const isOpen = this.publication.durum === 'acik';
    if (!isOpen) this.#supply = { ...this.#supply, rows: this.rows() };
    this.#pureGram = pureGram;
    if (isOpen) this.touch(JSON.stringify(this.rows()) !== before);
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
    const { kaynak } = this.#supply;
    const [mode, modeText] = closed
      ? ['closed', 'KAPALI']
      : kaynak === 'manuel'
        ? ['manual', 'MANUEL']
        : ['live', 'CANLI'];
    return {
      prices: this.rows()
        .filter(({ id }) => !this.missing.includes(id))
        .map((row) => (this.withoutBuy.includes(row.id) ? { ...row, buy: null } : row)),
      updatedAt: new Date(this.#updatedAt).toISOString(),
      degisimAt: new Date(this.#changedAt).toISOString(),
      mode,
      modeText,
      kaynak,
      yayin: publicationRecord(this.publication, this.#now()),
      eski: this.stale || this.#supply.eski === true,
    };
  }
}
