// What would be lost if the app started afresh at this moment: a text that is being typed, a change on its way to the
// server, a bill that is open.
import { sleep } from './async';

const begun = new Set<{ until: number }>();

/** Something has begun; it counts until the given function is called, or until `ms` have passed. */
export function unfinished(ms = Number.POSITIVE_INFINITY): () => void {
  const work = { until: Date.now() + ms };
  begun.add(work);
  return () => void begun.delete(work);
}

export const anythingUnfinished = (): boolean => [...begun].some(({ until }) => Date.now() < until);

const PAUSE_MS = 5000;

/** For news that nobody waits for: by now the user may have a customer before him. */
export async function untilFinished(): Promise<void> {
  while (anythingUnfinished()) await sleep(PAUSE_MS);
}
