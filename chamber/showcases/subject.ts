import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, flag } from '../base/switches';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import { ownShowcase } from '../members/products';
import { namedProduct, namedShop } from './find';
import { storePage } from './pages';
import { Showcases } from './showcases';
import { productWrites } from './writes';

const LIKE = '/api/jewelers/:id/products/:product/like';

export const showcases = subject({
  state: Showcases,
  routes: {
    'GET /api/jeweler/products': (call) => {
      const { jeweler } = jewelerCaller(call);
      const showcase = ownShowcase(jeweler, call.use(Members).showcaseLimit(jeweler));
      return call.use(Members).olderServer
        ? { products: showcase.products, limit: showcase.limit }
        : showcase;
    },
    ...productWrites,
    [`POST ${LIKE}`]: async (call) => {
      const { delta } = await call.json();
      const product = namedProduct(namedShop(call), call.params.product);
      if (delta !== 1 && delta !== -1) refuse(400, 'Geçersiz beğeni');
      return call.use(Showcases).like(product, delta);
    },
    'GET /kuyumcular/:slug/': storePage,
    'GET /kuyumcular/:slug': storePage,
  },
  switches: (state, { faults }) => [
    {
      title: 'Ürün beğenisi',
      switches: [flag('Tekrar sayılsın (deduped)', state, 'deduped'), ...faultSwitches(faults, LIKE)],
    },
    { title: 'Kuyumcunun kendi vitrini', switches: faultSwitches(faults, '/api/jeweler/products') },
    {
      title: 'Ürünü değiştirme, sıralama ve silme',
      switches: faultSwitches(faults, '/api/jeweler/products/'),
    },
    {
      title: 'Sitedeki mağaza sayfaları',
      switches: faultSwitches(faults, '/kuyumcular/'),
      lines: [{ text: 'Işıklar Kuyumculuk', href: '/kuyumcular/isiklar-kuyumculuk/' }],
    },
  ],
  reset: (state) => {
    state.deduped = false;
  },
});
