/*
 * Joins the currency rates to the chamber's HTTP server and to its switch panel. The handlers and
 * the switches work on one shared RateBoard: the public GETs read its document and yesterday's
 * rates, while the editing routes first turn the caller into a Kim and pass that on to rateRecord,
 * saveRates or switchMode. The switches change the same board, so whatever they set shows in the
 * next answer; the fault switches act on named paths instead.
 */
import type { Kim } from '@/core/rates/currencies';
import { DOVIZ_KUR_KODLARI } from '@/core/rates/format';
import {
  adminCaller,
  type JewelerCaller,
  jewelerCaller,
  jewelerUser,
  refuseBeforeSetup,
} from '../accounts/callers';
import { subject } from '../base/subject';
import { faultSwitches, faultToggle, flag, toggle } from '../base/switches';
import type { Call } from '../http/call';
import { plain, refuse } from '../http/reply';
import { RateBoard } from './board';
import { rateRecord, saveRates, switchMode } from './editing';

/**
 * Stands as an argument before `await call.json()` in the PUT routes, so the caller is looked up
 * before the body is read.
 */
const admin = (call: Call): Kim => ({ ad: adminCaller(call).username, tur: 'admin' });

/** The shop needs the right, and an employee his own grant as well. */
function permitted({ jeweler, user }: JewelerCaller): Kim {
  // The shop's right is tested first, so no grant of an employee can make up for it.
  if (!jeweler.yetkiler.doviz) refuse(403, 'Döviz kurlarını yönetme yetkiniz yok.', 'YETKI_YOK');
  // The main login needs no grant, and a caller without a `user` passes on the shop's right alone.
  if (user && !user.main && !user.perms.doviz) refuse(403, 'Döviz kurları için izniniz yok.', 'IZIN_YOK');
  if (user) refuseBeforeSetup(user);
  return { ad: jeweler.name, tur: 'kuyumcu' };
}

const EDITING = ['/api/admin/doviz-fark', '/api/jeweler/doviz-fark', '/api/admin/doviz-kip'];

/**
 * Reading goes through jewelerCaller and writing through jewelerUser, in line with the rights
 * table, where a proxy may read the spreads but not change them.
 */
export const rates = subject({
  state: RateBoard,
  routes: {
    'GET /api/doviz': ({ use }) => plain(use(RateBoard).document()),
    /** The day that the caller names only keeps caches apart; yesterday is the chamber's own. */
    'GET /api/doviz/dunku': ({ use }) => plain(use(RateBoard).yesterday()),
    'GET /api/admin/doviz-fark': (call) => rateRecord(call, admin(call)),
    'PUT /api/admin/doviz-fark': async (call) => saveRates(call, admin(call), await call.json()),
    'PUT /api/admin/doviz-kip': async (call) => switchMode(call, admin(call), await call.json()),
    'GET /api/jeweler/doviz-fark': (call) => rateRecord(call, permitted(jewelerCaller(call))),
    'PUT /api/jeweler/doviz-fark': async (call) =>
      saveRates(call, permitted(jewelerUser(call)), await call.json()),
  },
  switches: (board, { faults, now }) => [
    {
      title: 'Döviz kurları',
      switches: [
        flag('Elle kayıtsız eski sunucu', board, 'olderServer'),
        {
          label: 'Elle kurlar: CHF 2, AUD 4, CAD 11 günlük',
          // The numbers are ages in days. The switch shows as on from a CAD age of 10, so 11
          // lights it; no manual entry counts as 0.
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
    {
      title: 'Döviz düzenleme',
      switches: [
        flag('Piyasa verisi yok', board, 'noProvider'),
        toggle('EUR verisi tutarsız', board.inconsistent !== null, (on) => {
          board.inconsistent = on ? 'EURTRY' : null;
        }),
        { label: 'USD sıçrar, kayıtlı farkı askıda kalır', turn: () => board.suspendSpread() },
        toggle('Kuyumcuya yalnız USD', board.jewelerCodes.length === 1, (on) => {
          // A list of exactly one code is what reads as on, so switching off puts the full list
          // back.
          board.jewelerCodes = on ? ['USDTRY'] : DOVIZ_KUR_KODLARI;
        }),
        flag('Yuvarlamasız eski sunucu', board, 'noRounding'),
        flag('Elleye geçen kur değersiz kalır', board, 'fillsNothing'),
      ],
    },
    { title: 'Döviz kaydı (PUT)', switches: faultSwitches(faults, EDITING, { method: 'PUT' }) },
    { title: 'Döviz ucu (/api/doviz)', switches: faultSwitches(faults, '/api/doviz') },
  ],
  reset: (board) => board.duzelt(),
  tick: (board) => board.move(),
});
