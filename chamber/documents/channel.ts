import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import type { PlainRecord } from '@/core/base/readers';

/** Anybody on the network may open a channel. The app stays far below each of these. */
export const LIMITS = {
  channels: 200,
  bodyBytes: 256_000,
  /** In one request, and waiting behind a held write. */
  messages: 100,
  targets: 32,
  /** In one message. */
  writes: 20,
  /** Messages sent and not confirmed: the client is asked at the first number, and given up at the second. */
  askToConfirm: 200,
  unconfirmed: 1000,
};

export const frame = (value: unknown) => {
  const text = JSON.stringify(value);
  return `${text.length}\n${text}`;
};

/** One client stream. What was sent is kept until the client says it arrived. */
export class Channel {
  readonly id = randomUUID();
  readonly targets = new Map<number, string>();
  waiting: PlainRecord[] = [];
  received = 0;
  lastSeen = Date.now();
  ended = false;
  #sent = 0;
  #unconfirmed: [number, unknown][] = [];
  #delivered = 0;
  #response: ServerResponse | null = null;
  #onePerResponse = false;

  constructor(readonly kind: 'Listen' | 'Write') {}

  get status() {
    return [this.#response ? 1 : 0, this.#sent, 0];
  }

  get open() {
    return this.#response !== null;
  }

  get overrun() {
    return this.#unconfirmed.length > LIMITS.unconfirmed || this.waiting.length > LIMITS.messages;
  }

  send(message: PlainRecord | 'noop') {
    this.#unconfirmed.push([++this.#sent, [message]]);
    this.#flush();
  }

  /** The client heard everything up to this number. */
  confirm(number: number) {
    this.lastSeen = Date.now();
    this.#unconfirmed = this.#unconfirmed.filter(([n]) => n > number);
  }

  /** From now on the server speaks over this response. */
  speakOver(response: ServerResponse, onePerResponse: boolean) {
    this.#response?.end();
    this.#response = response;
    this.#onePerResponse = onePerResponse;
    this.#delivered = 0;
    response.on('close', () => {
      if (this.#response === response) this.#response = null;
      this.lastSeen = Date.now();
    });
    this.#flush();
  }

  #flush() {
    const news = this.#unconfirmed.filter(([n]) => n > this.#delivered);
    const newest = news.at(-1)?.[0];
    if (!this.#response || newest === undefined) return;
    this.#response.write(frame(news));
    this.#delivered = newest;
    // A client confirms only with a request, and makes one when its response ends.
    if (this.#onePerResponse || this.#unconfirmed.length > LIMITS.askToConfirm) this.end();
  }

  end() {
    this.#response?.end();
    this.#response = null;
  }
}
