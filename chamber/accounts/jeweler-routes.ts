import { readRecord, readText } from '@/core/base/readers';
import { Contracts } from '../contracts/contracts';
import type { Call, Routes } from '../http/call';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import { packageOf } from '../members/packages';
import { profile } from '../members/views';
import { Accounts } from './accounts';
import { jewelerCaller, jewelerUser } from './callers';
import type { JewelerUser } from './logins';
import { hashPassword, passwordFits } from './passwords';
import { refuseSpent } from './temporary-passwords';

const issue = ({ use }: Call, { id, jewelerId, username }: JewelerUser) =>
  use(Accounts).sessions.issue({ id, jewelerId, username });

export function newPassword(value: unknown): string {
  const password = readText(value);
  return password.length >= 6 ? password : refuse(400, 'Yeni şifre en az 6 karakter olmalı.');
}

/** Sets the password; every other device has to log in again, this one gets a new token. */
async function renew(call: Call, user: JewelerUser, password: string) {
  user.password = await hashPassword(call, password);
  call.use(Accounts).sessions.endAll(user);
  return { token: issue(call, user) };
}

export const jewelerRoutes: Routes = {
  'POST /api/jeweler/login': async (call) => {
    const { username, password } = await call.json();
    const typed = { ip: call.ip, name: readText(username), password: readText(password) };
    const attempt = call.use(Accounts).guesses.begin(typed, call.now());
    const name = typed.name.trim().toLowerCase();
    const user = call.use(Accounts).jewelerUsers.find((each) => each.username === name);
    if (!(await passwordFits(call, typed.password, user)) || !user)
      refuse(401, 'Kullanıcı adı veya şifre hatalı');
    attempt.right();
    refuseSpent(user, call.now(), call.use(Accounts).spoiled);
    const jeweler = call.use(Members).jewelers.get(user.jewelerId) ?? refuse(403, 'Bu hesap kapatılmış');
    return {
      token: issue(call, user),
      mustChangePassword: user.mustChangePassword,
      jeweler: profile(jeweler),
    };
  },

  'GET /api/jeweler/me': (call) => {
    const { jeweler, user, vekil } = jewelerCaller(call);
    const isMain = user?.main ?? true;
    return {
      jeweler: profile(jeweler),
      rehberdeGizli: jeweler.rehberdeGizli,
      yetkiler: jeweler.yetkiler,
      vekil,
      isMain,
      ...(isMain ? {} : { perms: user?.perms }),
      mustChangePassword: user?.mustChangePassword ?? false,
      // A shop that is only listed has no membership to approve.
      ...(jeweler.membership === 'yok' ? { sozlesmeGuncel: true } : call.use(Contracts).standing(jeweler)),
      premium: call.use(Members).tierOf(jeweler) === 'premium',
      membership: jeweler.membership,
      membershipExpiresAt: jeweler.membershipExpiresAt,
      ...(!call.use(Members).olderServer && { paket: packageOf(call, jeweler) }),
    };
  },

  'POST /api/jeweler/complete-setup': async (call) => {
    const { user, jeweler } = jewelerUser(call, { duringSetup: true });
    const body = await call.json();
    const consents = readRecord(body.consents);
    if (!user.mustChangePassword) refuse(409, 'Bu hesabın kurulumu zaten tamamlanmış.');
    call.guard(() => refuseSpent(user, call.now(), call.use(Accounts).spoiled));
    const password = newPassword(body.newPassword);
    // An employee's app sends `terms` too, without having shown any contract.
    const signs = user.main && !jeweler.rehberdeGizli;
    if (consents.kvkk !== true || (signs && consents.terms !== true)) refuse(400, 'Metinleri onaylamalısın.');
    const renewed = await renew(call, user, password);
    user.mustChangePassword = false;
    user.temporaryUntil = undefined;
    user.kvkk = { at: new Date(call.now()).toISOString(), ip: call.ip };
    if (signs) call.use(Contracts).approve(jeweler, call.ip);
    return renewed;
  },

  'POST /api/jeweler/change-password': async (call) => {
    const { user } = jewelerUser(call);
    const body = await call.json();
    if (!(await passwordFits(call, readText(body.currentPassword), user)))
      refuse(400, 'Mevcut şifre hatalı.');
    return renew(call, user, newPassword(body.newPassword));
  },

  'POST /api/jeweler/logout-all': (call) =>
    call.use(Accounts).sessions.endAll(jewelerUser(call, { duringSetup: true }).user),
};
