import { createContext } from 'react';
import type { AppStore } from '@/shell/state/app-state';

/** Takes the news that the router has drawn its first screen. */
export const RouterDrawn = createContext<() => void>(() => undefined);

/** True while the router's first tab stays empty and clear, and the first screen's prices show through it. */
export const FirstTabWaits = createContext(false);

/** Calls back when the first prices have been drawn, or after a while without any. */
export function afterFirstPrices(store: AppStore, atLatestMs: number, is: () => void): () => void {
  let kare: number | undefined;
  let cizildi: ReturnType<typeof setTimeout> | undefined;
  function bak() {
    if (kare !== undefined || store.get().products.length === 0) return;
    // The frame that is being built now shows them; the task after it is free.
    kare = requestAnimationFrame(() => {
      cizildi = setTimeout(basla, 0);
    });
  }
  function birak() {
    dinlemeyiBirak();
    clearTimeout(enGec);
    clearTimeout(cizildi);
    if (kare !== undefined) cancelAnimationFrame(kare);
  }
  function basla() {
    birak();
    is();
  }
  const enGec = setTimeout(basla, atLatestMs);
  const dinlemeyiBirak = store.subscribe(bak);
  bak();
  return birak;
}
