// The chamber's eight products. Everything follows from one number, the price of a gram of pure gold.

import { yuv } from '@/core/gold/pricing';
import { BAG, isBindable, ODA_ADIM, YAYIN_ID } from '@/core/gold/products';
import type { UrunId } from '@/core/gold/types';

/** Lira for a gram of pure gold when the demo starts. */
export const PURE_GRAM = 6480;

/** In the board's order, with the grams of pure gold that a piece (or a gram of the alloy) sells and is bought for. */
const PRODUCTS: Record<UrunId, { title: string; sell: number; buy?: number }> = {
  a24: { title: '24 Ayar Has Altın', sell: 1.004, buy: 0.994 },
  a22: { title: '22 Ayar Bilezik', sell: 0.947, buy: 0.909 },
  a14: { title: '14 Ayar', sell: 0.738 },
  besli: { title: 'Beşli', sell: 33.96 },
  ata: { title: 'Ata Lira', sell: 6.815, buy: 6.655 },
  yarim: { title: 'Yarım Altın', sell: 3.334 },
  ceyrek: { title: 'Çeyrek Altın', sell: 1.667, buy: 1.619 },
  gram: { title: 'Gram Altın', sell: 1.019, buy: 0.991 },
};

export const BOARD_ORDER = Object.keys(PRODUCTS) as UrunId[];

export const titleOf = (id: UrunId) => PRODUCTS[id].title;

function stepOf(id: UrunId, side: 'alis' | 'satis'): number {
  const step = ODA_ADIM[id];
  return typeof step === 'number' ? step : step[side];
}

/** A large coin is bought for as much as the small ones that it holds. */
function buyAt(id: UrunId, pureGram: number): number | null {
  const { kaynak, kat } = isBindable(id) ? BAG[id] : { kaynak: id, kat: 1 };
  const { buy } = PRODUCTS[kaynak];
  return buy === undefined ? null : yuv(pureGram * buy, stepOf(kaynak, 'alis')) * kat;
}

export interface PriceRow {
  id: string;
  title: string;
  buy: number | null;
  sell: number;
}

export const pricesAt = (pureGram: number): PriceRow[] =>
  BOARD_ORDER.map((id) => ({
    id: YAYIN_ID[id],
    title: titleOf(id),
    buy: buyAt(id, pureGram),
    sell: yuv(pureGram * PRODUCTS[id].sell, stepOf(id, 'satis')),
  }));
