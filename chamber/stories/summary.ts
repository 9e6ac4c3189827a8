import { TR_OFFSET_MS, trTakvimGunu } from '@/core/base/clock';
import type { GununOzeti } from '@/core/stories/feed';
import { closingBoard, dayPrices } from '../history/demo';
import type { Call } from '../http/call';
import { Prices } from '../prices/prices';
import { DAY_MS } from './record';

const sellOf = (rows: { id: string; sell: number }[], code: string) =>
  rows.find(({ id }) => id === code)?.sell;

/** Today's board against yesterday's closing, and the way of 24 karats from there. */
export function daySummary({ use, now }: Pick<Call, 'use' | 'now'>): GununOzeti {
  const { board } = use(Prices);
  const tarih = trTakvimGunu(now());
  const minute = ((now() + TR_OFFSET_MS) % DAY_MS) / 60_000;
  const yesterday = closingBoard(1).prices;
  const boards = [
    yesterday,
    ...dayPrices(0, minute, board.pureGram).map(({ prices }) => prices),
    board.rows(),
  ];
  return {
    id: `ozet-${tarih}`,
    tarih,
    seri: boards.flatMap((rows) => sellOf(rows, '24_AYAR') ?? []),
    urunler: board.rows().map(({ id, title, sell }) => {
      const before = sellOf(yesterday, id);
      return { id, ad: title, satis: sell, fark: before === undefined ? null : sell - before };
    }),
  };
}
