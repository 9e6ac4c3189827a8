import { adminCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { Activity } from './activity';

export const activity = subject({
  state: Activity,
  routes: {
    'GET /api/admin/activity': (call) => {
      adminCaller(call);
      return { activity: call.use(Activity).entries };
    },
  },
});
