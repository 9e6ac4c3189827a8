import { quietly } from '@/core/base/async';
import { onReturn } from '@/platform/lifecycle/app-state';
import { introDueThisRun } from '@/shell/device/intro-flags';
import type { AppPart } from '@/shell/state/app-part';
import type { AppStore } from '@/shell/state/app-state';
import { afterFirstPrices } from '@/shell/state/first-drawing';

/** Without prices the jobs wait no longer than this. */
const AT_LATEST_MS = 1500;

/** Android can close the screens and build new ones while the app runs on: that is a return, not a start. */
let started = false;

/** Starts the jobs that work behind the screens, and some of them again whenever the app comes back to the front. */
export function startUp(store: AppStore): AppPart {
  return {
    actions: {},
    start() {
      // Read before the intro opens: from then on it no longer counts as due.
      const tanitimAcik = introDueThisRun();
      quietly(tanitimAcik);
      let stopReturns = () => {};
      const stopWaiting = afterFirstPrices(store, AT_LATEST_MS, () => {
        const isler = import('./start-up-jobs');
        const returned = () => quietly(isler.then(({ donusIsleri }) => donusIsleri()));
        if (started) returned();
        else quietly(isler.then(({ baslangicIsleri }) => baslangicIsleri(tanitimAcik)));
        started = true;
        stopReturns = onReturn(returned);
      });
      return () => {
        stopWaiting();
        stopReturns();
      };
    },
  };
}
