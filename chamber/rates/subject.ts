import { adminCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, faultToggle, flag, toggle } from '../base/switches';
import { plain } from '../http/reply';
import { RateBoard } from './board';

export const rates = subject({
  state: RateBoard,
  routes: {
    'GET /api/doviz': ({ use }) => plain(use(RateBoard).document()),
    /** The day that the caller names only keeps caches apart; yesterday is the chamber's own. */
    'GET /api/doviz/dunku': ({ use }) => plain(use(RateBoard).yesterday()),
    'GET /api/admin/doviz-fark': (call) => {
      adminCaller(call);
      return { sonDegisiklik: call.use(RateBoard).lastChange };
    },
  },
  switches: (board, { faults, now }) => [
    {
      title: 'Döviz kurları',
      switches: [
        flag('Elle kayıtsız eski sunucu', board, 'olderServer'),
        {
          label: 'Elle kurlar: CHF 2, AUD 4, CAD 11 günlük',
          turn: () => board.elleGir({ CHFTRY: 2, AUDTRY: 4, CADTRY: 11 }),
          on: (board.elleYasi('CADTRY') ?? 0) >= 10,
        },
        toggle('Bayat kur', board.isStale, (on) => board.eskiYap(on)),
        flag('Makas değişti', board, 'edited'),
        toggle('Kurları bir kuyumcu değiştirdi', board.lastChange?.tur === 'kuyumcu', (on) => {
          board.lastChange = on
            ? { ad: 'Işıklar Kuyumculuk', tur: 'kuyumcu', at: new Date(now()).toISOString() }
            : null;
        }),
        faultToggle('Dünün kuru yok (404)', faults, '/api/doviz/dunku', { tur: 'durum', durum: 404 }),
      ],
    },
    { title: 'Döviz ucu (/api/doviz)', switches: faultSwitches(faults, '/api/doviz') },
  ],
  reset: (board) => board.duzelt(),
  tick: (board) => board.move(),
});
