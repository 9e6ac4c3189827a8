import type { FiyatKaynagi } from '@/core/feed/types';
import { gecerlilik } from '@/core/gold/checks';
import { SIRA, YAYIN_ID } from '@/core/gold/products';
import type { FiyatKurali, FiyatTablosu, HasCifti } from '@/core/gold/types';
import type { Ground } from '../base/ground';
import type { Rows, Supply } from '../prices/board';
import { pricesAt } from '../prices/demo';
import { Prices } from '../prices/prices';
import { rowsByRules, tableOf } from '../prices/tables';
import { RuleBook } from './book';
import { LiveHas, SILENCE_S } from './has';

export const DEMO_WARNINGS = [
  { kod: 'ters', tur: 'k', metin: 'Çeyrek altının alışı satışından yüksek görünüyor' },
  { kod: 'sapma', tur: 's', metin: 'Gram altın piyasadan %1,8 uzak' },
  { kod: 'sapma', tur: 's', metin: 'Ata lira piyasadan %2,1 uzak' },
];

export const SOURCE_NAMES: Record<FiyatKaynagi, string> = {
  oda: 'Oda',
  kendi: 'Kendi kaynağımız',
  manuel: 'Manuel',
};

/** The own list; the chamber's proportions where there are no rules, and null where they give no sound list at this has. */
export function ownRows(kural: FiyatKurali | null, ham: HasCifti): Rows | null {
  if (!kural) return pricesAt(ham.satis);
  return gecerlilik(kural, ham) ? null : rowsByRules(kural, ham);
}

/** Where the gold prices come from: the chamber's list, the rules at the live has, or the rules at a typed one. */
export class PriceSource {
  warnings: typeof DEMO_WARNINGS = [];
  readonly has: LiveHas;
  /** The has that was last typed; kept when the source is another one. */
  manual: { ham: HasCifti; at: number } | null = null;
  #mod: FiyatKaynagi = 'oda';
  /** The last list of a chamber's service that has stopped answering. */
  #lostList: { rows: Rows; at: number } | null = null;
  #gramBeforeJumps: number | null = null;
  readonly #prices: Prices;
  readonly #book: RuleBook;
  readonly #now: () => number;

  constructor({ use, now }: Ground) {
    this.#prices = use(Prices);
    this.has = use(LiveHas);
    this.#book = use(RuleBook);
    this.#now = now;
    this.#prices.supply = () => this.#supply();
  }

  get mod() {
    return this.#mod;
  }

  get piyasaAcik(): boolean {
    return !this.#prices.schedule.isClosed(this.#now());
  }

  get onAir(): FiyatTablosu {
    return tableOf(this.#prices.board.rows());
  }

  get chamberList() {
    const { rows = this.#prices.board.chamberList(), at = this.#now() } = this.#lostList ?? {};
    return { table: tableOf(rows), at, isArriving: this.#lostList === null };
  }

  /** The has that the rules price with now. */
  get hasInForce(): HasCifti | null {
    return this.#mod === 'manuel' ? (this.manual?.ham ?? null) : this.has.hamEsikli;
  }

  /** The has that a rule set would price with once it is stored: another step starts from the source again. */
  hasFor({ kaynakAdim }: FiyatKurali): HasCifti | null {
    const keepsStep = kaynakAdim === this.#book.kural?.kaynakAdim;
    return keepsStep || this.#mod === 'manuel' ? this.hasInForce : this.has.ham;
  }

  #supply(): Supply {
    const kaynak = this.#mod;
    if (kaynak === 'oda' && !this.#lostList) return { kaynak };
    const ham = this.hasInForce;
    const rows = kaynak === 'oda' ? this.#lostList?.rows : ham && ownRows(this.#book.usable, ham);
    return { kaynak, rows: rows ?? this.#prices.board.rows(), ...(this.#isSilent && { eski: true }) };
  }

  /** What stands on the board is no price of now. A typed has is one until it is typed anew. */
  get #isSilent(): boolean {
    if (this.#mod === 'manuel') return false;
    if (this.#mod === 'kendi') return this.has.isSilent || this.ruleFault !== null;
    return this.#lostList !== null && this.#now() - this.#lostList.at > SILENCE_S * 1000;
  }

  /** Why the rules on air give no sound list at the has of now. The last good one then stays. */
  get ruleFault(): string | null {
    const [kural, ham] = [this.#book.usable, this.hasInForce];
    return this.#mod !== 'oda' && kural && ham ? gecerlilik(kural, ham) : null;
  }

  /** Puts a source on air, unasked and unrecorded; "manuel" with the given has, else the last typed or the live one. */
  putOnAir(mod: FiyatKaynagi, ham = this.manual?.ham ?? this.has.ham) {
    if (mod === 'manuel' && ham) this.manual = { ham, at: this.#now() };
    this.#mod = mod;
    // Before the hours count again, or a typed price would stand as the closing one all night.
    this.#prices.followSource();
    this.#prices.schedule.ignoresHours = mod === 'manuel';
    this.#prices.followClock();
  }

  followClock() {
    this.has.followClock();
    this.#prices.followSource(true);
  }

  /** The market moves by a share at once (0.01 is 1 % up), and the rounded has doesn't wait for its minute. */
  jump(share: number) {
    const { board } = this.#prices;
    this.#gramBeforeJumps ??= board.pureGram;
    this.#moveTo(board.pureGram * (1 + share));
  }

  #moveTo(pureGram: number) {
    this.#prices.board.moveTo(pureGram);
    this.has.take();
    this.#prices.publish();
  }

  loseChamberList(isLost = true) {
    this.#lostList = isLost
      ? (this.#lostList ?? { rows: this.#prices.board.chamberList(), at: this.#now() })
      : null;
    this.#prices.followSource();
  }

  /** The chamber's list becomes what the own one is now. */
  matchChamberList() {
    if (!this.has.hamEsikli) return;
    const rows = ownRows(this.#book.usable, this.has.hamEsikli);
    if (!rows) return;
    const own = tableOf(rows);
    const changes = SIRA.map((id) => [YAYIN_ID[id], { buy: own[id].alis, sell: own[id].satis }]);
    this.#prices.fiyatYayinla(Object.fromEntries(changes));
  }

  duzelt() {
    this.warnings = [];
    this.manual = this.#lostList = null;
    this.has.duzelt();
    this.putOnAir('oda');
    if (this.#gramBeforeJumps !== null) this.#moveTo(this.#gramBeforeJumps);
    this.#gramBeforeJumps = null;
  }
}
