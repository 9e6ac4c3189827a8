import { anyAdmin } from '../accounts/callers';
import { subject } from '../base/subject';
import { adminJeweler } from './admin-view';
import { Members } from './members';

export const members = subject({
  state: Members,
  routes: {
    'GET /api/admin/jewelers': (call) => {
      anyAdmin(call);
      return {
        jewelers: call
          .use(Members)
          .jewelers.all()
          .map((jeweler) => adminJeweler(call, jeweler)),
      };
    },
    'GET /api/jewelers': ({ use }) => ({ jewelers: use(Members).publicJewelers() }),
  },
});
