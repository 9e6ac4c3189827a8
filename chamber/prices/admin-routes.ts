import { type PlainRecord, readText, wholeNumber } from '@/core/base/readers';
import { FIYAT_GUN_TIPLERI, fiyatSaatiHatasi, fiyatSaatleriCoz, fiyatSaatleriMi } from '@/core/feed/hours';
import { DURDURMA_MESAJ_SINIR, nedenBul } from '@/core/feed/stop-reasons';
import { adminCaller } from '../accounts/callers';
import { logActivity } from '../activity/activity';
import type { Call } from '../http/call';
import { iso, refuse } from '../http/reply';
import { Prices } from './prices';

export const FEED_PATH = '/api/admin/fiyat-yayini';
export const HOURS_PATH = '/api/admin/price-hours';
export const TV_PATH = '/api/admin/pano-ayar';

function feedView({ use }: Call) {
  const prices = use(Prices);
  prices.followClock();
  const { stop, terms, kapaliTabela } = prices.schedule;
  return {
    fiyatYayini: {
      durduruldu: stop !== null,
      ...terms,
      mesaj: terms.mesaj ?? '',
      baslangic: iso(stop?.baslangic),
      otomatikAc: iso(stop?.otomatikAc),
    },
    kapaliTabela,
    durum: prices.board.publication.durum,
  };
}

function optionalFlag(body: PlainRecord, field: string): boolean | undefined {
  const value = body[field];
  return value === undefined || typeof value === 'boolean' ? value : refuse(400, `Geçersiz değer: ${field}`);
}

const FLAG_WORDS = {
  kapaliTabela: 'Kapalıyız tabelası',
  siteTv: 'Site ve TV tabelası',
  alarmDurdur: 'Alarm molası',
};

function feedChange(body: PlainRecord): string {
  if (body.durduruldu === true) return `Durduruldu: ${nedenBul(body.neden)?.label ?? 'neden aynı'}`;
  if (body.durduruldu === false) return 'Yayın açıldı';
  if (body.otomatikDk !== undefined)
    return `Kendiliğinden açılış: ${body.otomatikDk ? `${body.otomatikDk} dk` : 'yok'}`;
  const flag = Object.entries(FLAG_WORDS).find(([field]) => body[field] !== undefined);
  return flag ? `${flag[1]} ${body[flag[0]] ? 'açık' : 'kapalı'}` : 'Mesaj güncellendi';
}

async function changeFeed(call: Call) {
  adminCaller(call);
  const body = await call.json();
  const prices = call.use(Prices);
  prices.followClock();
  const { schedule } = prices;
  const { terms } = schedule;
  const stopped = optionalFlag(body, 'durduruldu') ?? schedule.stop !== null;
  const kapaliTabela = optionalFlag(body, 'kapaliTabela') ?? schedule.kapaliTabela;
  const minutes =
    body.otomatikDk === undefined
      ? undefined
      : (wholeNumber(body.otomatikDk, 0, 1440) ?? refuse(400, 'Açılış süresi geçersiz'));
  const next = {
    neden:
      body.neden === undefined ? terms.neden : (nedenBul(body.neden)?.key ?? refuse(400, 'Neden geçersiz')),
    mesaj:
      body.mesaj === undefined
        ? terms.mesaj
        : readText(body.mesaj).replace(/[<>]/g, '').trim().slice(0, DURDURMA_MESAJ_SINIR) || null,
    siteTv: optionalFlag(body, 'siteTv') ?? terms.siteTv,
    alarmDurdur: optionalFlag(body, 'alarmDurdur') ?? terms.alarmDurdur,
  };
  if (stopped && next.neden === 'ozel' && !next.mesaj) refuse(400, 'Mesaj yazın');

  const now = call.now();
  schedule.terms = next;
  schedule.kapaliTabela = kapaliTabela;
  schedule.stop = stopped ? (schedule.stop ?? { baslangic: now, otomatikAc: null, tabela: true }) : null;
  // From now, not from the stop's start: a time chosen late must not reopen at once.
  if (schedule.stop && minutes !== undefined)
    schedule.stop.otomatikAc = minutes ? now + minutes * 60_000 : null;
  prices.followClock();
  logActivity(call, 'fiyat-yayini', feedChange(body));
  return feedView(call);
}

async function changeHours(call: Call) {
  adminCaller(call);
  const { priceHours } = await call.json();
  if (!fiyatSaatleriMi(priceHours)) refuse(400, 'Fiyat saatleri eksik');
  const hours = fiyatSaatleriCoz(priceHours);
  const fault = fiyatSaatiHatasi(hours);
  if (fault) refuse(400, fault);
  const prices = call.use(Prices);
  prices.schedule.hours = hours;
  prices.schedule.closure = null;
  prices.followClock();
  const days = FIYAT_GUN_TIPLERI.map(({ key, label }) => {
    const { open, openTime, closeTime } = hours[key];
    return `${label} ${open ? `${openTime}–${closeTime}` : 'kapalı'}`;
  });
  logActivity(call, 'fiyat-saati', hours.enabled ? days.join(' · ') : 'Saat kısıtlaması kapalı');
  return { priceHours: hours };
}

async function changeTvBand(call: Call) {
  adminCaller(call);
  const panoDovizBandi = optionalFlag(await call.json(), 'panoDovizBandi') ?? refuse(400, 'Ayar eksik');
  call.use(Prices).panoDovizBandi = panoDovizBandi;
  logActivity(call, 'ayar', `Panolarda döviz bandı ${panoDovizBandi ? 'açık' : 'kapalı'}`);
  return { panoDovizBandi };
}

const forAdmin = (view: (call: Call) => object) => (call: Call) => {
  adminCaller(call);
  return view(call);
};

export const adminRoutes = {
  [`GET ${FEED_PATH}`]: forAdmin(feedView),
  [`PUT ${FEED_PATH}`]: changeFeed,
  [`GET ${HOURS_PATH}`]: forAdmin(({ use }) => ({ priceHours: use(Prices).schedule.hours })),
  [`PUT ${HOURS_PATH}`]: changeHours,
  [`GET ${TV_PATH}`]: forAdmin(({ use }) => ({ panoDovizBandi: use(Prices).panoDovizBandi })),
  [`PUT ${TV_PATH}`]: changeTvBand,
};
