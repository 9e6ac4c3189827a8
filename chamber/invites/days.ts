import { DAY_MS, TR_OFFSET_MS, turkishDayNumber } from '@/core/base/clock';

export const MINUTE_MS = 60_000;

/** The first and the last millisecond of the Turkish day that lies `days` after a moment's. */
export const dayStart = (moment: number, days = 0) =>
  (turkishDayNumber(moment) + days) * DAY_MS - TR_OFFSET_MS;
export const dayEnd = (moment: number, days = 0) => dayStart(moment, days + 1) - 1;
