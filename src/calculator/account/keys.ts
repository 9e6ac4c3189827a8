import { KUR_HANE } from '@/core/rates/format';

const MAX_DIGITS = 10;

/** The text after one key of the keypad. A key that would break a limit is refused whole. */
export function tusUygula(text: string, key: string, decimals = 2): string {
  if (key === '⌫') return text.slice(0, -1);
  if (key === 'C') return '';
  const comma = text.indexOf(',');
  if (key === ',') return comma >= 0 ? text : `${text || '0'},`;
  if (comma >= 0 && text.length - comma - 1 + key.length > decimals) return text;
  if (key === '00' && (text === '' || text === '0')) return '0';
  if (text === '0') return key;
  return (text + key).replace(',', '').length > MAX_DIGITS ? text : text + key;
}

export const birimHanesi = (doviz: boolean | undefined): number => (doviz ? KUR_HANE : 2);
