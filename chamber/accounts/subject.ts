import { subject } from '../base/subject';
import { toggle } from '../base/switches';
import { Accounts } from './accounts';
import { adminRoutes } from './admin-routes';
import { NEW_OWNER } from './demo';
import { jewelerRoutes } from './jeweler-routes';

const names = (users: { username: string }[]) => users.map(({ username }) => username);

const spoil = (label: string, state: Accounts, how: Accounts['spoiled']) =>
  toggle(label, state.spoiled === how, (on) => {
    state.spoiled = on ? how : null;
  });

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
    {
      title: 'Geçici şifreler',
      switches: [spoil('Süresi doldu', state, 'expired'), spoil('İptal edildi', state, 'withdrawn')],
    },
  ],
  reset: (state) => {
    state.spoiled = null;
  },
  greeting: ({ jewelerUsers, admins, passwords }) => [
    `Kuyumcu:    ${names(jewelerUsers.filter((user) => !user.mustChangePassword)).join(', ')} · şifre ${passwords.kuyumcu}`,
    `İlk giriş:  ${NEW_OWNER} · geçici şifre ${passwords.gecici}`,
    `Yönetici:   ${names(admins.all()).join(', ')} · şifre ${passwords.yonetici}`,
  ],
});
