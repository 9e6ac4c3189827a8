import type { PlainRecord } from '@/core/base/readers';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';
import { Accounts } from './accounts';
import type { AdminUser, JewelerUser } from './logins';

// Each of these checks is made again after every wait of the call, for its body or a password.

const PROXY_MS = 2 * 3_600_000;

const revoked = (): never => refuse(401, 'Oturum geçersiz', 'SESSION_REVOKED');

function payloadOf({ use, token }: Call): PlainRecord {
  if (!token) refuse(401, 'Token yok');
  return use(Accounts).sessions.read(token) ?? refuse(401, 'Geçersiz token');
}

export interface JewelerCaller {
  jeweler: JewelerRecord;
  /** The login; none when the chamber's admin is in the panel by proxy. */
  user: JewelerUser | null;
  vekil: boolean;
}

function findJeweler(call: Call): JewelerCaller {
  const { admins, jewelerUsers, sessions } = call.use(Accounts);
  const payload = payloadOf(call);
  if (payload.jewelerId === undefined) refuse(403, 'Bu işlem için kuyumcu girişi gerekir', 'YETKI_YOK');
  const jeweler = call.use(Members).jewelers.get(payload.jewelerId) ?? refuse(401, 'Kullanıcı bulunamadı');
  if (payload.vekil === true) {
    const admin = admins.get(payload.id);
    if (!admin || !sessions.isOpen(payload.yonetici, admin)) refuse(401, 'Vekalet geçersiz');
    if (!sessions.isOpen(payload.iat, admin)) revoked();
    if (call.now() >= Number(payload.iat) * 1000 + PROXY_MS) refuse(401, 'Vekalet geçersiz');
    return { jeweler, user: null, vekil: true };
  }
  const user = jewelerUsers.get(payload.id);
  if (!user || user.jewelerId !== jeweler.id) refuse(401, 'Kullanıcı bulunamadı');
  if (!sessions.isOpen(payload.iat, user)) revoked();
  return { jeweler, user, vekil: false };
}

const rightsOf = ({ jeweler, user }: JewelerCaller) =>
  JSON.stringify([jeweler.yetkiler, user?.main, user?.perms]);

/**
 * Who calls with a jeweler's token: a shop's own login, or the admin by proxy. Refuses everyone else, and every write
 * before the setup unless the endpoint is open `duringSetup`.
 */
export function jewelerCaller(call: Call, { duringSetup = false } = {}): JewelerCaller {
  const first = findJeweler(call);
  if (first.user && call.method !== 'GET' && !duringSetup) refuseBeforeSetup(first.user);
  const rights = rightsOf(first);
  return call.guard(() => {
    const caller = findJeweler(call);
    // The endpoint has let the caller in on the rights of before the wait.
    return rightsOf(caller) === rights
      ? caller
      : refuse(403, 'Yetkilerin değişti, tekrar dene.', 'YETKI_YOK');
  });
}

/** The owner, a proxy, or an employee who was given this section. A management account has no shop to keep. */
export const mayKeep = ({ jeweler, user }: JewelerCaller, section: 'magaza' | 'vitrin'): boolean =>
  !jeweler.rehberdeGizli && (!user || user.main || user.perms[section] === true);

export function permittedCaller(call: Call, section: 'magaza' | 'vitrin'): JewelerCaller {
  const caller = jewelerCaller(call);
  return mayKeep(caller, section) ? caller : refuse(403, 'Bu bölüm için iznin yok', 'YETKI_YOK');
}

/** The shop's own login; an admin by proxy is refused. */
export function jewelerUser(call: Call, { duringSetup = false } = {}): JewelerCaller & { user: JewelerUser } {
  const caller = jewelerCaller(call, { duringSetup });
  return { ...caller, user: caller.user ?? refuse(403, 'Vekaleten yapılamaz', 'YETKI_YOK') };
}

/** Whoever has only a temporary password changes nothing and opens no tool before the setup. */
export function refuseBeforeSetup(user: JewelerUser) {
  if (user.mustChangePassword) refuse(403, 'Önce hesap kurulumunu tamamla.', 'KURULUM_GEREKLI');
}

/** The main login of a shop or a management account: no employee and no proxy. */
export function ownerCaller(call: Call, { duringSetup = false } = {}) {
  const caller = jewelerUser(call, { duringSetup });
  if (!caller.user.main) refuse(403, 'Bu işlemi yalnız ana hesap yapabilir.', 'ANA_HESAP_GEREKLI');
  if (!duringSetup) refuseBeforeSetup(caller.user);
  return caller;
}

function findAdmin(call: Call, roles: AdminUser['role'][]): AdminUser {
  const payload = payloadOf(call);
  if (payload.jewelerId !== undefined) refuse(403, 'Bu işlem için yönetici girişi gerekir', 'YETKI_YOK');
  const { admins, sessions } = call.use(Accounts);
  const admin = admins.get(payload.id) ?? refuse(401, 'Kullanıcı bulunamadı');
  if (!sessions.isOpen(payload.iat, admin)) revoked();
  if (!roles.includes(admin.role)) refuse(403, 'Bu işlem için yetkin yok', 'YETKI_YOK');
  return admin;
}

/** The chamber's admin; by default only the super admin, whom the admin panel is for. */
export const adminCaller = (call: Call, roles: AdminUser['role'][] = ['superadmin']): AdminUser =>
  call.guard(() => findAdmin(call, roles));

export const anyAdmin = (call: Call): AdminUser => adminCaller(call, ['superadmin', 'admin']);
