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
  /** The address that it came from. */
  ip: string;
  /** The bearer token, or null. */
  token: string | null;
  /** The JSON record of the body; refuses anything else with 400. */
  json(): Promise<PlainRecord>;
  /** The body as it came. It is read once, under the limit of the first call. */
  bytes(limit?: number): Promise<Buffer>;
  /** Runs a check that may refuse: now, and again after each wait of this call. Gives its first result. */
  guard<T>(check: () => T): T;
  /** The way to wait for anything: other requests run meanwhile, so the guards are asked again. */
  wait<T>(work: Promise<T>): Promise<T>;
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
  const guards: (() => unknown)[] = [];
  const guard = <T>(check: () => T) => {
    const result = check();
    guards.push(check);
    return result;
  };
  const wait = async <T>(work: Promise<T>) => {
    const result = await work;
    // A copy: a check may itself be built on `guard`.
    for (const check of [...guards]) check();
    return result;
  };
  let body: Promise<Buffer> | undefined;
  const bytes = (limit?: number) => {
    body ??= readBody(request, limit);
    return wait(body);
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
    ip: request.socket.remoteAddress ?? '',
    token: /^Bearer (\S+)$/i.exec(request.headers.authorization ?? '')?.[1] ?? null,
    bytes,
    json: async () => bodyRecord(await bytes()),
    guard,
    wait,
  };
}
