import type { Sinir } from '@/core/members/packages';
import { subject } from '../base/subject';
import { faultSwitches, toggle } from '../base/switches';
import { employeeRoutes } from './employees';
import { panelUserRoutes } from './panel-users';
import { Staff } from './staff';

const limitSwitch = (label: string, state: Staff, limit: Sinir) =>
  toggle(label, state.limit === limit, (on) => {
    state.limit = on ? limit : null;
  });

export const staff = subject({
  state: Staff,
  routes: { ...employeeRoutes, ...panelUserRoutes },
  switches: (state, { faults }) => [
    {
      title: 'Çalışan sınırı',
      switches: [limitSwitch('0', state, 0), limitSwitch('Sınırsız', state, 'sinirsiz')],
    },
    { title: 'Çalışan ekleme', switches: faultSwitches(faults, '/api/jeweler/users', { method: 'POST' }) },
  ],
  reset: (state) => {
    state.limit = null;
  },
});
