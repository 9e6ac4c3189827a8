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
      // An older server passes over the field, and says "saved" all the same.
      const unknown = call.use(Members).olderServer && { geciciKapali: undefined };
      Object.assign(jeweler, profileChanges(call, jeweler, { ...body, ...unknown }));
      call.use(Members).publishDirectory();
      return { jeweler: { ...profile(jeweler), ...unknown } };
    },
    'GET /konum.html': mapPage,
  },
  switches: (_, { faults }) => [
    { title: 'İşletme bilgilerinin kaydı', switches: faultSwitches(faults, '/api/jeweler/profile') },
  ],
});
