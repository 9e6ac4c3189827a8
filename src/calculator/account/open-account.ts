// The open account lies beside the screens, which Android may close while the app goes on.
import { quietly } from '@/core/base/async';
import { createStore, type Store } from '@/core/base/store';
import type { AppPart } from '@/shell/state/app-part';
import type { AppStore } from '@/shell/state/app-state';
import { type AcikHesap, BOS_HESAP } from './account';
import { hesabiSakla, saklananHesap, saklananiUnut } from './kept-account';

let open: { owner: string; hesap: Store<AcikHesap> } | null = null;

/**
 * The account on this jeweler's counter. Another jeweler's ends with it. `login` is the name it is kept under on the
 * phone; null keeps it in memory alone.
 */
export function acikHesap(owner: string, login: string | null): Store<AcikHesap> {
  if (open?.owner !== owner) {
    const hesap = createStore(BOS_HESAP);
    open = { owner, hesap };
    if (login !== null) keepOnPhone(hesap, login);
  }
  return open.hesap;
}

function keepOnPhone(hesap: Store<AcikHesap>, login: string) {
  let kept: AcikHesap = BOS_HESAP;
  hesap.subscribe(() => {
    const latest = hesap.get();
    const same = (['kalemler', 'ikramAnahtari', 'paylasildi'] as const).every((k) => latest[k] === kept[k]);
    kept = latest;
    if (!same && open?.hesap === hesap) quietly(hesabiSakla(login, latest));
  });
  const restore = async () => {
    const found = await saklananHesap(login);
    // Whoever was quicker than the storage serves the next customer already.
    if (!found || hesap.get().kalemler.length > 0) return;
    // It grows no younger by coming back.
    kept = { ...hesap.get(), ...found };
    hesap.set(kept);
  };
  quietly(restore());
}

/** Ends the account when its jeweler leaves the counter, also while no calculator is on the screen. */
export function counter(store: AppStore): AppPart {
  let jeweler: string | null = null;
  const check = () => {
    const { oturumYuklendi, kuyumcuMu, kuyumcuPanelAnahtari } = store.get();
    const next = kuyumcuMu ? kuyumcuPanelAnahtari : null;
    if (!oturumYuklendi || next === jeweler) return;
    if (jeweler !== null) quietly(saklananiUnut());
    jeweler = next;
    if (open?.owner !== next) open = null;
  };
  return {
    actions: {},
    start() {
      check();
      return store.subscribe(check);
    },
  };
}
