// The one timed HTTP exchange. Everything that talks to the chamber's server is a thin form of it.
import { unfinished } from '@/core/base/unfinished';

export type Exchange =
  /** The reply arrived whole. */
  | { kind: 'whole'; status: number; ok: boolean; headers: Headers; body: string }
  /** The head arrived, the body did not: broken off, or over its time limit. */
  | { kind: 'cut'; status: number; ok: boolean; headers: Headers; timedOut: boolean }
  /** No head within the time limit. */
  | { kind: 'timeout' }
  /** No connection, or the request could not be made. */
  | { kind: 'offline' };

interface ExchangeLimits {
  /** Milliseconds for the whole exchange, or for the head alone when `bodyMs` is given. */
  ms: number;
  /** A fresh limit for the body, counted from the arrival of the head. */
  bodyMs?: number;
}

/** Never throws: every outcome is one of the four. The request's own `signal` ends it as a lost connection would. */
export async function exchange(
  url: string,
  request: RequestInit,
  { ms, bodyMs }: ExchangeLimits,
): Promise<Exchange> {
  if (request.signal?.aborted) return { kind: 'offline' };
  const controller = new AbortController();
  let timedOut = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let breakOff: () => void = () => undefined;
  // Abort alone is not enough: some engines do not break off a body that is being read.
  const limit = new Promise<never>((_, reject) => {
    breakOff = () => {
      reject(new Error('broken off'));
      controller.abort();
    };
  });
  limit.catch(() => undefined);
  const arm = (limitMs: number) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      timedOut = true;
      breakOff();
    }, limitMs);
  };
  arm(ms);
  request.signal?.addEventListener('abort', breakOff);
  const answered = request.method && request.method !== 'GET' ? unfinished() : null;
  try {
    const pendingHead = fetch(url, { ...request, signal: controller.signal });
    pendingHead.catch(() => undefined);
    const response = await Promise.race([pendingHead, limit]);
    const { status, ok, headers } = response;
    if (bodyMs !== undefined) arm(bodyMs);
    try {
      const pendingBody = response.text();
      pendingBody.catch(() => undefined);
      const body = await Promise.race([pendingBody, limit]);
      return { kind: 'whole', status, ok, headers, body };
    } catch {
      return { kind: 'cut', status, ok, headers, timedOut: timedOut };
    }
  } catch {
    return timedOut ? { kind: 'timeout' } : { kind: 'offline' };
  } finally {
    clearTimeout(timer);
    answered?.();
    request.signal?.removeEventListener('abort', breakOff);
  }
}
