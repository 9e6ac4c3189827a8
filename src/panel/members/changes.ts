import { ApiHatasi } from '@/core/api/client';
import type { AdminKuyumcuKaydi } from '@/core/api/records';

/** Runs a change, logs it under its label and reads the list again. Tells, once that is done, whether it went through. */
export type Islem = (etiket: string, eylem: () => Promise<unknown>) => Promise<boolean>;

export interface UyeProps {
  j: AdminKuyumcuKaydi;
  islem: Islem;
}

/** Fails with the first error, but only when all have ended: the list that is read next must show them all. */
export async function allEnded(requests: Promise<unknown>[]): Promise<void> {
  const failed = (await Promise.allSettled(requests)).find((result) => result.status === 'rejected');
  if (failed) throw failed.reason;
}

/** The server said no. After any other failure of a save, nobody knows what it holds. */
export const wasRefused = (error: unknown): boolean =>
  error instanceof ApiHatasi && error.durum >= 400 && error.durum < 500;

/** How a new member finds the login. */
export const GIRIS_TARIFI =
  'Uygulamayı açın, üstteki Tolvaz logosuna art arda 5 kez dokunun (ya da 2 saniye basılı tutun); giriş ekranı açılır (ya da bu bağlantıya dokunun: tavumobil://giris).';
