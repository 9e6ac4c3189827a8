import { ANDROID_MAGAZA_ADRESI } from '@/core/settings';
import { opensDirectly } from './open-address';

/** The browser plays an Android phone without the store's app. */
export const magazayaGit = (): Promise<boolean> => opensDirectly(ANDROID_MAGAZA_ADRESI);
