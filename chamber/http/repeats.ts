import type { Call } from './call';

const REPEAT_MS = 60_000;

interface Done {
  at: number;
  /** Its place among all that was read and done. */
  turn: number;
  answer: unknown;
}

/**
 * A kept connection that closes without an answer makes browsers and Android's HTTP library ask again, silently. What
 * was asked for once must not be done twice.
 */
export class Repeats {
  readonly #done = new Map<string, Done>();
  /** When each login has last read anything, as a turn. */
  readonly #reads = new Map<string | null, number>();
  #turn = 0;

  read(token: string | null) {
    this.#reads.set(token, ++this.#turn);
  }

  /**
   * Does it, unless just this was done within the last minute: then that answer is given again. Who has read something
   * since knows what was done, and means it anew. `readable` is false for what leaves nothing to read, like a push.
   */
  once<T>({ method, path, token, now }: Call, what: unknown, act: () => T, readable = true): T {
    const key = JSON.stringify([method, path, what]);
    const earlier = this.#done.get(key);
    const known = readable && (this.#reads.get(token) ?? 0) > (earlier?.turn ?? 0);
    if (earlier && !known && now() - earlier.at < REPEAT_MS) return earlier.answer as T;
    const answer = act();
    this.#done.set(key, { at: now(), turn: ++this.#turn, answer });
    // A refusal has done nothing.
    Promise.resolve(answer).catch(() => this.#done.delete(key));
    return answer;
  }
}
