// Lines and bills for tests, screen pictures and the bench.
import { odemeKalemi, urunKalemi } from '@/core/bill/bill';
import type { HesapKalemi, Yon } from '@/core/bill/types';
import type { FiyatUrunu } from '@/core/feed/types';
import { type AdisyonGirdisi, adisyonKur } from './record';

const urun = (code: string, name: string, alis: number | null, satis: number, unit: 'gram' | 'adet') =>
  ({ code, name, alis, satis, unit, note: null }) satisfies FiyatUrunu;

export const BILEZIK = urun('22_AYAR', '22 AYAR BİLEZİK', 5890, 6137, 'gram');
export const ONDORT = urun('14_AYAR', '14 AYAR', null, 4782, 'gram');
export const CEYREK = urun('CEYREK', 'ÇEYREK ALTIN', 10_490, 10_800, 'adet');
export const DOLAR = urun('USDTRY', 'Dolar ($)', 41.25, 41.875, 'adet');
export const GUMUS = urun('GUMUSTRY', 'Gram Gümüş', 70.5, 74.25, 'gram');

let ids = 0;

export const line = (urun: FiyatUrunu, miktar: number, yon: Yon = 'satis', ikram = 0): HesapKalemi =>
  urunKalemi({
    id: `k${++ids}`,
    urun,
    yon,
    miktar,
    birim: (urun[yon] ?? 0) + ikram,
    ikramAcik: true,
    ikramListe: { [urun.code]: { satis: ikram, alis: ikram } },
  });

export const payment = (tur: string, tutar: number, yon: Yon = 'alis'): HesapKalemi =>
  odemeKalemi({ id: `k${++ids}`, tur, tutar, yon });

/** Newest first: 76.462,50 sold, 20.980 bought, 20.000 received. */
export const SALE = [payment('Kart', 20_000), line(CEYREK, 2, 'alis'), line(BILEZIK, 12.5, 'satis', -20)];

export const draft = (changes: Partial<AdisyonGirdisi> = {}): AdisyonGirdisi => ({
  kalemler: SALE,
  ikramAcik: true,
  dukkan: { ad: 'Işıklar Kuyumculuk', tel: '05320001122' },
  makbuzAn: null,
  now: new Date(2026, 2, 5, 14, 7).getTime(),
  ...changes,
});

export const bill = (no: number, kuyumcu: number | null = 1, changes: Partial<AdisyonGirdisi> = {}) => ({
  ...adisyonKur(draft(changes), no, kuyumcu),
  id: `a${no}`,
});
