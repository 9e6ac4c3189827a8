import { IOS_MAGAZA_ADRESI } from '@/core/settings';
import { opensDirectly } from './open-address';

/** Opens the app's page in the phone's store, and gives whether it did. Never fails. */
export const magazayaGit = (): Promise<boolean> => opensDirectly(IOS_MAGAZA_ADRESI);
