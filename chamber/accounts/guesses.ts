import { createHash } from 'node:crypto';
import { trSade } from '@/core/text/turkish';
import { refuse } from '../http/reply';

const LIMIT = 20;
const WINDOW_MS = 600_000;

interface Guess {
  ip: string;
  name: string;
  password: string;
}

/**
 * Slows down whoever guesses passwords, by the address that he comes from. Never by user name: strangers could then lock
 * out a shop.
 */
export class Guesses {
  readonly #tries = new Set<{ ip: string; guess: string; at: number }>();

  /** Counts a try before its password is looked at, so that many at once are not let through together. */
  begin({ ip, name, password }: Guess, now: number): { right(): void } {
    for (const each of this.#tries) if (now - each.at >= WINDOW_MS) this.#tries.delete(each);
    // The app tries the jeweler's login and the admin's with what was typed once; the jeweler's takes a simpler name.
    const typed = JSON.stringify([trSade(name).replace(/\s/g, ''), password]);
    const guess = createHash('sha256').update(typed).digest('hex');
    const mine = [...this.#tries].filter((each) => each.ip === ip);
    let attempt = mine.find((each) => each.guess === guess);
    if (!attempt) {
      if (mine.length >= LIMIT) refuse(429, 'Çok fazla hatalı giriş denendi. 10 dakika sonra tekrar dene.');
      attempt = { ip, guess, at: now };
      this.#tries.add(attempt);
    }
    return { right: () => void this.#tries.delete(attempt) };
  }
}
