import type { ServerResponse } from 'node:http';
import { isRecord, type PlainRecord } from '@/core/base/readers';

/** A refusal that the client can show: `refuse` throws it, the server writes it. */
class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly code?: string,
    readonly extra: PlainRecord = {},
  ) {
    super(message);
  }
}

export function refuse(status: number, message: string, code?: string, extra?: PlainRecord): never {
  throw new Refusal(status, message, code, extra);
}

/** A reply that is not the usual `{status: true, …}` record. */
export class Reply {
  constructor(
    readonly body: string | Buffer,
    readonly type: string,
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** JSON exactly as given, without the `status` field that ordinary replies carry. */
export const plain = (body: unknown, status = 200) =>
  new Reply(JSON.stringify(body), 'application/json; charset=utf-8', status);

/** A moment as replies carry it. */
export const iso = (moment: number | null | undefined) => (moment ? new Date(moment).toISOString() : null);

export function toReply(result: unknown): Reply {
  if (result instanceof Reply) return result;
  return plain({ status: true, ...(isRecord(result) ? result : {}) });
}

export function toRefusal(error: unknown): Reply {
  if (error instanceof Refusal)
    return plain({ status: false, message: error.message, code: error.code, ...error.extra }, error.status);
  console.error('chamber:', error);
  return plain({ status: false, message: 'Sunucu hatası' }, 500);
}

export function send(response: ServerResponse, reply: Reply) {
  if (response.destroyed) return;
  response.writeHead(reply.status, {
    'Content-Type': reply.type,
    'Content-Length': Buffer.byteLength(reply.body),
    'Cache-Control': 'no-store',
    ...reply.headers,
  });
  response.end(reply.body);
}
