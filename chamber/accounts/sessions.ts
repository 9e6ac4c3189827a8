import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { finiteNumber, type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import type { AdminUser, JewelerUser } from './logins';

const HEADER = Buffer.from(JSON.stringify({ alg: 'HS256', typ: 'JWT' })).toString('base64url');

/** Makes and checks login tokens. The key lives as long as the chamber runs. */
export class Sessions {
  readonly #key = randomBytes(32);
  readonly #now: () => number;
  /** Ended sessions by their issue time, which no two tokens share. */
  readonly #ended = new Set<number>();
  #lastIssue = 0;

  constructor(now: () => number) {
    this.#now = now;
  }

  #sign(text: string) {
    return createHmac('sha256', this.#key).update(text).digest();
  }

  issue(payload: PlainRecord): string {
    this.#lastIssue = Math.max(Math.floor(this.#now() / 1000), this.#lastIssue + 1);
    const body = Buffer.from(JSON.stringify({ ...payload, iat: this.#lastIssue })).toString('base64url');
    return `${HEADER}.${body}.${this.#sign(`${HEADER}.${body}`).toString('base64url')}`;
  }

  /** The payload of a token that this chamber signed; null for any other text. */
  read(token: string): PlainRecord | null {
    const [header = '', body = '', signature = '', ...rest] = token.split('.');
    const given = Buffer.from(signature, 'base64url');
    const right = this.#sign(`${header}.${body}`);
    if (rest.length > 0 || given.length !== right.length || !timingSafeEqual(given, right)) return null;
    return readRecord(parseJson(Buffer.from(body, 'base64url').toString('utf8')));
  }

  /** Ends one session; its token answers "SESSION_REVOKED" from now on. */
  end(token: string) {
    const issued = finiteNumber(this.read(token)?.iat);
    if (issued !== null) this.#ended.add(issued);
  }

  /** Ends all sessions of an account that were opened before now. */
  endAll(user: JewelerUser | AdminUser) {
    user.validFrom = this.#lastIssue + 1;
  }

  isOpen(issued: unknown, user: JewelerUser | AdminUser): boolean {
    return typeof issued === 'number' && issued >= user.validFrom && !this.#ended.has(issued);
  }
}
