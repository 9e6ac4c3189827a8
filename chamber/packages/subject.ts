import { isRecord, type PlainRecord, wholeNumber } from '@/core/base/readers';
import { DIGER_SIRALARI, PREMIUM_SIRALARI } from '@/core/members/directory-order';
import { ALANLAR, PAKETLER, sinirGecerliMi } from '@/core/members/packages';
import { adminCaller } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import { inWords } from '../activity/in-words';
import { subject } from '../base/subject';
import { faultSwitches, faultToggle, toggle } from '../base/switches';
import { Contracts } from '../contracts/contracts';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { PackageSettings, type Settings } from './packages';

const PRICE_CAP = 1_000_000;
const UNKNOWN = { tur: 'durum', durum: 404 } as const;

const invalid = (): never => refuse(400, 'Geçersiz paket ayarı');

function withChanges(state: PackageSettings, body: PlainRecord): Settings {
  const next = state.current();
  for (const paket of PAKETLER) {
    const given = body[paket] ?? {};
    for (const [key, value] of Object.entries(isRecord(given) ? given : invalid())) {
      const alan = ALANLAR.find((each) => each === key) ?? invalid();
      next[paket] = { ...next[paket], [alan]: sinirGecerliMi(alan, value) ? value : invalid() };
    }
  }
  if ('premiumSira' in body) {
    const order = PREMIUM_SIRALARI.find((each) => each === body.premiumSira) ?? invalid();
    if (state.older && order === 'takipci') invalid();
    // An older server passes over this one in silence.
    if (!state.older || order !== 'karisik') next.premiumSira = order;
  }
  if ('digerSira' in body && !state.older)
    next.digerSira = DIGER_SIRALARI.find((each) => each === body.digerSira) ?? invalid();
  return next;
}

function listPrices({ use }: Call) {
  const { listPrices: prices, kdvDahil } = use(Contracts);
  return { listeFiyat: { ...prices, kdvDahil }, tavan: PRICE_CAP };
}

export const packages = subject({
  state: PackageSettings,
  routes: {
    'GET /api/admin/paket-ayarlari': (call) => {
      adminCaller(call);
      return call.use(PackageSettings).view();
    },

    'PUT /api/admin/paket-ayarlari': async (call) => {
      const { username } = adminCaller(call);
      const { onizle, ...body } = await call.json();
      const state = call.use(PackageSettings);
      const next = withChanges(state, body);
      if (onizle === true) return { ...state.view(next), etkilenen: state.affected(next) };
      state.save(next, username);
      logActivity(call, 'paket-ayar', inWords(body));
      return state.view();
    },

    'GET /api/admin/liste-fiyat': (call) => {
      adminCaller(call);
      return listPrices(call);
    },

    'PUT /api/admin/liste-fiyat': async (call) => {
      adminCaller(call);
      const body = await call.json();
      const contracts = call.use(Contracts);
      const prices = { ...contracts.listPrices };
      for (const paket of PAKETLER)
        if (paket in body)
          prices[paket] = wholeNumber(body[paket], 1, PRICE_CAP) ?? refuse(400, 'Geçersiz liste fiyatı');
      const { kdvDahil = contracts.kdvDahil } = body;
      if (typeof kdvDahil !== 'boolean') refuse(400, 'Geçersiz KDV seçimi');
      contracts.listPrices = prices;
      contracts.kdvDahil = kdvDahil;
      logActivity(call, 'paket-ayar', `Liste fiyatı: ${inWords(body)}`);
      return listPrices(call);
    },
  },
  switches: (state, { faults }) => [
    {
      title: 'Paket ayarları',
      switches: [
        toggle('Eski sunucu (digerSira, takipci, oneCikanSerit yok)', state.older, (on) =>
          state.playOlder(on),
        ),
        faultToggle('Liste fiyatı yok (404)', faults, '/api/admin/liste-fiyat', UNKNOWN),
        ...faultSwitches(faults, '/api/admin/paket-ayarlari', {
          more: [['Paket ayarları yok (404)', UNKNOWN]],
        }),
      ],
    },
  ],
  reset: (state) => state.playOlder(false),
});
