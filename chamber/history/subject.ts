import { trAni, trTakvimGunu } from '@/core/base/clock';
import { subject } from '../base/subject';
import type { Routes } from '../http/call';
import { Prices } from '../prices/prices';
import { CLOSES_MIN, closingPrices, dayPrices, HISTORY_DAYS } from './demo';

const DAY_MS = 86_400_000;

const clockText = (minute: number) =>
  `${String(Math.floor(minute / 60)).padStart(2, '0')}:${String(minute % 60).padStart(2, '0')}`;

const minuteOfDay = (now: number) => {
  const [hour = 0, minute = 0] = trAni(now).saat.split(':').map(Number);
  return hour * 60 + minute;
};

const routes: Routes = {
  /** The boards of one Turkish day, in their order. */
  'GET /api/prices/history': ({ use, now: clock, query }) => {
    const now = clock();
    const date = query.get('date') ?? '';
    const daysAgo = Math.round((Date.parse(trTakvimGunu(now)) - Date.parse(date)) / DAY_MS);
    if (!(daysAgo >= 0 && daysAgo < HISTORY_DAYS)) return { entries: [] };
    const today = daysAgo === 0;
    const entries = dayPrices(
      daysAgo,
      today ? minuteOfDay(now) : CLOSES_MIN,
      today ? use(Prices).board.pureGram : undefined,
    );
    return { entries: entries.map(({ minute, prices }) => ({ time: clockText(minute), prices })) };
  },

  /** The last boards of the past days, today's so far included, oldest first. */
  'GET /api/prices/history/range': ({ use, now: clock, query }) => {
    const now = clock();
    const days = Math.min(HISTORY_DAYS, Math.max(1, Math.floor(Number(query.get('days'))) || 1));
    const data = Array.from({ length: days }, (_, i) => {
      const daysAgo = days - 1 - i;
      const date = trTakvimGunu(now - daysAgo * DAY_MS);
      return daysAgo === 0
        ? { date, time: trAni(now).saat, prices: use(Prices).board.rows() }
        : { date, time: clockText(CLOSES_MIN), prices: closingPrices(daysAgo) };
    });
    return { data };
  },
};

export const history = subject({ routes });
