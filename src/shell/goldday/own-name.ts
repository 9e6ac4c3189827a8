import { quietly } from '@/core/base/async';
import { storage } from '@/platform/storage';

/** The name under which the user last added himself to a group, as plain text. */
export const ADIM_ANAHTARI = 'tavu_altin_gunu_adim';

export const adimiOku = (): Promise<string | null> => storage.get(ADIM_ANAHTARI).catch(() => null);

export const adimiYaz = (ad: string): void => quietly(storage.set(ADIM_ANAHTARI, ad));
