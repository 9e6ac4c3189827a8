import { kendi, readRecord, readRecords } from '@/core/base/readers';
import { LiveHas } from '../gold/has';
import { iso } from '../http/reply';
import { InviteScheme } from '../invites/scheme';
import { Prices } from '../prices/prices';
import { at, type Change, record } from './change';
import {
  absent,
  asBit,
  asText,
  escaped,
  later,
  roundedUp,
  spelledOtherwise,
  turnedRound,
  wholeSeconds,
} from './forms';

/** What a server does its own way, for a document's path, or for a route with its operation. */
export type Habits = Record<string, Change[]>;

/** Nobody shall see a price that the chamber has taken back. */
const noPricesInAStop = record((board) =>
  readRecord(board.yayin).durum === 'durduruldu' ? { ...board, prices: [] } : board,
);

/** The position that the jeweler marked, and no link that was made from it. */
const positionAlone = record(({ mapUrl, ...shop }) => {
  const [, mapLat, mapLng] = /(-?\d+\.\d+)(?:,|%2C)(-?\d+\.\d+)/.exec(String(mapUrl)) ?? [];
  return mapLat ? { ...shop, mapLat: Number(mapLat), mapLng: Number(mapLng) } : { ...shop, mapUrl };
});

const emptyLeftOut = record((fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== '')),
);

const shop = [
  at('id', asText),
  at('active|featured', asBit),
  emptyLeftOut,
  positionAlone,
  // Only the chamber's site writes the older form of the hours.
  at('workHours', absent),
];

/** Only who has won is still told so. */
const refusedWhenOff = record((answer, { use }) =>
  use(InviteScheme).kapali && !answer.kazandi
    ? { status: false, message: 'Davet sistemi şu an kapalı.', kapali: true }
    : answer,
);

const campaign = [at('id|sponsorId', asText), at('sponsor.id', asText), at('bitis', roundedUp)];

/** Places that are shared, as SQL's RANK() gives them. */
const sharedPlace = record(({ ben, kampanya, ...state }) => {
  const { puan, sira } = readRecord(ben);
  const list = readRecords(readRecord(kampanya).liste) ?? [];
  const first = list.findIndex((row) => row.puan === puan) + 1;
  return { ...state, kampanya, ben: ben && { puan, sira: first || sira } };
});

const closingPricesWhenClosed = record((settings, { use }) =>
  use(Prices).board.publication.durum === 'kapali'
    ? settings
    : { ...settings, fiyatTabani: 'oda', kapaliFiyat: null },
);

/** What the app needs no answer for gets none. */
const emptyYes: Change[] = [record((answer) => (answer.status === false ? answer : undefined))];

/** While a typed has is on air, the tool is told the live one beside it. */
const liveHasBeside = record(({ kaynak, ...status }, { use }) => {
  const { ham, at: time } = use(LiveHas);
  const live = status.mod === 'manuel' && { ham, hamZamani: iso(time) };
  return { ...status, kaynak: { ...readRecord(kaynak), ...live } };
});

/** With the threshold off, what it last held steady stays where it was. */
const oldHeldHas = at(
  'kaynak|golge',
  record((has, { use }) => {
    const lower = (lira: unknown) => Number(lira) * 0.95;
    const { alis, satis } = readRecord(has.ham);
    const isOff = use(LiveHas).esikOrani === 0;
    return isOff ? { ...has, hamEsikli: { alis: lower(alis), satis: lower(satis) } } : has;
  }),
);

