import { subject } from '../base/subject';
import { faultSwitches, flag } from '../base/switches';
import { adminRoutes, jewelerRoutes, publicRoutes } from './routes';
import { Stories } from './stories';

export const stories = subject({
  state: Stories,
  routes: { ...publicRoutes, ...jewelerRoutes, ...adminRoutes },
  switches: (state, { faults }) => [
    {
      title: 'Hikâyeler',
      switches: [
        flag('Hiç hikâye yok', state, 'empty'),
        {
          label: 'En yeni kuyumcu hikâyesini askıya al',
          turn() {
            const story = state.live().findLast(({ tur }) => tur === 'kuyumcu');
            if (story) state.suspend(story);
          },
        },
        flag('Hikâye hakkı dolu (sınırlı paketler)', state, 'quotaUsed'),
        flag('Pakette hikâye yok', state, 'notInPackage'),
        ...faultSwitches(faults, '/api/stories'),
      ],
    },
    { title: 'Hikâye paylaşma', switches: faultSwitches(faults, '/api/jeweler/stories', { method: 'POST' }) },
  ],
  reset(state) {
    state.empty = state.quotaUsed = state.notInPackage = false;
  },
});
