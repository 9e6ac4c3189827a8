import { adminCaller, jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, flag } from '../base/switches';
import { Members } from '../members/members';
import { Statistics } from './statistics';

export const statistics = subject({
  state: Statistics,
  routes: {
    // For every login of the shop: the week's figures stand on each one's home tab.
    'GET /api/jeweler/stats': (call) => ({ ...call.use(Statistics).of(jewelerCaller(call).jeweler.id) }),

    'GET /api/admin/jewelers-stats': (call) => {
      adminCaller(call);
      const items = call
        .use(Members)
        .jewelers.all()
        .map(({ id, name, active, rehberdeGizli }) => ({
          id,
          name,
          active,
          rehberdeGizli,
          week: call.use(Statistics).of(id).week,
        }));
      return { items };
    },
  },
  switches: (state, { faults }) => [
    {
      title: 'Mağaza istatistikleri',
      switches: [
        flag('Yalnız gerçek sayımlar', state, 'noDemo'),
        ...faultSwitches(faults, '/api/jeweler/stats'),
      ],
    },
    { title: 'Haftalık kuyumcu raporu', switches: faultSwitches(faults, '/api/admin/jewelers-stats') },
  ],
  reset: (state) => {
    state.noDemo = false;
  },
});
