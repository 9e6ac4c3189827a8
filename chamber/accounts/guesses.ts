import { refuse } from '../http/reply';

const LIMIT = 20;
const WINDOW_MS = 600_000;

/**
 * Slows down whoever guesses passwords, by the address that he comes from. Never by user name: strangers could then lock
 * out a shop.
 */
export class Guesses {
  #tries: { ip: string; at: number }[] = [];

  /** Counts a try before its password is looked at, so that many at once are not let through together. */
  begin(ip: string, now: number): { right(): void } {
    this.#tries = this.#tries.filter(({ at }) => now - at < WINDOW_MS);
    if (this.#tries.filter((each) => each.ip === ip).length >= LIMIT)
      refuse(429, 'Çok fazla hatalı giriş denendi. 10 dakika sonra tekrar dene.');
    const attempt = { ip, at: now };
    this.#tries.push(attempt);
    return { right: () => void this.#tries.splice(this.#tries.indexOf(attempt) >>> 0, 1) };
  }
}
