// For tests: answers `fetch` and writes down what was asked.
import { API_BASE } from '@/core/settings';

export interface SahteYanit {
  status?: number;
  /** A record is sent as JSON; a text as it stands, as HTML unless `headers` say otherwise. */
  body?: unknown;
  headers?: Record<string, string>;
}

export interface Istenen {
  method: string;
  /** Path and query below the API's base address. */
  yol: string;
  body?: unknown;
  token?: string;
}

function yanitKur({ status = 200, body = { status: true }, headers }: SahteYanit): Response {
  const metin = typeof body === 'string';
  return new Response(metin ? body : JSON.stringify(body), {
    status,
    headers: { 'content-type': metin ? 'text/html' : 'application/json; charset=utf-8', ...headers },
  });
}

/** Every call gets the next answer, and the last one again from then on. An error stands for a dead network. */
export function sahteSunucu(...yanitlar: (SahteYanit | Error)[]): Istenen[] {
  const istenenler: Istenen[] = [];
  globalThis.fetch = jest.fn(async (adres: unknown, istek: RequestInit = {}) => {
    const { Authorization: yetki } = (istek.headers ?? {}) as Record<string, string>;
    const yol = String(adres);
    istenenler.push({
      method: istek.method ?? 'GET',
      yol: yol.startsWith(API_BASE) ? yol.slice(API_BASE.length) : yol,
      ...(istek.body !== undefined && {
        body: typeof istek.body === 'string' ? JSON.parse(istek.body) : istek.body,
      }),
      ...(yetki && { token: yetki.replace('Bearer ', '') }),
    });
    const yanit = (yanitlar.length > 1 ? yanitlar.shift() : yanitlar[0]) ?? {};
    if (yanit instanceof Error) throw yanit;
    return yanitKur(yanit);
  }) as typeof fetch;
  return istenenler;
}
