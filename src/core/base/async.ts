// Answers that come late: one at a time, one for all, or not for ever.

/** Runs jobs one after another; a failed job does not stop the next. */
export function serialQueue(): <T>(job: () => Promise<T> | T) => Promise<T> {
  let tail: Promise<unknown> = Promise.resolve();
  return (job) => {
    // Called bare: the last job's result is no argument of this one.
    const run = tail.then(() => job());
    tail = run.catch(() => undefined);
    return run;
  };
}

/** Callers that come while a run is under way join it. Nothing is remembered afterwards, a failure least of all. */
export function singleFlight<T>(job: () => Promise<T>): () => Promise<T> {
  let inFlight: Promise<T> | null = null;
  return () => {
    if (!inFlight) {
      const run = job().finally(() => {
        if (inFlight === run) inFlight = null;
      });
      inFlight = run;
    }
    return inFlight;
  };
}

export const TIMED_OUT = Symbol('timed out');

/** The promise's result, or `TIMED_OUT` when it takes longer than `ms`. The work itself goes on. */
export async function withTimeLimit<T>(work: Promise<T>, ms: number): Promise<T | typeof TIMED_OUT> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<typeof TIMED_OUT>((resolve) => {
    timer = setTimeout(() => resolve(TIMED_OUT), ms);
  });
  try {
    return await Promise.race([work, limit]);
  } finally {
    clearTimeout(timer);
  }
}

export const sleep = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms));

/** For work whose failure nobody waits for. */
export const quietly = (work: Promise<unknown>): void => {
  work.catch(() => undefined);
};
