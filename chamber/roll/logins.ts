/*
 * Finds the logins of a shop and gives its owner a temporary password. setOwnerLogin looks for the
 * main login among those of loginsOf and adds one only if there is none, so calling it again
 * renews the password and keeps the username.
 */
import { trSade } from '@/core/text/turkish';
import { Accounts } from '../accounts/accounts';
import type { TemporaryLogin } from '../accounts/temporary-passwords';
import type { Call } from '../http/call';
import type { JewelerRecord } from '../members/record';

export const loginsOf = ({ use }: Call, { id }: JewelerRecord) =>
  use(Accounts).jewelerUsers.filter(({ jewelerId }) => jewelerId === id);

/** Gives the owner this password, and a login first where there is none. */
export function setOwnerLogin(call: Call, jeweler: JewelerRecord, { password, fields }: TemporaryLogin) {
  const accounts = call.use(Accounts);
  const owner =
    loginsOf(call, jeweler).find(({ main }) => main) ??
    accounts.jewelerUsers.add({
      ...fields,
      jewelerId: jeweler.id,
      username: accounts.freeUsername(
        trSade(jeweler.name)
          .replace(/[^a-z0-9]/g, '')
          .slice(0, 16) || 'kuyumcu',
      ),
      validFrom: 0,
      main: true,
      perms: { vitrin: true, magaza: true, istatistik: true, doviz: true, kapaliMakas: true },
      createdAt: new Date(call.now()).toISOString(),
    });
  // Needed for a login that already existed; a new one merely gets the same fields again.
  Object.assign(owner, fields);
  return { username: owner.username, password };
}
