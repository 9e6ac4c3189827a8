import type { MagazaOlayi } from '@/core/api/public';
import { subject } from '../base/subject';
import { faultSwitches } from '../base/switches';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import { namedProduct, namedShop } from '../showcases/find';
import { Visits } from './visits';

const ACTIONS: MagazaOlayi[] = ['view', 'call', 'wa', 'yol', 'web', 'ig', 'urun'];

export const visits = subject({
  state: Visits,
  routes: {
    'POST /api/jewelers/:id/track': async (call) => {
      const body = await call.json();
      const shop = namedShop(call);
      const action = ACTIONS.find((known) => known === body.action) ?? refuse(400, 'Geçersiz işlem');
      call.use(Visits).add(shop.id, action, {
        productId: action === 'urun' ? namedProduct(shop, body.urunId).id : null,
        mixed: action === 'web' && body.igAyri !== true,
      });
    },
  },
  switches: (state, { use, faults }) => [
    {
      title: 'Bugünkü mağaza sayımları',
      switches: faultSwitches(faults, '/api/jewelers/:id/track'),
      lines: use(Members)
        .jewelers.all()
        .flatMap(({ id, name }) => {
          const counts = Object.entries(state.onDay(id)).map((pair) => pair.join(' × '));
          return counts.length > 0 ? [{ text: `${name}: ${counts.join(', ')}` }] : [];
        }),
    },
  ],
});
