// Answers that come late: one at a time, one for all, or not for ever.

/** Runs jobs one after another; a failed job does not stop the next. */
export function serialQueue(): <T>(job: () => Promise<T> | T) => Promise<T> {
  let son: Promise<unknown> = Promise.resolve();
  return (job) => {
    // Called bare: the last job's result is no argument of this one.
    const bu = son.then(() => job());
    son = bu.catch(() => undefined);
    return bu;
  };
}

/** Callers that come while a run is under way join it. Nothing is remembered afterwards, a failure least of all. */
export function singleFlight<T>(job: () => Promise<T>): () => Promise<T> {
  let ucusta: Promise<T> | null = null;
  return () => {
    if (!ucusta) {
      const bu = job().finally(() => {
        if (ucusta === bu) ucusta = null;
      });
      ucusta = bu;
    }
    return ucusta;
  };
}

export const ZAMAN_ASIMI = Symbol('zaman aşımı');

/** The promise's result, or `ZAMAN_ASIMI` when it takes longer than `ms`. The work itself goes on. */
export async function withTimeLimit<T>(is: Promise<T>, ms: number): Promise<T | typeof ZAMAN_ASIMI> {
  let zamanlayici: ReturnType<typeof setTimeout> | undefined;
  const sinir = new Promise<typeof ZAMAN_ASIMI>((bitir) => {
    zamanlayici = setTimeout(() => bitir(ZAMAN_ASIMI), ms);
  });
  try {
    return await Promise.race([is, sinir]);
  } finally {
    clearTimeout(zamanlayici);
  }
}

export const bekle = (ms: number): Promise<void> => new Promise((bitti) => setTimeout(bitti, ms));

/** For work whose failure nobody waits for. */
export const sessizce = (is: Promise<unknown>): void => {
  is.catch(() => undefined);
};
