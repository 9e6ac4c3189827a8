import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import { profile } from '../members/views';

/** What a shop writes about itself. */
export const profiles = subject({
  routes: {
    'PUT /api/jeweler/profile': async (call) => {
      const { jeweler, user } = jewelerCaller(call);
      if (user && !user.main && !user.perms.magaza)
        refuse(403, 'Mağaza bilgilerini değiştirme iznin yok.', 'YETKI_YOK');
      const { address } = await call.json();
      if (address !== undefined) {
        if (typeof address !== 'string' || address.length > 300)
          refuse(400, 'Adres en çok 300 karakter olabilir.');
        jeweler.address = address.trim();
      }
      call.use(Members).publishDirectory();
      return { jeweler: profile(jeweler) };
    },
  },
});
