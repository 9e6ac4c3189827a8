import { DAY_MS, TR_OFFSET_MS, trTakvimGunu, turkishClock, turkishDayNumber } from '@/core/base/clock';
import type { Ground } from '../base/ground';
import type { PriceBoard } from '../prices/board';
import { Prices } from '../prices/prices';
import { RateBoard } from '../rates/board';
import { RATES } from '../rates/demo';
import { CLOSES_MIN, closingBoard, dayPrices, HISTORY_DAYS, pastBoards, recordedDays } from './demo';

const MINUTE_MS = 60_000;
/** The market ticks every few seconds; not every tick is worth a record. */
const TICK_GAP_MS = 3 * MINUTE_MS;

interface Board {
  at: number;
  prices: ReturnType<PriceBoard['rows']>;
}

/** The moment at which a Turkish day begins, by the day's number. */
const startOf = (day: number) => day * DAY_MS - TR_OFFSET_MS;

/** What the chamber remembers of its prices: the boards it has published, and a made-up past before them. */
export class History {
  /** No board of any day is on record. */
  empty = false;
  /** A row without a title stands in every board of the day before yesterday, and in yesterday's first. */
  brokenRow = false;
  /** The currency that has no records. */
  missingRate: string | null = null;
  /** By the number of their Turkish day. */
  readonly #published = new Map<number, Board[]>();
  readonly #now: () => number;
  /** The day of the start. The made-up past is counted from here: no midnight moves it. */
  readonly #firstDay: number;
  readonly #prices: Prices;
  readonly #rates: RateBoard;

  constructor({ now, use }: Ground) {
    this.#now = now;
    this.#prices = use(Prices);
    this.#rates = use(RateBoard);
    const today = turkishDayNumber(now());
    this.#firstDay = today;
    const morning = dayPrices(0, (now() - startOf(today)) / MINUTE_MS - 1, this.#prices.board.pureGram);
    this.#published.set(
      today,
      morning.map((board) => this.#madeUp(0, board)),
    );
    this.#record(false);
    this.#prices.events.on('published', ({ isTick }) => this.#record(isTick));
  }

  #record(isTick: boolean) {
    const { board } = this.#prices;
    if (board.publication.durum !== 'acik') return;
    const at = this.#now();
    const boards = this.#published.get(turkishDayNumber(at)) ?? [];
    const last = boards.at(-1);
    if (isTick && last && at - last.at < TICK_GAP_MS) return;
    this.#published.set(turkishDayNumber(at), [...boards, { at, prices: board.rows() }]);
  }

  /** The boards of one Turkish day, in their order. */
  entries(date: string) {
    const daysAgo = (Date.parse(trTakvimGunu(this.#now())) - Date.parse(date)) / DAY_MS;
    if (this.empty || !Number.isInteger(daysAgo) || daysAgo < 0 || daysAgo >= HISTORY_DAYS) return [];
    const boards =
      this.#published.get(this.#day(daysAgo)) ??
      (this.#age(daysAgo) <= 0
        ? []
        : pastBoards(this.#age(daysAgo)).map((board) => this.#madeUp(daysAgo, board)));
    return boards.map((board, i) => this.#entry(daysAgo, board, daysAgo === 2 || (daysAgo === 1 && i === 0)));
  }

  /** The last boards of so many days, today's so far included, oldest first. */
  closings(days: number) {
    if (this.empty) return [];
    return countDown(days).map((daysAgo) => {
      const board =
        daysAgo === 0 ? { at: this.#now(), prices: this.#prices.board.rows() } : this.#closing(daysAgo);
      return { date: this.#date(daysAgo), ...this.#entry(daysAgo, board, daysAgo === 2) };
    });
  }

  /** Yesterday's last board, and those on record for today in their order. */
  sinceYesterday() {
    const today = this.#published.get(this.#day(0)) ?? [];
    return { yesterday: this.#closing(1).prices, today: today.map(({ prices }) => prices) };
  }

  /** A currency's closings of so many days, today's so far included; null for a code without records. */
  rateClosings(code: string, days: number) {
    if (!Object.hasOwn(RATES, code) || code === this.missingRate) return null;
    const first = recordedDays(code);
    return {
      bugun: this.#date(0),
      baslangic: this.empty ? null : this.#date(first),
      data: countDown(this.empty ? 0 : Math.min(days, first + 1)).map((daysAgo) => ({
        date: this.#date(daysAgo),
        ...this.#rates.closing(code, daysAgo),
      })),
    };
  }

  duzelt() {
    this.empty = this.brokenRow = false;
    this.missingRate = null;
  }

  #day = (daysAgo: number) => turkishDayNumber(this.#now()) - daysAgo;

  #date = (daysAgo: number) => trTakvimGunu(startOf(this.#day(daysAgo)));

  /** How long before the start a day was. */
  #age = (daysAgo: number) => this.#firstDay - this.#day(daysAgo);

  #closing(daysAgo: number): Board {
    const last = this.#published.get(this.#day(daysAgo))?.at(-1);
    if (last) return last;
    const age = this.#age(daysAgo);
    // Since the start a day without a board closed as the one before it.
    const { prices } = age > 0 ? closingBoard(age) : this.#closing(daysAgo + 1);
    return this.#madeUp(daysAgo, { minute: CLOSES_MIN, prices });
  }

  #madeUp(daysAgo: number, { minute, prices }: { minute: number; prices: Board['prices'] }): Board {
    return { at: startOf(this.#day(daysAgo)) + minute * MINUTE_MS, prices };
  }

  /** Every other day has bare Turkish times; the rest have whole moments. */
  #entry(daysAgo: number, { at, prices }: Board, breakable: boolean) {
    return {
      time: daysAgo % 2 === 1 ? turkishClock(at).saat : new Date(at).toISOString(),
      prices: this.brokenRow && breakable ? [...prices, { id: 'BOZUK', sell: 1 }] : prices,
    };
  }
}

const countDown = (count: number) => Array.from({ length: count }, (_, i) => count - 1 - i);
