// The open account lies beside the screens, which Android may close while the app goes on. It is stored nowhere.
import { createStore, type Store } from '@/core/base/store';
import { type AcikHesap, BOS_HESAP } from './account';

let open: { owner: string; hesap: Store<AcikHesap> } | null = null;

/** The account on this jeweler's counter. Another jeweler's ends with it. */
export function acikHesap(owner: string): Store<AcikHesap> {
  if (open?.owner !== owner) open = { owner, hesap: createStore(BOS_HESAP) };
  return open.hesap;
}

/** Nobody is at the counter any more. */
export function hesabiUnut(): void {
  open = null;
}
