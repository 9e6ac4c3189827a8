import { useSyncExternalStore } from 'react';
import type { Store } from '@/core/base/store';
import type { AcikHesap } from '../account/account';

/** The open account lies in a store: every tap works on the latest state, drawn or not. */
export type Account = Store<AcikHesap>;

/** One value of the account. Whoever doesn't ask for the typed texts is not redrawn by a key. */
export function useAccount<T>(hesap: Account, select: (hesap: AcikHesap) => T): T {
  const read = () => select(hesap.get());
  return useSyncExternalStore(hesap.subscribe, read, read);
}
