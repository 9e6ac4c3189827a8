/*
 * Serves the Listen and Write streams of the Firestore client over separate HTTP requests that a
 * session id ties together. A request goes from `handle` to `#answer`, which finds or opens the
 * channel, and `#receive` passes its new messages on to `#listen` or queues them for `#write`.
 * What the server has to say is sent through the channel, which keeps it until a response is there
 * to carry it. Changes in the store arrive through a watcher and go out to the channels that
 * listen to that path. The watcher and the timer run from construction until `close`.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { type PlainRecord, parseJson, readRecord, readRecords, readText } from '@/core/base/readers';
import { readBody } from '../http/body';
import type { Stranger } from '../stranger/stranger';
import { Channel, frame, LIMITS } from './channel';
import { type DocumentStore, type DocumentWrite, type StoredDocument, stamp } from './store';
import { decodeFields, encodeFields, mergeFields, topField } from './values';

// The exchange that the cloud document client speaks in a browser and on a phone. Each of the client's two
// streams is a channel: it posts its messages, and the server answers over one long GET.

const KEEPALIVE_MS = 25_000;
/**
 * Looked at once per keepalive, so a silent channel goes between 60 and 85 seconds after it was
 * last seen.
 */
const ABANDONED_MS = 60_000;
/**
 * The numbers that go with the error names in a target's `cause`. A name that isn't listed is sent
 * as 2.
 */
const CODES: Record<string, number> = {
  CANCELLED: 1,
  NOT_FOUND: 5,
  PERMISSION_DENIED: 7,
  RESOURCE_EXHAUSTED: 8,
  UNAVAILABLE: 14,
};
const PLACE = /^(projects\/[^/]+\/databases\/[^/]+\/documents)\/(.+)$/;

/**
 * "projects/p/databases/d/documents/app/prices" gives "app/prices". A name of another form gives
 * "", which a listener is refused for and a write is rejected for.
 */
const pathOf = (name: unknown) => PLACE.exec(readText(name))?.[2] ?? '';

export class DocumentExchange {
  readonly #store: DocumentStore;
  /**
   * A Map keeps the order of insertion, so the oldest channel comes first; `#makeRoom` depends on
   * that.
   */
  readonly #channels = new Map<string, Channel>();
  /** All listeners of a document share one copy of each version. */
  readonly #encoded = new WeakMap<StoredDocument, PlainRecord>();
  readonly #unwatch: () => void;
  readonly #timer: NodeJS.Timeout;

  constructor(
    store: DocumentStore,
    readonly stranger: Stranger,
  ) {
    this.#store = store;
    // The store calls watchers in the middle of `set` and `remove`, so listeners have their
    // messages queued before the writer's own confirmation.
    this.#unwatch = store.watch((path) => this.#changed(path));
    this.#timer = setInterval(() => this.#look(), KEEPALIVE_MS).unref();
  }

  /**
   * The timer and the watcher stop first, so nothing is sent to the channels while they are being
   * ended.
   */
  close() {
    clearInterval(this.#timer);
    this.#unwatch();
    for (const channel of this.#channels.values()) channel.end();
    this.#channels.clear();
  }

  /** Answers a request of the document client; false when the path is none of its own. */
  async handle(request: IncomingMessage, response: ServerResponse, url: URL): Promise<boolean> {
    const kind = /^\/google\.firestore\.v1\.Firestore\/(Listen|Write)\/channel$/.exec(url.pathname)?.[1];
    if (!kind) return false;
    // Browsers refuse "*" together with credentials, so the caller's origin is repeated; the star
    // is for requests that carry no origin.
    response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
    response.setHeader('Access-Control-Allow-Credentials', 'true');
    // Without this a script from another origin can't read the session id, and could not continue
    // its channel.
    response.setHeader('Access-Control-Expose-Headers', 'X-HTTP-Session-Id');
    response.setHeader('Content-Type', 'text/plain; charset=utf-8');
    response.setHeader('Cache-Control', 'no-store');
    if (request.method === 'OPTIONS') {
      response.setHeader(
        'Access-Control-Allow-Headers',
        request.headers['access-control-request-headers'] ?? '*',
      );
      response.setHeader('Access-Control-Max-Age', '600');
      response.end();
      return true;
    }
    // The body is awaited before `#answer` starts. From there on nothing waits, so two requests
    // can't interleave while they change a channel.
    this.#answer(
      kind as Channel['kind'],
      url.searchParams,
      request.method === 'POST' ? (await readBody(request, LIMITS.bodyBytes)).toString('utf8') : '',
      response,
    );
    return true;
  }

  #answer(kind: Channel['kind'], query: URLSearchParams, body: string, response: ServerResponse) {
    const id = query.get('SID');
    const form = new URLSearchParams(body);
    // Messages are numbered from 0, so `req100` is the 101st. This comes before the session is
    // looked at, so none of the flood is handled.
    if (form.has(`req${LIMITS.messages}___data__`)) {
      const flooded = this.#channels.get(id ?? '');
      if (flooded) this.#drop(flooded);
      response.statusCode = 413;
      response.end();
      return;
    }
    if (!id) {
      // Runs before the new channel is added, which keeps the map at 200 or fewer.
      this.#makeRoom();
      const channel = new Channel(kind);
      this.#channels.set(channel.id, channel);
      response.setHeader('X-HTTP-Session-Id', channel.id);
      response.end(frame([[0, ['c', channel.id, '', 8, 12, 30_000]]]));
      // The opening request may bring messages already. Their answers stay on the channel until
      // the client's GET comes.
      this.#receive(channel, form);
      return;
    }
    const channel = this.#channels.get(id);
    if (!channel) {
      response.statusCode = 400; // after a restart: the client opens a new channel
      response.end('Unknown SID');
      return;
    }
    // Sent messages are numbered from 1, so -1 confirms none, but the channel still counts as
    // seen. It must come before `speakOver`, which sends everything unconfirmed again.
    channel.confirm(Number(query.get('AID') ?? -1));
    if (query.get('TYPE') === 'terminate') {
      this.#drop(channel);
      response.end();
    } else if (query.get('RID') === 'rpc') {
      // The client sees its response open at once, even when there is nothing to say yet.
      response.flushHeaders();
      channel.speakOver(response, query.get('CI') === '1');
    } else {
      // The status is written before this post's messages are handled, so their answers aren't
      // counted in it.
      response.end(frame(channel.status));
      this.#receive(channel, form);
    }
  }

