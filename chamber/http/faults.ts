import type { ServerResponse } from 'node:http';
import { plain, Reply, send } from './reply';

/** What can go wrong on the way of an HTTP answer. */
export type Fault =
  /** The body stops half-way and the connection stays open. */
  | { tur: 'yarim' }
  /** The body breaks off and the connection closes. */
  | { tur: 'kesik' }
  /**
   * A web page by somebody in between: with status 200 a hotel's login, with another one a proxy or a firewall, which
   * may also send nothing (`bos`) or have given up while the endpoint did its work (`islendi`).
   */
  | { tur: 'html'; durum?: number; bos?: true; islendi?: true }
  | { tur: 'durum'; durum: number; mesaj?: string; kod?: string; basliklar?: Record<string, string> }
  /** The endpoint does its work at once; the answer comes late. */
  | { tur: 'gecikme'; ms: number }
  /** The connection closes before the endpoint hears of the request. */
  | { tur: 'kopuk' }
  /** The endpoint does its work, then the connection closes without an answer. */
  | { tur: 'kayip' };

/** Narrows a fault to some of a path's requests. */
export interface FaultScope {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** One operation of `/yonetim`. */
  islem?: string;
  /** Only the n-th such request from now on; 1 is the next. */
  nth?: number;
}

/** "/api/prices", "/api/admin/jewelers/:id/vekil", or all under one that ends in "/". */
export type Paths = string | readonly string[];

interface Rule extends FaultScope {
  path: string;
  fault: Fault;
  seen: number;
}

function covers(place: string, path: string): boolean {
  const isFolder = place.endsWith('/');
  const wanted = (isFolder ? place.slice(0, -1) : place).split('/');
  const given = path.split('/');
  if (isFolder ? given.length <= wanted.length : given.length !== wanted.length) return false;
  return wanted.every((part, i) => part.startsWith(':') || part === given[i]);
}

const narrowness = ({ path, method, islem, nth }: Rule) =>
  (nth ? 1000 : 0) +
  (path.endsWith('/') ? 0 : 500) +
  path.split('/').length * 4 +
  (islem ? 2 : 0) +
  (method ? 1 : 0);

const isAt = (rule: Rule, path: string, { method, islem, nth }: FaultScope) =>
  rule.path === path && rule.method === method && rule.islem === islem && rule.nth === nth;

/** The faults that are set. Where several fit a request, the narrowest strikes. */
export class Faults {
  #rules: Rule[] = [];

  /** Null takes the fault of that scope away; without a scope, all on the path. */
  set(paths: Paths, fault: Fault | null, scope?: FaultScope) {
    for (const path of [paths].flat()) {
      this.#rules = this.#rules.filter((rule) =>
        fault || scope ? !isAt(rule, path, scope ?? {}) : rule.path !== path,
      );
      if (fault) this.#rules.push({ ...scope, path, fault, seen: 0 });
    }
  }

  /** What is set at just this place, and has yet to strike if it strikes once. */
  get(paths: Paths, scope: FaultScope = {}): Fault | undefined {
    return this.#rules.find((rule) => [paths].flat().some((path) => isAt(rule, path, scope)))?.fault;
  }

  clear() {
    this.#rules = [];
  }

  /** Counts a request, and gives the fault that it meets. */
  meet(method: string, path: string, islem?: unknown): Fault | undefined {
    const fitting = this.#rules.filter(
      (rule) =>
        covers(rule.path, path) && (rule.method ?? method) === method && (rule.islem ?? islem) === islem,
    );
    for (const rule of fitting) rule.seen++;
    this.#rules = this.#rules.filter(({ nth, seen }) => seen !== nth);
    const due = fitting.filter(({ nth, seen }) => (nth ?? seen) === seen);
    return due.sort((a, b) => narrowness(b) - narrowness(a))[0]?.fault;
  }
}

/** A browser silently asks again when a kept connection just closes; after a head that makes no sense it doesn't. */
const BROKEN_HEAD = 'HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n';

/** Answers the way the fault wants it; some faults never let `answer` run. */
export async function sendWith(
  fault: Fault | undefined,
  response: ServerResponse,
  answer: () => Promise<Reply>,
) {
  if (!fault) return send(response, await answer());
  if (fault.tur === 'kopuk' || fault.tur === 'kayip') {
    if (fault.tur === 'kayip') await answer();
    return void response.socket?.end(BROKEN_HEAD);
  }
  if (fault.tur === 'html') {
    const { durum = 200, bos, islendi } = fault;
    if (islendi) await answer();
    const page =
      durum === 200
        ? '<!doctype html><title>Giriş</title><p>Ağa bağlanmak için giriş yapın.</p>'
        : `<html>\r\n<head><title>${durum}</title></head>\r\n<body><center><h1>${durum}</h1></center></body></html>`;
    return send(response, new Reply(bos ? '' : page, 'text/html; charset=utf-8', durum));
  }
  if (fault.tur === 'durum') {
    const { durum, mesaj, kod, basliklar } = fault;
    const { body, type } = plain({ status: false, ...(mesaj && { message: mesaj }), code: kod });
    return send(response, new Reply(body, type, durum, basliklar));
  }
  const reply = await answer();
  if (fault.tur === 'gecikme') {
    await new Promise((done) => setTimeout(done, fault.ms).unref());
    return send(response, reply);
  }
  const body = Buffer.from(reply.body);
  response.writeHead(reply.status, {
    'Content-Type': reply.type,
    'Content-Length': body.length,
  });
  response.write(body.subarray(0, Math.floor(body.length / 2)), () => {
    if (fault.tur === 'kesik') response.destroy();
  });
}
