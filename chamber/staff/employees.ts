import { readRecord } from '@/core/base/readers';
import { uygulananSayi } from '@/core/members/packages';
import { Accounts } from '../accounts/accounts';
import { ownerCaller } from '../accounts/callers';
import type { JewelerUser } from '../accounts/logins';
import { temporaryLogin } from '../accounts/temporary-passwords';
import type { Call, Routes } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';
import { packageOf } from '../members/packages';
import type { JewelerRecord } from '../members/record';

const FIRST_RIGHTS: JewelerUser['perms'] = {
  vitrin: true,
  magaza: true,
  istatistik: true,
  doviz: false,
  kapaliMakas: false,
};

function staffOf(call: Call, jeweler: JewelerRecord) {
  const { calisan } = packageOf(call, jeweler).sinir;
  return {
    users: call.use(Accounts).jewelerUsers.filter(({ jewelerId }) => jewelerId === jeweler.id),
    limit: uygulananSayi(calisan, 'calisan'),
    sinirsiz: calisan === 'sinirsiz',
  };
}

/** The employee that the path names, if they are this shop's. */
function employee(call: Call, jeweler: JewelerRecord): JewelerUser {
  const user = call.use(Accounts).jewelerUsers.get(call.params.id);
  return user?.jewelerId === jeweler.id && !user.main ? user : refuse(404, 'Böyle bir çalışan hesabı yok.');
}

async function addEmployee(call: Call, { jeweler, user: owner }: ReturnType<typeof ownerCaller>) {
  const { password, fields } = await temporaryLogin(call);
  const { users, limit } = staffOf(call, jeweler);
  if (users.filter(({ main }) => !main).length >= limit)
    refuse(
      409,
      limit === 0 ? 'Paketinde çalışan hesabı yok.' : `En çok ${limit} çalışan hesabı açabilirsin.`,
    );
  const accounts = call.use(Accounts);
  const { username } = accounts.jewelerUsers.add({
    ...fields,
    jewelerId: jeweler.id,
    username: accounts.freeUsername(owner.username),
    validFrom: 0,
    main: false,
    perms: { ...FIRST_RIGHTS },
    createdAt: new Date(call.now()).toISOString(),
  });
  return { credentials: { username, password } };
}

export const employeeRoutes: Routes = {
  'GET /api/jeweler/users': (call) => {
    const { users, ...limit } = staffOf(call, ownerCaller(call).jeweler);
    return { users: users.map(({ id, username, main, perms }) => ({ id, username, main, perms })), ...limit };
  },

  'POST /api/jeweler/users': (call) => {
    const owner = ownerCaller(call);
    return call.use(Repeats).once(call, call.token, () => addEmployee(call, owner));
  },

  'DELETE /api/jeweler/users/:id': (call) =>
    call.use(Accounts).jewelerUsers.remove(employee(call, ownerCaller(call).jeweler).id),

  'POST /api/jeweler/users/:id/reset-password': async (call) => {
    const { jeweler } = ownerCaller(call);
    const { password, fields } = await temporaryLogin(call);
    const user = Object.assign(employee(call, jeweler), fields);
    call.use(Accounts).sessions.endAll(user);
    return { credentials: { username: user.username, password } };
  },

  'PUT /api/jeweler/users/:id/perms': async (call) => {
    const { jeweler } = ownerCaller(call);
    const changes = readRecord((await call.json()).perms);
    const user = employee(call, jeweler);
    if (Object.keys(changes).length === 0) refuse(400, 'Değiştirilecek izin yok.');
    for (const [key, on] of Object.entries(changes)) {
      if (!Object.hasOwn(FIRST_RIGHTS, key) || typeof on !== 'boolean') refuse(400, 'Geçersiz izin.');
      if (on && (key === 'doviz' || key === 'kapaliMakas') && !jeweler.yetkiler[key])
        refuse(403, 'Mağazanda olmayan bir yetkiyi çalışanına veremezsin.', 'YETKI_YOK');
    }
    user.perms = { ...user.perms, ...changes };
    return { perms: user.perms };
  },
};
