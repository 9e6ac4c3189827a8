// The open account lies beside the screens, which Android may close while the app goes on. It is stored nowhere.
import { createStore, type Store } from '@/core/base/store';
import type { AppPart } from '@/shell/state/app-part';
import type { AppStore } from '@/shell/state/app-state';
import { type AcikHesap, BOS_HESAP } from './account';

let open: { owner: string; hesap: Store<AcikHesap> } | null = null;

/** The account on this jeweler's counter. Another jeweler's ends with it. */
export function acikHesap(owner: string): Store<AcikHesap> {
  if (open?.owner !== owner) open = { owner, hesap: createStore(BOS_HESAP) };
  return open.hesap;
}

/** Ends the account when its jeweler leaves the counter, also while no calculator is on the screen. */
export function counter(store: AppStore): AppPart {
  const check = () => {
    const { oturumYuklendi, kuyumcuMu, kuyumcuPanelAnahtari } = store.get();
    if (oturumYuklendi && !(kuyumcuMu && kuyumcuPanelAnahtari === open?.owner)) open = null;
  };
  return { actions: {}, start: () => store.subscribe(check) };
}
