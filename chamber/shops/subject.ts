import { permittedCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches } from '../base/switches';
import { Members } from '../members/members';
import { profile } from '../members/views';
import { profileChanges } from './changes';
import { mapPage } from './map-page';

/** A shop's own entry in the directory, as its jeweler keeps it. */
export const shops = subject({
  routes: {
    'PUT /api/jeweler/profile': async (call) => {
      const { jeweler } = permittedCaller(call, 'magaza');
      const body = await call.json();
      Object.assign(jeweler, profileChanges(call, jeweler, body));
      call.use(Members).publishDirectory();
      return { jeweler: profile(jeweler) };
    },
    'GET /konum.html': mapPage,
  },
  switches: (_, { faults }) => [
    { title: 'İşletme bilgilerinin kaydı', switches: faultSwitches(faults, '/api/jeweler/profile') },
  ],
});
