import { sleep } from '@/core/base/async';
import { steadyNow } from '@/core/base/steady-clock';
import { createStore } from '@/core/base/store';
import { WINDOW_MOVES_MS } from './window-motion';

let restsAt = Number.NEGATIVE_INFINITY;
const moved = createStore(0);

/** A window or a screen begins to come or go. */
export function moves(ms = WINDOW_MOVES_MS): void {
  restsAt = Math.max(restsAt, steadyNow() + ms);
  moved.set((count) => count + 1);
}

/** Ends with the next window or screen that begins to come or go. */
export const nextMove = (): Promise<void> =>
  new Promise((resolve) => {
    const stop = moved.subscribe(() => {
      stop();
      resolve();
    });
  });

/** For what the system lays over the app: an iPhone refuses it while anything comes or goes, and never says so. */
export async function atRest(): Promise<void> {
  for (let left = restsAt - steadyNow(); left > 0; left = restsAt - steadyNow()) await sleep(left);
}
