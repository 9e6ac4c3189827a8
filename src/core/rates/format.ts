// Exchange rates: the pairs the app knows, and the one way they are written, always with three decimals.

import { finiteNumber, readText } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';

export const DOVIZ_KUR_KODLARI = [
  'USDTRY',
  'EURTRY',
  'GBPTRY',
  'CHFTRY',
  'AUDTRY',
  'SARTRY',
  'CADTRY',
  'JPYTRY',
] as const;

export type DovizKurKodu = (typeof DOVIZ_KUR_KODLARI)[number];

/** Currencies that the app no longer shows. */
export const KALDIRILAN_PARA_BIRIMLERI: readonly string[] = ['DKK', 'SEK', 'NOK'];

export const KUR_HANE = 3;

export const dovizKuruMu = (kod: unknown): kod is DovizKurKodu =>
  (DOVIZ_KUR_KODLARI as readonly unknown[]).includes(kod);

/** True when a market symbol, however it is written, names a pair with a removed currency. */
export function kaldirilanParaSembolu(sembol: unknown): boolean {
  // Symbols are codes, not Turkish words: a plain upper case keeps "i" an "I".
  const harfler = readText(sembol)
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '');
  return (
    harfler.length === 6 &&
    [harfler.slice(0, 3), harfler.slice(3)].some((para) => KALDIRILAN_PARA_BIRIMLERI.includes(para))
  );
}

const yaz = (kur: unknown, son: string, yoksa: string): string => {
  const sayi = finiteNumber(kur);
  return sayi === null ? yoksa : `${sayiYaz(sayi, { enAz: KUR_HANE })}${son}`;
};

export const kurYaz = (kur: unknown): string => yaz(kur, '', '—');

export const kurTL = (kur: unknown): string => yaz(kur, ' ₺', '—');

/** For the screen reader. */
export const kurOkunan = (kur: unknown): string => yaz(kur, ' lira', 'bilinmiyor');

/** For an input field: no thousands mark, halves upward. */
export function kurGirdiMetni(kur: unknown): string {
  const sayi = finiteNumber(kur);
  if (sayi === null) return '';
  // The writer takes halves away from zero, which is upward only for positive numbers.
  const yukari = sayi < 0 ? Math.round(sayi * 1000) / 1000 : sayi;
  return sayiYaz(yukari, { enAz: KUR_HANE, binlik: false });
}
