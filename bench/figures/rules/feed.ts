import { parseFeed } from '@/core/feed/feed';
import type { FiyatBelgesi } from '@/core/feed/types';
import { PriceBoard } from '../../../chamber/prices/board';
import type { Measure } from '../../bench';
import { growth, many } from '../../growth';

function priceDocument(rows: number) {
  const document = new PriceBoard(Date.now).document();
  const prices = many(rows, (i) => document.prices[i % document.prices.length]!);
  const text = JSON.stringify({ ...document, prices });
  return () => parseFeed(JSON.parse(text) as FiyatBelgesi);
}

export const measure: Measure = () => [growth('reading a price document', 'rows', priceDocument, 100)];
