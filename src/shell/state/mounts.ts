import { createStore } from '@/core/base/store';

/** Counts up to throw away all that the root has mounted: the app-wide state and every screen. */
export const mounts = createStore(0);

/** For when the app should start afresh and the phone won't restart it. */
export const mountAnew = (): void => mounts.set((count) => count + 1);
