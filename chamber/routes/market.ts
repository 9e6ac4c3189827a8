import { type Routes, refuse } from '../http';
import { jewelerCaller } from '../sessions';

export const market: Routes = {
  'GET /api/jeweler/piyasa': (call) => {
    const { jeweler } = jewelerCaller(call);
    const { market } = call.world;
    if (market.refusal !== null) refuse(403, market.refusal, 'YETKI_YOK');
    if (jeweler.rehberdeGizli) refuse(403, 'Canlı piyasa yönetim hesabına açık değil', 'YETKI_YOK');
    return market.document();
  },
};
