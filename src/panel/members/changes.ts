import { getAdminJewelers } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi, Kimlik } from '@/core/api/records';
import { esit } from '@/core/base/equal';
import { readFirst } from '@/panel/kit/changes/outcome';

/**
 * Runs a change, logs it under its label and reads the list again. Tells, once that is done, whether it went through.
 * `holds`: whether the members, read after a lost answer, show the change.
 */
export type Islem = (
  etiket: string,
  eylem: () => Promise<unknown>,
  holds?: (members: AdminKuyumcuKaydi[]) => boolean,
) => Promise<boolean>;

export interface UyeProps {
  j: AdminKuyumcuKaydi;
  islem: Islem;
}

export const memberOf = (members: readonly AdminKuyumcuKaydi[], id: Kimlik) =>
  members.find((member) => String(member.id) === String(id));

/** For a change that counts on what the admin saw: another one may have sold a year meanwhile. Then it must not be written. */
export async function stillStands<T>(
  token: string,
  seen: T,
  read: (members: AdminKuyumcuKaydi[]) => T,
): Promise<void> {
  const members = await readFirst(getAdminJewelers(token));
  if (!esit(read(members), seen))
    throw new Error(
      'Kayıt bu arada değişmiş; değişikliğin kaydedilmedi. Liste yenilendi — son hâline bakıp yeniden dene.',
    );
}

/** Fails with the first error, but only when all have ended: the list that is read next must show them all. */
export async function allEnded(requests: Promise<unknown>[]): Promise<void> {
  const failed = (await Promise.allSettled(requests)).find((result) => result.status === 'rejected');
  if (failed) throw failed.reason;
}

/** How a new member finds the login. */
export const GIRIS_TARIFI =
  'Uygulamayı açın, üstteki Tolvaz logosuna art arda 5 kez dokunun (ya da 2 saniye basılı tutun); giriş ekranı açılır (ya da bu bağlantıya dokunun: tavumobil://giris).';
