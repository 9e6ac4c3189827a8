import { type PlainRecord, readRecord } from '@/core/base/readers';
import type { Ground } from '../base/ground';
import { Reply } from '../http/reply';
import { inTurn } from './change';
import { type Habits, STRANGE, USUAL } from './habits';

/** "1" makes a whole run of tests meet a stranger, "0" a chamber without any habits. */
const CHOSEN: Record<string, boolean | undefined> = { 0: false, 1: true };

/**
 * The chamber's real server is written by others. Wherever the app has to bear several answers, this gives the hardest
 * one, when the answer leaves: the subjects know nothing of it.
 */
export class Stranger {
  readonly #ground: Ground;
  readonly #habits: Habits[];

  constructor(ground: Ground) {
    this.#ground = ground;
    const isStrange = ground.options.stranger ?? CHOSEN[process.env.STRANGER ?? ''];
    this.#habits = isStrange === false ? [] : isStrange ? [USUAL, STRANGE] : [USUAL];
  }

  #change(place: string, value: unknown, asked: PlainRecord = {}): unknown {
    const { use, now } = this.#ground;
    const changes = this.#habits.flatMap((habits) => habits[place] ?? []);
    return inTurn(changes)(value, { use, now, asked });
  }

  document(path: string, data: PlainRecord): PlainRecord {
    return readRecord(this.#change(path, data));
  }

  /** `body` is read only for an operation of `/yonetim`. */
  reply(route: string, reply: Reply, body?: PlainRecord | null): Reply {
    if (!reply.type.includes('json')) return reply;
    const place = body ? `${route} ${body.islem}` : route;
    const answer = this.#change(place, JSON.parse(String(reply.body)), body ?? {});
    return new Reply(JSON.stringify(answer) ?? '', reply.type, reply.status, reply.headers);
  }
}
