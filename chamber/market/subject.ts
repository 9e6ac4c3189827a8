/*
 * Serves the live market to logged-in jewelers and offers switches that bring it into awkward
 * states. The route, the switches, the reset and the tick all work on the same board. Each tick
 * lets items requote at their own pace, while a reset clears every special state and requotes at
 * once.
 */
import { jewelerCaller } from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, flag, toggle } from '../base/switches';
import type { Fault } from '../http/faults';
import { refuse } from '../http/reply';
import { MarketBoard } from './board';

/** Asked too often, with each header that may say how long to wait. */
const TOO_OFTEN = (
  [
    ['retry-after', '12'],
    ['ratelimit-reset', '20'],
    ['ratelimit', 'limit=100, remaining=0, reset=45'],
  ] as const
).map(([header, value]): [string, Fault] => [
  `429, ${header}: ${value}`,
  { tur: 'durum', durum: 429, basliklar: { [header]: value } },
]);
/**
 * The same refusal with no waiting time in any header, so the app has to choose its own.
 */
const TOO_OFTEN_SILENT: [string, Fault] = ['429, süresiz', { tur: 'durum', durum: 429 }];

export const market = subject({
  state: MarketBoard,
  routes: {
    'GET /api/jeweler/piyasa': (call) => {
      // The caller is identified first. A refusal set by switch comes before the check for hidden
      // accounts, so while it is on, the management account reads those words as well.
      const { jeweler } = jewelerCaller(call);
      const board = call.use(MarketBoard);
      if (board.refusal !== null) refuse(403, board.refusal, 'YETKI_YOK');
      if (jeweler.rehberdeGizli) refuse(403, 'Canlı piyasa yönetim hesabına açık değil', 'YETKI_YOK');
      return board.document();
    },
  },
  switches: (board, { faults }) => [
    {
      title: 'Canlı piyasa',
      switches: [
        toggle('Sustu (12 dk)', board.isSilent, (on) => board.sustur(on)),
        flag('Tek listeli eski sunucu', board, 'olderServer'),
        flag('Boş liste', board, 'empty'),
        toggle('Hesaplara kapalı (403)', board.refusal !== null, (on) => {
          // Null means open. The route compares with null, so any string, even an empty one,
          // closes the market.
          board.refusal = on ? 'Canlı piyasa aidat ödenene kadar kapalı' : null;
        }),
      ],
    },
    {
      title: 'Canlı piyasa ucu (/api/jeweler/piyasa)',
      switches: faultSwitches(faults, '/api/jeweler/piyasa', { more: [...TOO_OFTEN, TOO_OFTEN_SILENT] }),
    },
  ],
  reset: (board) => board.duzelt(),
  tick: (board) => board.move(),
});
