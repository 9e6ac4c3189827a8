import { adminCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, toggle } from '../base/switches';
import { Prices } from '../prices/prices';
import { RateBoard } from '../rates/board';
import { DEMO_WARNINGS, PriceSource } from './source';

export const source = subject({
  state: PriceSource,
  routes: {
    'GET /api/admin/fiyat-kaynak': (call) => {
      adminCaller(call);
      const { kaynak, updatedAt } = call.use(Prices).board.document();
      return {
        mod: kaynak,
        odaFeed: { sonGuncelleme: updatedAt },
        dovizAkis: call.use(RateBoard).feed(),
        fiyatDikkat: call.use(PriceSource).warnings,
      };
    },
  },
  switches: (state, { faults }) => [
    {
      title: 'Fiyat kaynağının durumu',
      switches: [
        toggle('Fiyat uyarıları', state.warnings.length > 0, (on) => {
          state.warnings = on ? DEMO_WARNINGS : [];
        }),
        ...faultSwitches(faults, '/api/admin/fiyat-kaynak', { method: 'GET' }),
      ],
    },
  ],
  reset: (state) => {
    state.warnings = [];
  },
});
