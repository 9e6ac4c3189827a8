import { readText } from '@/core/base/readers';
import { Activity, logActivity } from '../activity/activity';
import type { Call, Routes } from '../http/call';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import { profile } from '../members/views';
import { Accounts } from './accounts';
import { adminCaller } from './callers';
import { newPassword } from './jeweler-routes';
import type { AdminUser } from './logins';
import { hashPassword, passwordFits } from './passwords';

const ROLES: AdminUser['role'][] = ['superadmin', 'admin'];

const issue = ({ use }: Call, { id, username, role }: AdminUser) =>
  use(Accounts).sessions.issue({ id, username, role });

export const adminRoutes: Routes = {
  'POST /api/admin/login': async (call) => {
    const { username, password, from } = await call.json();
    const typed = { ip: call.ip, name: readText(username), password: readText(password) };
    const attempt = call.use(Accounts).guesses.begin(typed, call.now());
    const name = typed.name.trim();
    const admin = call.use(Accounts).admins.find((each) => each.username === name);
    if (!(await passwordFits(call, typed.password, admin)) || !admin)
      refuse(401, 'Kullanıcı adı veya şifre hatalı');
    attempt.right();
    if (admin.role !== from) refuse(403, 'Bu hesap bu panelden giriş yapamaz.');
    const { id, role } = admin;
    call.use(Activity).add('login', '', admin);
    return { token: issue(call, admin), admin: { id, username: admin.username, role } };
  },

  'POST /api/admin/logout': (call) => {
    adminCaller(call, ROLES);
    if (call.token) call.use(Accounts).sessions.end(call.token);
  },

  'POST /api/admin/logout-all': (call) => {
    call.use(Accounts).sessions.endAll(adminCaller(call, ROLES));
    logActivity(call, 'yonetici-cikis-tumu');
  },

  'PUT /api/admin/users/:id/password': async (call) => {
    const admin = adminCaller(call, ROLES);
    if (call.use(Accounts).admins.get(call.params.id) !== admin)
      refuse(403, 'Yalnız kendi şifreni değiştirebilirsin.', 'YETKI_YOK');
    const body = await call.json();
    if (!(await passwordFits(call, readText(body.currentPassword), admin)))
      refuse(400, 'Mevcut şifre hatalı.');
    admin.password = await hashPassword(call, newPassword(body.password));
    call.use(Accounts).sessions.endAll(admin);
    logActivity(call, 'yonetici-sifre', 'Kendi şifresini değiştirdi');
    return { token: issue(call, admin) };
  },

  /** Opens a jeweler's panel for the admin; it closes with the admin's own session. */
  'POST /api/admin/jewelers/:id/vekil': (call) => {
    const { id, username } = adminCaller(call);
    const jeweler = call.use(Members).jewelers.get(call.params.id) ?? refuse(404, 'Kuyumcu bulunamadı');
    const yonetici = call.token && call.use(Accounts).sessions.read(call.token)?.iat;
    const token = call
      .use(Accounts)
      .sessions.issue({ id, jewelerId: jeweler.id, username, vekil: true, yonetici });
    logActivity(call, 'vekaleten-giris', jeweler.name);
    return { token, jeweler: profile(jeweler) };
  },
};
