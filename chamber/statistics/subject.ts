import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, flag } from '../base/switches';
import { Statistics } from './statistics';

export const statistics = subject({
  state: Statistics,
  routes: {
    // For every login of the shop: the week's figures stand on each one's home tab.
    'GET /api/jeweler/stats': (call) => ({ ...call.use(Statistics).of(jewelerCaller(call).jeweler.id) }),
  },
  switches: (state, { faults }) => [
    {
      title: 'Mağaza istatistikleri',
      switches: [
        flag('Yalnız gerçek sayımlar', state, 'noDemo'),
        ...faultSwitches(faults, '/api/jeweler/stats'),
      ],
    },
  ],
  reset: (state) => {
    state.noDemo = false;
  },
});
