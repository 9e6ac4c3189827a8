import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches } from '../base/switches';
import { Announcements } from './announcements';

export const announcements = subject({
  state: Announcements,
  routes: {
    'GET /api/jeweler/announcements': (call) => ({
      announcements: jewelerCaller(call).jeweler.rehberdeGizli ? [] : call.use(Announcements).forJewelers(),
    }),
  },
  switches: (_, { faults }) => [
    { title: 'Kuyumcu duyuruları', switches: faultSwitches(faults, '/api/jeweler/announcements') },
  ],
});
