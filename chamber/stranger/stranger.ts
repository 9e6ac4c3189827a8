import { type PlainRecord, readRecord } from '@/core/base/readers';
import type { Ground } from '../base/ground';
import type { Fault } from '../http/faults';
import { Reply } from '../http/reply';
import { inTurn } from './change';
import { EVERYWHERE, inOtherEnvelope } from './everywhere';
import { type Habits, STRANGE, USUAL } from './habits';
import { InFront } from './in-front';

/** "1" makes a whole run of tests meet a stranger, "0" a chamber without any habits. */
const CHOSEN: Record<string, boolean | undefined> = { 0: false, 1: true };

/**
 * The chamber's real server is written by others. Wherever the app has to bear several answers, this gives the hardest
 * one, when the answer leaves: the subjects know nothing of it.
 */
export class Stranger {
  readonly #ground: Ground;
  readonly #habits: Habits[];
  readonly #inFront: InFront | null;

  constructor(ground: Ground) {
    this.#ground = ground;
    const isStrange = ground.options.stranger ?? CHOSEN[process.env.STRANGER ?? ''];
    this.#habits = isStrange === false ? [] : isStrange ? [USUAL, STRANGE] : [USUAL];
    this.#inFront = isStrange ? new InFront() : null;
  }

  /** The answer of somebody else, which the endpoint never hears of. */
  otherAnswer(route: string, token: string | null): Fault | undefined {
    return this.#inFront?.meet(route, token);
  }

  #change(place: string, value: unknown, asked: PlainRecord = {}): unknown {
    const { use, now } = this.#ground;
    const own = this.#habits.flatMap((habits) => habits[place] ?? []);
    return inTurn([...own, ...EVERYWHERE])(value, { use, now, asked });
  }

  document(path: string, data: PlainRecord): PlainRecord {
    return this.#habits.length > 0 ? readRecord(this.#change(path, data)) : data;
  }

  /** `body` is read only for an operation of `/yonetim`. */
  reply(route: string, reply: Reply, body?: PlainRecord | null): Reply {
    if (this.#habits.length === 0 || !reply.type.includes('json')) return reply;
    const place = body ? `${route} ${body.islem}` : route;
    const answer = this.#change(place, JSON.parse(String(reply.body)), body ?? {});
    const text = JSON.stringify(answer) ?? '';
    return inOtherEnvelope(route, new Reply(text, reply.type, reply.status, reply.headers));
  }
}
