// Typed numbers and how they are written back. The fields differ on purpose: a dot is a decimal point in a quantity and
// a thousands mark in lira.
import { finiteNumber } from '@/core/base/readers';
import { miktarBicimle, sayiYaz, withoutThousandsDots } from '@/core/text/numbers';

/** No exponent and no "Infinity"; 0 without a number. A pasted price may begin with its sign and hold blanks. */
const leadingNumber = (text: string): number =>
  finiteNumber(Number(/^[+-]?(\d+\.?\d*|\.\d+)/.exec(text.replace(/[\s₺]/g, ''))?.[0])) ?? 0;

/** Of two marks the later one is the decimal mark: "12,500.50", as an English bank app has it, is "12.500,50". */
const inTurkishMarks = (text: string): string =>
  /,\d+\.\d/.test(text) ? text.replace(/[.,]/g, (mark) => (mark === ',' ? '.' : ',')) : text;

/** A quantity: "8,5" and "8.5" are the same. Before a comma, dots mark thousands: "1.250,5". */
export const sayi = (text: string): number =>
  leadingNumber(
    inTurkishMarks(text)
      .replace(/^\s*\d{1,3}(\.\d{3})+(?=,)/, withoutThousandsDots)
      .replace(',', '.'),
  );

/** A quantity as it is typed: digits and the first decimal mark, as a comma. */
export function miktarMetni(text: string): string {
  const [whole, ...rest] = miktarBicimle(text).split(',');
  return rest.length > 0 ? `${whole},${rest.join('')}` : `${whole}`;
}

/** Lira, and whatever else is typed with thousands dots: "2.500,75". */
export const tutarOku = (text: string): number => sayi(withoutThousandsDots(inTurkishMarks(text)));

/** The cost of a dollar is "38.45" as often as "38,45". */
export const kurMaliyetOku = (text: string): number => (text.includes(',') ? tutarOku(text) : sayi(text));

export const digitsOf = (text: string, max: number): string => text.replace(/\D/g, '').slice(0, max);

/** Whole money, as a bank writes it, too: what stands behind the comma of "12.500,50" is no lira, but that of "12,500" is. */
export const liraDigits = (text: string, max: number): string =>
  digitsOf(inTurkishMarks(text).replace(/,(?!\d{3}(?!\d)).*/s, ''), max);

/** A field of whole money: twelve digits as they were typed, in threes. */
export const paraBicimle = (text: string): string => liraDigits(text, 12).replace(/\B(?=(\d{3})+$)/g, '.');

/** Sums of absurdly long typed numbers overflow; they are no figure. */
const write = (value: number, enAz: number, enCok: number, binlik = false) =>
  Number.isFinite(value) ? sayiYaz(value, { enAz, enCok, binlik }) : '—';

/** As it would be typed: the shortest form, a decimal comma, no grouping. */
export const miktarYaz = (value: number): string => write(value, 0, 20);

/** Exactly so many decimals, no grouping. */
export const ondalikYaz = (value: number, decimals: number): string => write(value, decimals, decimals);

/** A quantity in a sentence or a list: as typed, but grouped. */
export const miktarYazisi = (value: number): string => write(value, 0, 20, true);

/** Grouped, with at most so many decimals. */
export const binlikYaz = (value: number, decimals: number): string => write(value, 0, decimals, true);
