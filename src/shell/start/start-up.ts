import { quietly } from '@/core/base/async';
import { onReturn } from '@/platform/app-state';
import { tanitimGosterilmeli } from '@/shell/device/intro-flags';
import type { AppPart } from '@/shell/state/app-part';
import type { AppStore } from '@/shell/state/app-state';
import { afterFirstPrices } from './first-drawing';

/** Without prices the jobs wait no longer than this. */
const EN_GEC_MS = 1500;

/** Starts the jobs that work behind the screens, and some of them again whenever the app comes back to the front. */
export function startUp(store: AppStore): AppPart {
  return {
    actions: {},
    start() {
      // Read before the intro opens: from then on it no longer counts as due.
      const tanitimAcik = tanitimGosterilmeli();
      quietly(tanitimAcik);
      let donusuBirak = () => {};
      const beklemeyiBirak = afterFirstPrices(store, EN_GEC_MS, () => {
        const isler = import('./start-up-jobs');
        quietly(isler.then(({ baslangicIsleri }) => baslangicIsleri(tanitimAcik)));
        donusuBirak = onReturn(() => quietly(isler.then(({ donusIsleri }) => donusIsleri())));
      });
      return () => {
        beklemeyiBirak();
        donusuBirak();
      };
    },
  };
}
