import { hasYuvarla, yuv } from '@/core/gold/pricing';
import { kurus } from '@/core/gold/typed-has';
import type { HasCifti } from '@/core/gold/types';
import type { Ground } from '../base/ground';
import type { PriceBoard } from '../prices/board';
import { Prices } from '../prices/prices';

const MINUTE_MS = 60_000;
const FRESH_MS = 3 * MINUTE_MS;
/** A source that has sent nothing for longer counts as silent, and its prices as old ones. */
export const SILENCE_S = 900;
const DEMO_THRESHOLD = 0.75;
export const DEFAULT_STEP = 5;

export const toKurus = (lira: number) => kurus(lira) / 100;

/** The provider's quote around a pure gram. */
export const hasAt = (pureGram: number): HasCifti => ({
  alis: toKurus(pureGram * 0.9971),
  satis: toKurus(pureGram * 1.0002),
});

/** The larger of the two sides' distances from `from`, as a share of it. */
export const hasDistance = (from: HasCifti, to: HasCifti) =>
  Math.max(Math.abs(to.alis - from.alis) / from.alis, Math.abs(to.satis - from.satis) / from.satis);

/** The own provider's has price, and the rounded one that the change threshold keeps from flickering. */
export class LiveHas {
  /** Times the step: how far the source must be from the rounded has to move it. */
  esikOrani = DEMO_THRESHOLD;
  #step = DEFAULT_STEP;
  #held: HasCifti;
  #takenAt: number;
  /** The last quote of a provider that has fallen silent; `ham` is null when there never was one. */
  #last: { ham: HasCifti | null; at: number } | null = null;
  readonly #board: PriceBoard;
  readonly #now: () => number;

  constructor({ use, now }: Ground) {
    this.#board = use(Prices).board;
    this.#now = now;
    this.#held = hasYuvarla(hasAt(this.#board.pureGram), this.#step);
    this.#takenAt = now();
  }

  get ham(): HasCifti | null {
    return this.#last ? this.#last.ham : hasAt(this.#board.pureGram);
  }

  get hamEsikli(): HasCifti | null {
    return this.ham && this.#held;
  }

  /** When the quote came. */
  get at(): number {
    return this.#last?.at ?? this.#now();
  }

  get ageSeconds(): number {
    return Math.round((this.#now() - this.at) / 1000);
  }

  get isFresh(): boolean {
    return this.ham !== null && this.#now() - this.at <= FRESH_MS;
  }

  get isSilent(): boolean {
    return this.ageSeconds > SILENCE_S;
  }

  /** Another step rounds afresh from the source, as the tool previews it. */
  roundBy(step: number) {
    if (step === this.#step) return;
    this.#step = step;
    this.#held = hasYuvarla(this.ham ?? this.#held, step);
  }

  /** The minute's look at the source. */
  take() {
    this.#takenAt = this.#now();
    const { ham } = this;
    if (!ham) return;
    const follow = (side: keyof HasCifti) =>
      toKurus(Math.abs(ham[side] - this.#held[side])) >= this.esikOrani * this.#step
        ? yuv(ham[side], this.#step)
        : this.#held[side];
    this.#held = { alis: follow('alis'), satis: follow('satis') };
  }

  followClock() {
    // Either way: a test may have put the clock back.
    if (Math.abs(this.#now() - this.#takenAt) >= MINUTE_MS) this.take();
  }

  /** The provider has said nothing for so many minutes. */
  fallSilent(minutes: number) {
    this.#last = { ham: this.ham ?? hasAt(this.#board.pureGram), at: this.#now() - minutes * MINUTE_MS };
  }

  lose() {
    this.#last = { ham: null, at: this.#now() };
  }

  resume() {
    this.#last = null;
    this.take();
  }

  duzelt() {
    this.esikOrani = DEMO_THRESHOLD;
    this.resume();
  }
}
