import type { IkramTablosu } from '@/core/bill/types';

/** The chamber's treats and its 14-karat fineness: one record for all shops. */
interface TreatsRecord {
  ikram: IkramTablosu;
  /** Null: there is no 14-karat buy price. */
  ondortAlisMilyem: number | null;
  surum: number;
  sonDegisiklik: { ad: string; at: string } | null;
}

/** The 14-karat buy price is written in steps of this many lira. */
export const ONDORT_ADIM = 10;

export const demoTreats = (): TreatsRecord => ({
  ikram: {
    '22_AYAR': { satis: -20, alis: 10 },
    CEYREK: { satis: -50, alis: 25 },
    YARIM: { satis: -100, alis: 50 },
    ATA: { satis: -150, alis: 0 },
    USDTRY: { satis: -0.05, alis: 0.025 },
  },
  ondortAlisMilyem: 0.585,
  surum: 1,
  sonDegisiklik: null,
});
