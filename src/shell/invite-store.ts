import type { DavetDeposu } from '@/core/invite-state';
import { createStore } from '@/core/store';

/** What the phone knows of its place in the referral scheme. The invite service fills it. */
export const davetDeposu = createStore<DavetDeposu>({
  durum: null,
  erisim: 'bilinmiyor',
  kartKapali: false,
});
