import { subject } from '../base/subject';
import { Accounts } from './accounts';
import { adminRoutes } from './admin-routes';
import { jewelerRoutes } from './jeweler-routes';

const names = (users: { username: string }[]) => users.map(({ username }) => username);

export const accounts = subject({
  state: Accounts,
  routes: { ...jewelerRoutes, ...adminRoutes },
  switches: (state) => [
    {
      title: 'Oturumlarını kapat',
      switches: names([...state.jewelerUsers.all(), ...state.admins.all()]).map((username) => ({
        label: username,
        turn: () => state.oturumlariKapat(username),
      })),
    },
  ],
  greeting: ({ jewelerUsers, admins, passwords }) => [
    `Kuyumcu:    ${names(jewelerUsers.all()).join(', ')} · şifre ${passwords.kuyumcu}`,
    `Yönetici:   ${names(admins.all()).join(', ')} · şifre ${passwords.yonetici}`,
  ],
});
