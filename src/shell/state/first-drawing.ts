import { createContext } from 'react';
import type { AppStore } from '@/shell/state/app-state';

/** Takes the news that the router has drawn its first screen. */
export const RouterDrawn = createContext<() => void>(() => undefined);

/** Calls back when the first prices have been drawn, or after a while without any. */
export function afterFirstPrices(store: AppStore, atLatestMs: number, work: () => void): () => void {
  let frame: number | undefined;
  let drawn: ReturnType<typeof setTimeout> | undefined;
  function look() {
    if (frame !== undefined || store.get().products.length === 0) return;
    // The frame that is being built now shows them; the task after it is free.
    frame = requestAnimationFrame(() => {
      drawn = setTimeout(start, 0);
    });
  }
  function stop() {
    unsubscribe();
    clearTimeout(latest);
    clearTimeout(drawn);
    if (frame !== undefined) cancelAnimationFrame(frame);
  }
  function start() {
    stop();
    work();
  }
  const latest = setTimeout(start, atLatestMs);
  const unsubscribe = store.subscribe(look);
  look();
  return stop;
}
