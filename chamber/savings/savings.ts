import type { Ground } from '../base/ground';
import { ChamberInfo } from '../info/info';
import { Prices } from '../prices/prices';

export const NISAB = 80.18;

/** Gaps in the board, and the nisab. */
export class Savings {
  readonly #info: ChamberInfo;
  readonly #prices: Prices;

  constructor({ use }: Ground) {
    this.#info = use(ChamberInfo);
    this.#prices = use(Prices);
  }

  /** Published unchecked; undefined takes the field away. */
  nisap(nisapGram: unknown) {
    this.#info.change('mobil', { nisapGram });
  }

  /** Exactly these products go out without a buy price. */
  alisYok(ids: readonly string[]) {
    this.#prices.board.withoutBuy = ids;
    this.#prices.fiyatYayinla();
  }

  /** Exactly these products are left off the board. */
  urunYok(ids: readonly string[]) {
    this.#prices.board.missing = ids;
    this.#prices.fiyatYayinla();
  }

  duzelt() {
    const { withoutBuy, missing } = this.#prices.board;
    if (withoutBuy.length > 0) this.alisYok([]);
    if (missing.length > 0) this.urunYok([]);
    this.nisap(NISAB);
  }
}
