import { ANDROID_MAGAZA_ADRESI, ANDROID_PAKET } from '@/core/settings';
import { opensDirectly } from './open-address';

/** Without the store's app, the app's page on the web. */
export const magazayaGit = async (): Promise<boolean> =>
  (await opensDirectly(`market://details?id=${ANDROID_PAKET}`)) || opensDirectly(ANDROID_MAGAZA_ADRESI);
