import { createStore } from '@/core/base/store';
import type { DavetDeposu } from '@/core/invites/state';

/** What the phone knows of its place in the referral scheme. The invite service fills it. */
export const davetDeposu = createStore<DavetDeposu>({
  durum: null,
  erisim: 'bilinmiyor',
  kartKapali: false,
});

/** The campaign card stays away until the app starts again. */
export const kampanyaKartiniKapat = (): void => davetDeposu.set((eski) => ({ ...eski, kartKapali: true }));
