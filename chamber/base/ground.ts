import { DocumentStore } from '../documents/store';
import { Faults } from '../http/faults';

export interface GroundOptions {
  /** The chamber's clock, in milliseconds. */
  now?: () => number;
  /** Where the browser app is, when the chamber doesn't serve it itself. */
  appAddress?: string;
  /** Passwords of the demo accounts; made at the start when neither this nor the environment gives them. */
  passwords?: { kuyumcu?: string; yonetici?: string };
  /** True answers in every way that the app has to bear, false in the plainest. Otherwise the environment decides. */
  stranger?: boolean;
}

export type StateClass<State> = new (ground: Ground) => State;

/** What every subject stands on: clock, address, documents, faults, and the way to the other subjects. */
export class Ground {
  readonly now: () => number;
  readonly documents = new DocumentStore();
  readonly faults = new Faults();
  readonly #states = new Map<StateClass<unknown>, unknown>();
  readonly #begun = new Set<StateClass<unknown>>();

  constructor(
    /** The address under which the app reaches this chamber, without a closing slash. */
    readonly address: string,
    readonly options: GroundOptions = {},
  ) {
    this.now = options.now ?? Date.now;
  }

  /** This chamber's one instance of a state class, made when it is first asked for. */
  readonly use = <State>(kind: StateClass<State>): State => {
    if (!this.#states.has(kind)) {
      if (this.#begun.has(kind)) throw new Error(`${kind.name} is needed while it is being made`);
      this.#begun.add(kind);
      this.#states.set(kind, new kind(this));
    }
    return this.#states.get(kind) as State;
  };

  /** The state classes in use, each after those that its constructor asked for. */
  kinds(): StateClass<unknown>[] {
    return [...this.#states.keys()];
  }
}
