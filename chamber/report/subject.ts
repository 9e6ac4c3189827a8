/*
 * Answers the admin's request for each member's visits over the last seven calendar days. The
 * handler checks the caller, fixes the first day that counts, then goes through all jewelers and
 * sums their Visits entries by action. Nothing is stored, so each request counts afresh.
 */
import { trTakvimGunu } from '@/core/base/clock';
import { adminCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches } from '../base/switches';
import { Members } from '../members/members';
import { Visits } from '../visits/visits';

/** The admin's weekly report: every shop's week, as its own statistics count it. */
export const report = subject({
  routes: {
    'GET /api/admin/jewelers-stats': (call) => {
      adminCaller(call);
      // Six days back plus today makes seven: on the 10th, the 4th is the first day counted.
      const from = trTakvimGunu(call.now() - 6 * 86_400_000);
      const items = call
        .use(Members)
        .jewelers.all()
        .map(({ id, name, active, rehberdeGizli }) => {
          // The zeros give a shop without visits a complete row; an action not listed here still
          // gets its own sum.
          const week: Record<string, number> = { view: 0, call: 0, wa: 0, web: 0, ig: 0 };
          for (const { action, day, count } of call.use(Visits).of(id))
            if (day >= from) week[action] = (week[action] ?? 0) + count;
          return { id, name, active, rehberdeGizli, week };
        });
      return { items };
    },
  },
  switches: (_, { faults }) => [
    { title: 'Haftalık kuyumcu raporu', switches: faultSwitches(faults, '/api/admin/jewelers-stats') },
  ],
});
