import { DAY_MS, TR_OFFSET_MS, turkishDayNumber } from '@/core/base/clock';
import { kendi, readRecord, readRecords } from '@/core/base/readers';
import { LiveHas } from '../gold/has';
import { iso } from '../http/reply';
import { InviteScheme } from '../invites/scheme';
import { Prices } from '../prices/prices';
import { at, type Change, record } from './change';
import {
  absent,
  asText,
  emptyMapAsList,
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

/** The currency market rests at weekends and on holidays: its last rates are of an evening before. */
const ofLastEvening: Change = (_, { now }) =>
  new Date(turkishDayNumber(now()) * DAY_MS - TR_OFFSET_MS - 60_000).toISOString();

/** The position that the jeweler marked, and no link that was made from it. */
const positionAlone = record(({ mapUrl, ...shop }) => {
  const [, mapLat, mapLng] = /(-?\d+\.\d+)(?:,|%2C)(-?\d+\.\d+)/.exec(String(mapUrl)) ?? [];
  return mapLat ? { ...shop, mapLat: Number(mapLat), mapLng: Number(mapLng) } : { ...shop, mapUrl };
});

const shop = [
  positionAlone,
  // The older forms of the hours and of the photos are only written by the chamber's site.
  at('workHours', absent),
  at('products.*.image', absent),
];

const refusedWhenOff: Change = (answer, { use }) =>
  use(InviteScheme).kapali ? { status: false, message: 'Davet sistemi şu an kapalı.', kapali: true } : answer;

const campaign = [at('sponsor.id', asText), at('bitis', roundedUp)];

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
export const USUAL: Habits = {};

/** These show, or the app doesn't bear them yet: only for tests that ask for a stranger. */
export const STRANGE: Habits = {
  // The document is stamped when it is written, the answer has what the database kept.
  'app/prices': [at('updatedAt', later(700)), noPricesInAStop],
  'GET /api/prices': [at('updatedAt|degisimAt', wholeSeconds), noPricesInAStop],
  'GET /api/prices/history': [at('entries', turnedRound)],
  'GET /api/doviz': [at('updatedAt', ofLastEvening), at('elle', emptyMapAsList)],
  'GET /api/admin/doviz-fark': [at('elle|yuvarla|fark', emptyMapAsList)],

  'app/rehber': [at('jewelers.*', ...shop)],
  'GET /api/jewelers': [at('jewelers.*', ...shop)],
  'GET /api/stories': [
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
  'GET /api/jeweler/tv-duyurular': [at('duyurular.*.baslik|metin', escaped)],
  'GET /api/jeweler/hesap-ayarlari': [closingPricesWhenClosed],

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
  'PUT /api/admin/price-hours': emptyYes,
  'PUT /api/admin/pano-ayar': emptyYes,
  'PUT /api/admin/has-esik': emptyYes,
  'PUT /api/admin/mobil-ayar': emptyYes,
  'PUT /api/admin/jewelers/:id': emptyYes,
  'PUT /api/admin/jewelers/:id/renew': emptyYes,
  'DELETE /api/admin/jewelers/:id': emptyYes,
  'DELETE /api/admin/my-users/:id': emptyYes,
  'PUT /api/admin/inquiries/:id/read': emptyYes,
  'DELETE /api/admin/inquiries/:id': emptyYes,
  'PUT /api/admin/announcements/:id': emptyYes,
  'POST /yonetim bildiriAyarla': emptyYes,
  'POST /yonetim sesAyarla': emptyYes,
  'POST /yonetim surumAyarla': emptyYes,
  'POST /yonetim bildirimGonder': emptyYes,
  'POST /yonetim zamanla': emptyYes,
  'POST /yonetim zamanliIptal': emptyYes,
  'POST /yonetim gunlukAyarla': [
    record(({ gunler, ...rest }, { asked }) => ({
      ...rest,
      gunler: { [String(asked.gun)]: kendi(readRecord(gunler), String(asked.gun)) },
    })),
  ],

  'POST /api/davet/kayit': [
    refusedWhenOff,
    sharedPlace,
    at('kampanya', ...campaign),
    at('kazandi', at('sponsor.id', asText), at('sonTeslim', roundedUp)),
  ],
  'GET /api/kampanya': [refusedWhenOff, at('kampanya', ...campaign)],
  'POST /api/davet/takma-ad': [refusedWhenOff],
  'GET /api/admin/kampanyalar': [
    at('kampanyalar.*', ...campaign),
    at('kampanyalar.*.kazananlar.*.sonTeslim', roundedUp),
  ],
  'GET /api/jeweler/kampanyalar': [at('kampanyalar.*.bitis', roundedUp)],

  'PUT /api/gun/:kod': [at('getirenler', absent)],
};
