import { jewelerUser } from '../accounts/callers';
import { subject } from '../base/subject';
import { refuse } from '../http/reply';
import { PushService } from './service';

export const pushes = subject({
  state: PushService,
  routes: {
    'GET /api/jeweler/olay-anahtari': (call) => {
      const { user, jeweler } = jewelerUser(call);
      if (user.mustChangePassword) refuse(403, 'Önce ilk girişteki kurulumu tamamla.', 'KURULUM_GEREKLI');
      return { anahtar: call.use(PushService).olayAnahtari(jeweler.id) };
    },
  },
});
