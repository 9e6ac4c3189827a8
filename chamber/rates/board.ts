import { trAni, trTakvimGunu } from '@/core/base/clock';
import type { PlainRecord } from '@/core/base/readers';
import type { DovizKurlari } from '@/core/rates/currencies';
import type { Ground } from '../base/ground';
import { Prices } from '../prices/prices';
import { closingRate, GRAMS_IN_OUNCE, RATES } from './demo';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/** How old the rates already are when they are marked stale. */
const STALE_MS = 25 * 60_000;
/** Half the distance between buying and selling, as a share of the rate. */
const SPREAD = 0.0032;
const EDITED_SPREAD = 0.0075;
/** How far a rate may wander from where it started. */
const RANGE = 0.008;

const inThousandths = (amount: number) => Math.round(amount * 1000) / 1000;

/** The chamber's currency rates: the market's, and those it enters by hand. */
export class RateBoard {
  /** Answers as an older server does, which knows no rates entered by hand. */
  olderServer = false;
  /** The chamber has edited its spreads. */
  edited = false;
  /** Who last changed the chamber's spreads or rates. */
  lastChange: { ad: string; tur: 'admin' | 'kuyumcu'; at: string } | null = null;
  #staleSince: number | null = null;
  /** Codes entered by hand, with the moment of entry. */
  readonly #manual = new Map<string, number>();
  readonly #moved = new Map<string, number>();
  readonly #now: () => number;
  readonly #prices: Prices;

  constructor({ now, use }: Ground) {
    this.#now = now;
    this.#prices = use(Prices);
    this.duzelt();
  }

  /** As on an ordinary day. */
  duzelt() {
    this.olderServer = this.edited = false;
    this.#staleSince = this.lastChange = null;
    this.elleGir({ CADTRY: 3 / 24, JPYTRY: 1.1 });
  }

  /** How many days ago a rate was entered by hand; null for a market rate. */
  elleYasi(code: string): number | null {
    const at = this.#manual.get(code);
    return at === undefined ? null : (this.#now() - at) / DAY_MS;
  }

  /** Exactly these rates are entered by hand, so many days ago: `elleGir({ CHFTRY: 2, AUDTRY: 4 })`. */
  elleGir(ages: Record<string, number>) {
    this.#manual.clear();
    for (const [code, days] of Object.entries(ages)) this.#manual.set(code, this.#now() - days * DAY_MS);
  }

  get isStale() {
    return this.#staleSince !== null;
  }

  /** How the feed is doing, for the admin. It tries to connect again every ten minutes. */
  feed() {
    const now = this.#now();
    const dk = Math.floor((now - (this.#staleSince ?? now)) / 60_000);
    const haftaSonu = [0, 6].includes(trAni(now).haftaGunu);
    return { durgun: this.isStale, dk, haftaSonu, yenidenBaglanma: Math.floor(dk / 10) };
  }

  /** The market has not answered for a while: the rates stand still and say so. */
  eskiYap(stale = true) {
    this.#staleSince = stale ? this.#now() - STALE_MS : null;
  }

  /** The market moves a little; what is entered by hand stays. */
  move() {
    if (this.isStale) return;
    for (const code of Object.keys(RATES)) {
      const distance = this.#moved.get(code) ?? 0;
      const step = (Math.random() - 0.5) * 0.0006 - distance * 0.02;
      this.#moved.set(code, Math.max(-RANGE, Math.min(RANGE, distance + step)));
    }
  }

  /** The market jumps to these middles: `sicra({ USDTRY: 55 })`. */
  sicra(mids: Record<string, number>) {
    for (const [code, mid] of Object.entries(mids)) this.#moved.set(code, mid / closingRate(code, 0) - 1);
  }

  /** Half-way between buying and selling. */
  mid(code: string): number {
    return closingRate(code, 0) * (1 + (this.#manual.has(code) ? 0 : (this.#moved.get(code) ?? 0)));
  }

  document(): PlainRecord {
    const now = this.#now();
    const mids = Object.keys(RATES).map((code): [string, number] => [code, this.mid(code)]);
    const dollar = Object.fromEntries(mids).USDTRY ?? 1;
    const entries = [...this.#manual].map(([code, at]) => [
      code,
      { at: new Date(at).toISOString(), bayat: false },
    ]);
    return {
      kurlar: this.#quote([...mids, ['ONS', (this.#prices.board.pureGram * GRAMS_IN_OUNCE) / dollar]]),
      ...(this.olderServer ? {} : { elle: Object.fromEntries(entries) }),
      updatedAt: new Date(this.#staleSince ?? now).toISOString(),
      eski: this.isStale,
      duzenlendi: this.edited,
    };
  }

  /** Yesterday's closing at today's spreads, so that a changed spread is not taken for a moved market. */
  yesterday(): PlainRecord {
    const now = this.#now();
    const market = Object.keys(RATES).filter((code) => !this.#manual.has(code));
    return {
      bugun: trTakvimGunu(now),
      date: trTakvimGunu(now - DAY_MS),
      dunku: this.#quote(market.map((code) => [code, closingRate(code, 1)])),
    };
  }

  /** One day's closing, at today's spreads too; today's is the rate so far. */
  closing(code: string, daysAgo: number) {
    return this.#quote([[code, daysAgo === 0 ? this.mid(code) : closingRate(code, daysAgo)]])[code];
  }

  #quote(mids: [string, number][]): DovizKurlari {
    const spread = this.edited ? EDITED_SPREAD : SPREAD;
    return Object.fromEntries(
      mids.map(([code, mid]) => [
        code,
        { alis: inThousandths(mid * (1 - spread)), satis: inThousandths(mid * (1 + spread)) },
      ]),
    );
  }
}
