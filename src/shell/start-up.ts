import { sessizce } from '@/core/async';
import { onReturn } from '@/platform/app-state';
import type { AppPart } from './app-provider';
import type { AppStore } from './app-state';
import { tanitimGosterilmeli } from './intro-flags';

/** Without prices the jobs wait no longer than this. */
const EN_GEC_MS = 1500;

/** Calls back when the first prices have been drawn, or after a short while without any. */
function ilkFiyattanSonra(store: AppStore, is: () => void): () => void {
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
  const enGec = setTimeout(basla, EN_GEC_MS);
  const dinlemeyiBirak = store.subscribe(bak);
  bak();
  return birak;
}

/** Starts the jobs that work behind the screens, and some of them again whenever the app comes back to the front. */
export function startUp(store: AppStore): AppPart {
  return {
    eylemler: {},
    start() {
      // Read before the intro opens: from then on it no longer counts as due.
      const tanitimAcik = tanitimGosterilmeli();
      sessizce(tanitimAcik);
      let donusuBirak = () => {};
      const beklemeyiBirak = ilkFiyattanSonra(store, () => {
        const isler = import('./start-up-jobs');
        sessizce(isler.then(({ baslangicIsleri }) => baslangicIsleri(tanitimAcik)));
        donusuBirak = onReturn(() => sessizce(isler.then(({ donusIsleri }) => donusIsleri())));
      });
      return () => {
        beklemeyiBirak();
        donusuBirak();
      };
    },
  };
}
