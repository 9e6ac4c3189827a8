import { kendi, positiveNumber, sayiOku } from '@/core/base/readers';
import { herKod, type MakasKurali, type MakasKurallari } from '@/core/bill/closed-spreads';
import { makasSiniri } from '@/core/bill/quick-settings';
import type { FiyatBelgesi } from '@/core/feed/types';

/** How far one shop widens the chamber's closing prices. */
export interface SpreadsRecord {
  acik: boolean;
  kurallar: MakasKurallari;
  surum: number;
  guncelleme: { zaman: string; kim: string | null } | null;
}

export const DEMO_SHOP = 1;

const DEMO_RULES: Record<string, MakasKurali> = {
  '22_AYAR': { alis: -40, satis: 60 },
  '14_AYAR': { alis: 0, satis: 50 },
  CEYREK: { alis: -100, satis: 150 },
};

export const demoSpreads = (): SpreadsRecord => ({
  acik: true,
  kurallar: herKod((kod) => ({ alis: 0, satis: 0, ...DEMO_RULES[kod] })),
  surum: 1,
  guncelleme: null,
});

/** The shop's prices on this board, for each product that has a spread. A spread beyond the day's limit is cut to it. */
export const businessPrices = (board: FiyatBelgesi['prices'], kurallar: MakasKurallari) =>
  board.flatMap(({ id, sell, buy }) => {
    const rule = kendi<MakasKurali>(kurallar, id);
    const kapanisSatis = positiveNumber(sayiOku(sell));
    const kapanisAlis = positiveNumber(sayiOku(buy));
    if (!rule || (rule.alis === 0 && rule.satis === 0) || kapanisSatis === null) return [];
    return {
      code: id,
      kapanisSatis,
      satis: kapanisSatis + Math.min(rule.satis, makasSiniri(kapanisSatis)),
      kapanisAlis,
      alis: kapanisAlis && kapanisAlis - Math.min(-rule.alis, makasSiniri(kapanisAlis)),
    };
  });
