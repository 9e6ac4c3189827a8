import { trTakvimGunu } from '@/core/base/clock';
import type { GununOzeti } from '@/core/stories/feed';
import { History } from '../history/history';
import type { Call } from '../http/call';
import { Prices } from '../prices/prices';

const sellOf = (rows: { id: string; sell: number }[], code: string) =>
  rows.find(({ id }) => id === code)?.sell;

/** Today's board against yesterday's closing, and the way of 24 karats from there. */
export function daySummary({ use, now }: Pick<Call, 'use' | 'now'>): GununOzeti {
  const { board } = use(Prices);
  const tarih = trTakvimGunu(now());
  const { yesterday, today } = use(History).sinceYesterday();
  // Not every tick is on record, so the line ends with the board as it stands.
  const way = [yesterday, ...today, board.rows()].flatMap((rows) => sellOf(rows, '24_AYAR') ?? []);
  return {
    id: `ozet-${tarih}`,
    tarih,
    seri: today.length > 0 && way.at(-1) === way.at(-2) ? way.slice(0, -1) : way,
    urunler: board.rows().map(({ id, title, sell }) => {
      const before = sellOf(yesterday, id);
      return { id, ad: title, satis: sell, fark: before === undefined ? null : sell - before };
    }),
  };
}