/** Nobody who tries the app notices these: the chamber always has them. */
export const USUAL: Habits = {
  'app/nabiz': [at('kontrol', (ms) => new Date(Number(ms)))],
  // The document is stamped when it is written, the answer has what the database kept.
  'app/prices': [at('updatedAt', later(700))],
  'GET /api/prices': [at('updatedAt|degisimAt', wholeSeconds)],
  'GET /api/prices/history': [at('entries', turnedRound)],

  'app/rehber': [at('jewelers.*', ...shop)],
  'GET /api/jewelers': [at('jewelers.*', ...shop)],
  'GET /api/stories': [
    at('gruplar.*.jewelerId', asText),
    record(({ gruplar, ...feed }) => ((gruplar as []).length > 0 ? { ...feed, gruplar } : feed)),
  ],

  'GET /api/jeweler/me': [at('jeweler', ...shop), at('paket.ozellik', absent)],
  'GET /api/jeweler/products': [
    at('products.*.image', absent),
    record((showcase) => (showcase.sinirsiz ? { ...showcase, limit: 0 } : showcase)),
  ],
  'GET /api/jeweler/stats': [
    record(({ gunluk30, ...rest }) => ({
      ...rest,
      gunluk30: readRecords(gunluk30)?.filter(({ view }) => view !== 0),
    })),
  ],
  'GET /api/jeweler/stories': [at('hikayeler', turnedRound)],
  'GET /api/jeweler/announcements': [at('announcements.*.title|content', spelledOtherwise)],
  'GET /api/jeweler/tv-duyurular': [at('duyurular.*.id', asText), at('duyurular.*.baslik|metin', escaped)],
  'GET /api/jeweler/hesap-ayarlari': [closingPricesWhenClosed],

  'GET /api/admin/jewelers': [at('jewelers.*', at('id', asText), emptyLeftOut)],
  'GET /api/admin/inquiries': [
    at('inquiries', turnedRound),
    at('inquiries.*.name|message|phone|email', spelledOtherwise),
  ],
  'GET /api/admin/announcements': [
    at('announcements', turnedRound),
    at('announcements.*.title|content', spelledOtherwise),
  ],
  'GET /api/admin/altin-ayar': [liveHasBeside, oldHeldHas],
  'GET /api/jeweler/altin-ayar': [liveHasBeside, oldHeldHas],
  'GET /api/admin/fiyat-kaynak': [oldHeldHas],
  'POST /yonetim gunlukAyarla': [
    record(({ gunler, ...rest }, { asked }) => ({
      ...rest,
      gunler: { [String(asked.gun)]: kendi(readRecord(gunler), String(asked.gun)) },
    })),
  ],

  'POST /api/davet/kayit': [
    sharedPlace,
    at('kampanya', ...campaign),
    at('kazandi', at('sponsor.id', asText), at('sonTeslim', roundedUp)),
  ],
  'GET /api/kampanya': [at('kampanya', ...campaign)],
  'GET /api/admin/kampanyalar': [
    at('kampanyalar.*', ...campaign),
    at('kampanyalar.*.kazananlar.*.sonTeslim', roundedUp),
  ],
  'GET /api/jeweler/kampanyalar': [at('kampanyalar.*.id', asText), at('kampanyalar.*.bitis', roundedUp)],

  // Any stamp that changes will do.
  'POST /api/gun': [at('guncelleme', asText)],
  'GET /api/gun/:kod': [at('guncelleme', asText)],
  'PUT /api/gun/:kod': [at('guncelleme', asText), at('getirenler', absent)],
  'POST /api/gun/:kod/isaret': [at('guncelleme', asText)],
};

/** These show: only for tests that ask for a stranger. */
export const STRANGE: Habits = {
  'app/prices': [noPricesInAStop],
  'GET /api/prices': [noPricesInAStop],
  'POST /api/davet/kayit': [refusedWhenOff],
  'GET /api/kampanya': [refusedWhenOff],
  'POST /api/davet/takma-ad': [refusedWhenOff],
  'PUT /api/admin/price-hours': emptyYes,
  'PUT /api/admin/pano-ayar': emptyYes,
  'PUT /api/admin/has-esik': emptyYes,
  'POST /yonetim bildiriAyarla': emptyYes,
  'POST /yonetim bildirimGonder': emptyYes,
  'POST /yonetim zamanla': emptyYes,
};
