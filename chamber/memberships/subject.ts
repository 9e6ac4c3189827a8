import { subject } from '../base/subject';
import { flag, toggle } from '../base/switches';
import { Members } from '../members/members';
import { Memberships, type Permission } from './memberships';

const SHOPS = { isiklar: 1, oztasli: 5, fiyatmasasi: 17 };
const ENDS = { '20 gün kaldı': 20, '5 gün kaldı': 5, 'Süresi doldu': -3 };
const PERMISSIONS: [string, Permission][] = [
  ['Döviz kurları', 'doviz'],
  ['Altın fiyatları', 'altinFiyat'],
  ['Kapalı saat fiyatı', 'kapaliMakas'],
  ['TV duyuruları', 'tvDuyuru'],
];

export const memberships = subject({
  state: Memberships,
  followClock: (state) => state.followEnds(),
  reset: (state) => state.reset(),
  switches(state, { use }) {
    const members = use(Members);
    const ends = (login: keyof typeof SHOPS) => ({
      title: `Üyelik bitişi (${login})`,
      switches: Object.entries(ENDS).map(([label, days]) =>
        toggle(label, state.daysLeft.get(SHOPS[login]) === days, (on) =>
          state.endIn(SHOPS[login], on ? days : null),
        ),
      ),
    });
    const permissions = (login: keyof typeof SHOPS) => ({
      title: `Yetkiler (${login})`,
      switches: PERMISSIONS.map(([label, key]) =>
        toggle(label, members.jewelers.get(SHOPS[login])?.yetkiler[key] === true, (on) =>
          state.permit(SHOPS[login], key, on),
        ),
      ),
    });
    return [
      ends('isiklar'),
      ends('oztasli'),
      permissions('isiklar'),
      permissions('fiyatmasasi'),
      {
        title: 'Paketler',
        switches: [
          toggle('Vitrinsiz paket', members.noShowcase, (on) => state.closeShowcases(on)),
          flag('Eski sunucu (paket, acik, geciciKapali yok)', members, 'olderServer'),
        ],
      },
    ];
  },
});
