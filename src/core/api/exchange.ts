// The one timed HTTP exchange. Everything that talks to the chamber's server is a thin form of it.

export type Exchange =
  /** The reply arrived whole. */
  | { tur: 'yanit'; status: number; ok: boolean; headers: Headers; body: string }
  /** The head arrived, the body did not: broken off, or over its time limit. */
  | { tur: 'kesik'; status: number; ok: boolean; headers: Headers; zamanAsimi: boolean }
  /** No head within the time limit. */
  | { tur: 'zaman' }
  /** No connection, or the request could not be made. */
  | { tur: 'baglanti' };

export interface ExchangeLimits {
  /** Milliseconds for the whole exchange, or for the head alone when `govdeMs` is given. */
  ms: number;
  /** A fresh limit for the body, counted from the arrival of the head. */
  govdeMs?: number;
}

/** Never throws: every outcome is one of the four. */
export async function exchange(
  adres: string,
  istek: RequestInit,
  { ms, govdeMs }: ExchangeLimits,
): Promise<Exchange> {
  const iptal = new AbortController();
  let doldu = false;
  let zamanlayici: ReturnType<typeof setTimeout> | undefined;
  let birak: () => void = () => undefined;
  // Abort alone is not enough: some engines do not break off a body that is being read.
  const sinir = new Promise<never>((_, reddet) => {
    birak = () => {
      doldu = true;
      reddet(new Error('zaman aşımı'));
      iptal.abort();
    };
  });
  sinir.catch(() => undefined);
  const kur = (sure: number) => {
    clearTimeout(zamanlayici);
    zamanlayici = setTimeout(birak, sure);
  };
  kur(ms);
  try {
    const istekSozu = fetch(adres, { ...istek, signal: iptal.signal });
    istekSozu.catch(() => undefined);
    const yanit = await Promise.race([istekSozu, sinir]);
    const { status, ok, headers } = yanit;
    if (govdeMs !== undefined) kur(govdeMs);
    try {
      const govdeSozu = yanit.text();
      govdeSozu.catch(() => undefined);
      const body = await Promise.race([govdeSozu, sinir]);
      return { tur: 'yanit', status, ok, headers, body };
    } catch {
      return { tur: 'kesik', status, ok, headers, zamanAsimi: doldu };
    }
  } catch {
    return doldu ? { tur: 'zaman' } : { tur: 'baglanti' };
  } finally {
    clearTimeout(zamanlayici);
  }
}
