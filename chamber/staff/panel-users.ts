import { Accounts } from '../accounts/accounts';
import { adminCaller } from '../accounts/callers';
import { hashPassword, makePassword } from '../accounts/passwords';
import { logActivity } from '../activity/activity';
import type { Call, Routes } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';

const LIMIT = 5;

/** Only super admins get into the panel, so the team is made of them. */
const team = ({ use }: Call) => use(Accounts).admins.filter(({ role }) => role === 'superadmin');

async function addUser(call: Call) {
  const password = makePassword();
  const hash = await hashPassword(call, password);
  if (team(call).filter(({ main }) => !main).length >= LIMIT)
    refuse(409, `En çok ${LIMIT} panel kullanıcısı açabilirsin.`);
  const accounts = call.use(Accounts);
  const username = accounts.freeUsername('yonetici');
  accounts.admins.add({ username, password: hash, role: 'superadmin', validFrom: 0 });
  logActivity(call, 'yonetici-ekle', username);
  return { credentials: { username, password } };
}

export const panelUserRoutes: Routes = {
  'GET /api/admin/my-users': (call) => {
    adminCaller(call);
    const users = team(call).map(({ id, username, main = false }) => ({ id, username, main }));
    return { users, limit: LIMIT, sinirsiz: false };
  },

  'POST /api/admin/my-users': (call) => {
    adminCaller(call);
    return call.use(Repeats).once(call, call.token, () => addUser(call));
  },

  'DELETE /api/admin/my-users/:id': (call) => {
    const caller = adminCaller(call);
    const { admins } = call.use(Accounts);
    const user = admins.get(call.params.id);
    if (user?.role !== 'superadmin' || user.main) refuse(404, 'Böyle bir panel kullanıcısı yok.');
    if (user === caller) refuse(403, 'Kendi hesabını silemezsin.', 'YETKI_YOK');
    admins.remove(user.id);
    logActivity(call, 'yonetici-guncelle', `${user.username} silindi`);
  },
};