  #receive(channel: Channel, form: URLSearchParams) {
    // `ofs` is the number of the first message in this post. With 5 received and `ofs` 3, `req0`
    // and `req1` are skipped, `req2` is handled as number 5, and 6 are then received.
    const first = Number(form.get('ofs') ?? channel.received);
    for (let i = 0; form.has(`req${i}___data__`); i++) {
      if (first + i < channel.received) continue; // sent again after a lost answer
      channel.received = first + i + 1;
      const message = readRecord(parseJson(form.get(`req${i}___data__`)));
      if (channel.kind === 'Listen') this.#listen(channel, message);
      else channel.waiting.push(message);
    }
    if (channel.kind === 'Write') this.#write(channel);
    // Checked after the writes were worked through, so only those still waiting behind a held one
    // count.
    if (channel.overrun) this.#drop(channel);
  }

  // ---- listening

  #listen(channel: Channel, { addTarget, removeTarget }: PlainRecord) {
    if (addTarget) {
      const { targetId, documents } = readRecord(addTarget);
      const names = readRecord(documents).documents;
      const id = Number(targetId);
      // Lists and queries name no single document; no client may run them.
      const name = Array.isArray(names) && names.length === 1 ? readText(names[0]) : '';
      // The limit is tested before the new target is added: with 32 on the channel, the next one
      // is refused. An empty path fails the read check.
      const error =
        channel.targets.size < LIMITS.targets ? this.#store.readError(pathOf(name)) : 'RESOURCE_EXHAUSTED';
      if (error) return this.#end(channel, id, error);
      channel.targets.set(id, name);
      channel.send({ targetChange: { targetChangeType: 'ADD', targetIds: [id] } });
      channel.send(this.#content(name, id));
      // Taken after the content was made. Stamps always rise, so this read time is later than the
      // version just sent.
      const readTime = stamp();
      const resumeToken = Buffer.from(readTime).toString('base64');
      channel.send({
        targetChange: { targetChangeType: 'CURRENT', targetIds: [id], resumeToken, readTime },
      });
      // Names no target: the client takes such a read time as the point up to which its view is
      // consistent, and shows its snapshot then.
      channel.send({ targetChange: { resumeToken, readTime } });
    }
    if (removeTarget) {
      channel.targets.delete(Number(removeTarget));
      channel.send({ targetChange: { targetChangeType: 'REMOVE', targetIds: [Number(removeTarget)] } });
    }
  }

  /**
   * Also used for a target that was never added; the deletion then does nothing and the client
   * still gets the cause.
   */
  #end(channel: Channel, id: number, error: string) {
    channel.targets.delete(id);
    const cause = { code: CODES[error] ?? 2, message: error };
    channel.send({ targetChange: { targetChangeType: 'REMOVE', targetIds: [id], cause } });
  }

  #content(name: string, target: number): PlainRecord {
    const document = this.#store.read(pathOf(name));
    if (!document)
      return { documentDelete: { document: name, readTime: stamp(), removedTargetIds: [target] } };
    const { data, createTime, updateTime } = document;
    // The key is the stored object itself. The store makes a new one at each `set`, so an old
    // encoding can't be reused for new content; derived documents are new at each read and are
    // encoded every time.
    const fields = this.#encoded.get(document) ?? encodeFields(this.stranger.document(pathOf(name), data));
    this.#encoded.set(document, fields);
    return {
      documentChange: {
        document: { name, fields, createTime, updateTime },
        targetIds: [target],
      },
    };
  }

  #changed(path: string) {
    // An empty path means that faults were taken away, so writes that were held get another try.
    if (path === '') {
      for (const channel of this.#channels.values()) this.#write(channel);
      return;
    }
    const error = this.#store.readError(path);
    for (const channel of this.#channels.values()) {
      // `#end` and `#drop` remove entries during these loops, which a Map allows without skipping
      // the others.
      for (const [target, name] of channel.targets) {
        if (pathOf(name) !== path) continue;
        if (error) {
          this.#end(channel, target, error);
          continue;
        }
        channel.send(this.#content(name, target));
        const readTime = stamp();
        channel.send({ targetChange: { readTime, resumeToken: Buffer.from(readTime).toString('base64') } });
      }
      if (channel.overrun) this.#drop(channel);
    }
  }

  // ---- writing

  /** Works through the channel's writes in their order; a held one keeps those behind it waiting. */
  #write(channel: Channel) {
    while (!channel.ended && channel.waiting[0]) {
      const writes = readRecords(channel.waiting[0].writes);
      if (!writes) {
        channel.waiting.shift();
        channel.send({ streamId: channel.id, streamToken: 'AA==' }); // the stream's opening
        continue;
      }
      const paths = writes.map((w) => pathOf(w.delete ?? readRecord(w.update).name));
      // One held path holds the whole message. It stays first in the queue, so `restore` finds it
      // there and the order is kept.
      if (paths.some((path) => this.#store.isHeld(path))) return;
      channel.waiting.shift();
      const error = this.#commit(writes);
      if (error) {
        channel.ended = true; // the client opens a new stream for what was behind
        channel.send({ error });
        return;
      }
      const time = stamp();
      channel.send({
        streamToken: 'AA==',
        writeResults: writes.map(() => ({ updateTime: time })),
        commitTime: time,
      });
    }
  }

  /** All of the writes, or none and an error. */
  #commit(writes: PlainRecord[]): PlainRecord | null {
    if (writes.length > LIMITS.writes)
      return { code: 400, status: 'INVALID_ARGUMENT', message: 'Too many writes' };
    const planned: DocumentWrite[] = [];
    for (const write of writes) {
      const name = readText(write.delete) || readText(readRecord(write.update).name);
      const path = pathOf(name);
      if (write.updateTransforms || write.verify || !path)
        return { code: 400, status: 'INVALID_ARGUMENT', message: 'Unsupported write' };
      const data = decodeFields(readRecord(write.update).fields);
      // No mask means the whole document is replaced (null). With a mask, even an empty one, the
      // data is merged into the old content.
      const paths = write.updateMask
        ? [readRecord(write.updateMask).fieldPaths ?? []].flat().map(String)
        : null;
      const old = this.#store.get(path);
      // `masked` is kept beside `fields` because a removed field appears in the mask alone, and
      // rights have to cover it too.
      const plan: DocumentWrite = write.delete
        ? { kind: 'delete', path, fields: [], masked: [] }
        : {
            kind: paths ? 'update' : 'set',
            path,
            data: paths ? mergeFields(old ?? {}, data, paths) : data,
            fields: Object.keys(data),
            masked: paths?.map(topField) ?? [],
          };
      // Rights come before existence, so a client that may not write there gets the same answer
      // whether the document exists or not.
      if (!this.#store.mayWrite(plan))
        return { code: 403, status: 'PERMISSION_DENIED', message: 'Missing or insufficient permissions.' };
      if (readRecord(write.currentDocument).exists === true && !old)
        return { code: 404, status: 'NOT_FOUND', message: `No document to update: ${name}` };
      planned.push(plan);
    }
    // Data is absent only for a deletion.
    for (const { path, data } of planned)
      if (data) this.#store.set(path, data);
      else this.#store.remove(path);
    return null;
  }

  // ---- upkeep

  #look() {
    // The noop is numbered and kept like other messages. On a channel with one message per
    // response it also ends the response, so the client comes back.
    for (const channel of this.#channels.values())
      if (channel.open) channel.send('noop');
      else if (Date.now() - channel.lastSeen > ABANDONED_MS) this.#drop(channel);
  }

  /** The oldest goes, an idle one first; a client that is still there opens a new channel. */
  #makeRoom() {
    if (this.#channels.size < LIMITS.channels) return;
    const all = [...this.#channels.values()];
    const oldest = all.find(({ open }) => !open) ?? all[0];
    if (oldest) this.#drop(oldest);
  }

  /**
   * A later request with this id gets 400, which is how the client learns of it.
   */
  #drop(channel: Channel) {
    channel.end();
    this.#channels.delete(channel.id);
  }
}
