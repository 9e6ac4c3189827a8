import { sleep } from '@/core/base/async';
import { steadyNow } from '@/core/base/steady-clock';
import { WINDOW_MOVES_MS } from '@/platform/screen/window-motion';

let restsAt = Number.NEGATIVE_INFINITY;

/** A window or a screen begins to come or go. */
export function moves(): void {
  restsAt = steadyNow() + WINDOW_MOVES_MS;
}

/** For what the system lays over the app: an iPhone refuses it while anything comes or goes, and never says so. */
export async function atRest(): Promise<void> {
  for (let left = restsAt - steadyNow(); left > 0; left = restsAt - steadyNow()) await sleep(left);
}
