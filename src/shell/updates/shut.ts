import { createStore } from '@/core/base/store';

/** The chamber no longer accepts this version: the gate covers the app, and closes whatever opens. */
export const gateShut = createStore(false);
