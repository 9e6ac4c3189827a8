import type { IncomingMessage } from 'node:http';
import type { PlainRecord } from '@/core/base/readers';
import type { Ground } from '../base/ground';
import { bodyRecord, readBody } from './body';

/** One call as the endpoints see it. */
export interface Call extends Pick<Ground, 'use' | 'now' | 'address' | 'documents'> {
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
  /** The body as it came. It is read once, under the limit of the first call. */
  bytes(limit?: number): Promise<Buffer>;
}

/** Gives the fields of the reply beside `status`, or a `Reply`. */
export type Handler = (call: Call) => unknown;

/** "METHOD /path/:name" to its handler. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Handler>;

/** An `islem` of `POST /yonetim` to its handler, which only the super admin's requests reach. */
export type Operations = Record<string, (call: Call, body: PlainRecord) => unknown>;

export function makeCall(
  { use, now, address, documents }: Ground,
  request: IncomingMessage,
  url: URL,
  params: Record<string, string>,
): Call {
  let body: Promise<Buffer> | undefined;
  const bytes = (limit?: number) => {
    body ??= readBody(request, limit);
    return body;
  };
  return {
    use,
    now,
    address,
    documents,
    method: request.method ?? 'GET',
    path: url.pathname,
    params,
    query: url.searchParams,
    headers: request.headers,
    token: /^Bearer (\S+)$/i.exec(request.headers.authorization ?? '')?.[1] ?? null,
    bytes,
    json: async () => bodyRecord(await bytes()),
  };
}
