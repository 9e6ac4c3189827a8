// For tests: answers `fetch` and writes down what was asked.
import { API_BASE } from '@/core/settings';

export interface FakeReply {
  status?: number;
  /** A record is sent as JSON; a text as it stands, as HTML unless `headers` say otherwise. */
  body?: unknown;
  headers?: Record<string, string>;
  /** The head arrives, and the body breaks off. */
  cut?: boolean;
}

interface SeenRequest {
  method: string;
  /** Path and query below the API's base address. */
  path: string;
  body?: unknown;
  token?: string;
}

function toResponse({ status = 200, body = { status: true }, headers, cut }: FakeReply): Response {
  const isText = typeof body === 'string';
  const response = new Response(isText ? body : JSON.stringify(body), {
    status,
    headers: { 'content-type': isText ? 'text/html' : 'application/json; charset=utf-8', ...headers },
  });
  return cut ? Object.assign(response, { text: () => Promise.reject(new Error('broken off')) }) : response;
}

/** Every call gets the next answer, and the last one again from then on. An error stands for a dead network. */
export function fakeServer(...replies: (FakeReply | Error)[]): SeenRequest[] {
  const requests: SeenRequest[] = [];
  globalThis.fetch = jest.fn(async (address: unknown, request: RequestInit = {}) => {
    const { Authorization: authorization } = (request.headers ?? {}) as Record<string, string>;
    const url = String(address);
    requests.push({
      method: request.method ?? 'GET',
      path: url.startsWith(API_BASE) ? url.slice(API_BASE.length) : url,
      ...(request.body !== undefined && {
        body: typeof request.body === 'string' ? JSON.parse(request.body) : request.body,
      }),
      ...(authorization && { token: authorization.replace('Bearer ', '') }),
    });
    const reply = (replies.length > 1 ? replies.shift() : replies[0]) ?? {};
    if (reply instanceof Error) throw reply;
    return toResponse(reply);
  }) as typeof fetch;
  return requests;
}
