import type { IncomingMessage, ServerResponse } from 'node:http';
import { isRecord, type PlainRecord } from '@/core/base/readers';
import type { World } from './world';

/** A refusal that the client can show: `refuse` throws it, the server writes it. */
export class Refusal extends Error {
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

/** One call as the endpoints see it. */
export interface Call {
  world: World;
  method: string;
  path: string;
  /** The decoded `:name` parts of the route's path. */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingMessage['headers'];
  /** The bearer token, or null. */
  token: string | null;
  /** The JSON record of the body; refuses anything else with 400. */
  json(): Promise<PlainRecord>;
  bytes(limit?: number): Promise<Buffer>;
}

/** Gives the fields of the reply beside `status`, or a `Reply`. */
export type Handler = (call: Call) => unknown;

/** "METHOD /path/:name" to its handler. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Handler>;

const JSON_LIMIT = 1_000_000;

export async function readBody(request: IncomingMessage, limit = JSON_LIMIT): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += (part as Buffer).length;
    if (size > limit) refuse(413, 'İstek çok büyük');
    parts.push(part as Buffer);
  }
  return Buffer.concat(parts);
}

export function makeCall(
  world: World,
  request: IncomingMessage,
  url: URL,
  params: Record<string, string>,
): Call {
  const bytes = (limit?: number) => readBody(request, limit);
  return {
    world,
    method: request.method ?? 'GET',
    path: url.pathname,
    params,
    query: url.searchParams,
    headers: request.headers,
    token: /^Bearer (\S+)$/i.exec(request.headers.authorization ?? '')?.[1] ?? null,
    bytes,
    async json() {
      const text = (await bytes()).toString('utf8');
      if (text === '') return {};
      let body: unknown;
      try {
        body = JSON.parse(text);
      } catch {
        refuse(400, 'Geçersiz istek');
      }
      return isRecord(body) ? body : refuse(400, 'Geçersiz istek');
    },
  };
}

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
