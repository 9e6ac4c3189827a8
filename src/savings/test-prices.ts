import type { FiyatUrunu } from '@/core/feed/types';
import type { Fiyatlar } from './prices';
import type { PortfoyKalemi } from './valuation';

/** 8 April 2026, 15:00 on the phone. */
export const NOW = new Date(2026, 3, 8, 15).getTime();

export const daysAgo = (days: number) => new Date(NOW - days * 86_400_000).toISOString();

/** A board from buy and sell prices by code. */
export const board = (prices: Record<string, [alis: unknown, satis: unknown]>): FiyatUrunu[] =>
  Object.entries(prices).map(([code, [alis, satis]]) => ({
    code,
    name: { CEYREK: 'ÇEYREK', '14_AYAR': '14 AYAR TAKI' }[code] ?? code.replace('_', ' '),
    alis: alis as number,
    satis: satis as number,
    unit: code.endsWith('AYAR') ? 'gram' : 'adet',
    note: null,
  }));

export const PRODUCTS = board({ '24_AYAR': [3000, 3100], '14_AYAR': [null, 2900], CEYREK: [4000, 5000] });

export const KURLAR = {
  USDTRY: { alis: 40, satis: 41 },
  EURTRY: { alis: 45, satis: 50 },
  GUMUSTRY: { alis: 30, satis: 32 },
};

export const prices = (more: Partial<Fiyatlar> = {}): Fiyatlar => ({
  products: PRODUCTS,
  kurlar: KURLAR,
  elle: {},
  eski: false,
  now: NOW,
  ...more,
});

export const held = (code: string, miktar: number, more: Partial<PortfoyKalemi> = {}): PortfoyKalemi => ({
  id: code,
  code,
  miktar,
  maliyet: null,
  ...more,
});
