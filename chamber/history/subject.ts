import { subject } from '../base/subject';
import { faultSwitches, flag, toggle } from '../base/switches';
import { plain, refuse } from '../http/reply';
import { HISTORY_DAYS } from './demo';
import { History } from './history';

const PATHS = ['/api/prices/history', '/api/prices/history/range', '/api/doviz/history'];

const daysAsked = (query: URLSearchParams) =>
  Math.min(HISTORY_DAYS, Math.max(1, Math.floor(Number(query.get('days'))) || 1));

export const history = subject({
  state: History,
  routes: {
    'GET /api/prices/history': ({ use, query }) => ({
      entries: use(History).entries(query.get('date') ?? ''),
    }),
    'GET /api/prices/history/range': ({ use, query }) => ({ data: use(History).closings(daysAsked(query)) }),
    'GET /api/doviz/history': ({ use, query }) =>
      plain(
        use(History).rateClosings(query.get('kod') ?? '', daysAsked(query)) ??
          refuse(404, 'Bu kurun kaydı yok'),
      ),
  },
  switches: (state, { faults }) => [
    {
      title: 'Geçmiş fiyatlar',
      switches: [
        flag('Geçmiş boş', state, 'empty'),
        flag('Önceki günde bozuk satır', state, 'brokenRow'),
        toggle('Euro geçmişi yok (404)', state.missingRate !== null, (on) => {
          state.missingRate = on ? 'EURTRY' : null;
        }),
        ...faultSwitches(faults, PATHS),
      ],
    },
  ],
  reset: (state) => state.duzelt(),
});
