import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, faultToggle } from '../base/switches';
import { adminRoutes } from './admin-routes';
import { Announcements } from './announcements';
import { tvRoutes } from './tv-routes';

export const announcements = subject({
  state: Announcements,
  routes: {
    ...adminRoutes,
    ...tvRoutes,
    'GET /api/jeweler/announcements': (call) => ({
      announcements: jewelerCaller(call).jeweler.rehberdeGizli ? [] : call.use(Announcements).forJewelers(),
    }),
  },
  switches: (_, { faults }) => [
    { title: 'Kuyumcu duyuruları', switches: faultSwitches(faults, '/api/jeweler/announcements') },
    {
      title: 'Duyuru yayınlama',
      switches: faultSwitches(faults, '/api/admin/announcements', { method: 'POST' }),
    },
    {
      title: 'Duyuru listesi',
      switches: [
        ...faultSwitches(faults, '/api/admin/announcements', { method: 'GET' }),
        faultToggle(
          'Sıradaki yanıt sonrakinden geç gelir',
          faults,
          '/api/admin/announcements',
          { tur: 'gecikme', ms: 8000 },
          { method: 'GET', nth: 1 },
        ),
      ],
    },
    {
      title: 'TV duyurusu ekleme',
      switches: faultSwitches(faults, '/api/jeweler/tv-duyurular', { method: 'POST' }),
    },
  ],
});
