/*
 * Lets a shop owner read the membership contract, approve it and fetch the approved copy, and
 * offers switches that make an approval outdated or lost. The routes share one `Contracts` state:
 * approving compares the request with the text as it stands now, while the copy is drawn from the
 * latest approval.
 */
import { ownerCaller } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import { subject } from '../base/subject';
import { faultSwitches, toggle } from '../base/switches';
import { refuse } from '../http/reply';
import { Contracts } from './contracts';
import { approvedCopy } from './copy';

export const contracts = subject({
  state: Contracts,
  routes: {
    'GET /api/jeweler/sozlesme-metin': (call) =>
      call.use(Contracts).textFor(ownerCaller(call, { duringSetup: true }).jeweler),

    'POST /api/jeweler/sozlesme-onay': async (call) => {
      const { jeweler } = ownerCaller(call);
      const read = await call.json();
      // Taken after the body has arrived: nothing is awaited from here to `approve`, so what was
      // compared is what gets recorded.
      const { surum, ek } = call.use(Contracts).textFor(jeweler);
      if (read.surum !== surum || read.paket !== ek.paket || read.bedel !== ek.bedel)
        refuse(409, 'Sözleşme sen okurken güncellendi. Yeni metni okuyup yeniden onayla.');
      call.use(Contracts).approve(jeweler, call.ip);
      logActivity(call, 'sozlesme-onay', `${jeweler.name}: v${surum}`);
    },

    'GET /api/jeweler/sozlesme': (call) =>
      approvedCopy(
        call.use(Contracts).latest(ownerCaller(call).jeweler.id) ??
          refuse(404, 'Onaylı sözleşme bulunamadı.'),
      ),
  },
  switches: (state, { faults }) => [
    {
      title: 'Üyelik sözleşmesi',
      switches: [
        { label: 'Yeni sürüm çıkar', turn: () => state.newVersion() },
        toggle('Paket değişti (oztasli)', state.upgraded, (on) => state.upgrade(on)),
        toggle('Onaylar kayıtta yok', state.mislaid > 0, (on) => {
          // The count as of now, so approvals given afterwards are still found.
          state.mislaid = on ? state.approvals.length : 0;
        }),
      ],
    },
    { title: 'Sözleşme metni', switches: faultSwitches(faults, '/api/jeweler/sozlesme-metin') },
  ],
  reset: (state) => state.reset(),
});
