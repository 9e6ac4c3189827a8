import { formatTL } from './numbers';

/** An amount as a screen reader should say it. `bicim` is the writer that the screen shows the amount with. */
export function tlOkunan<T>(tutar: T, bicim: (tutar: T) => string = formatTL): string {
  const metin = bicim(tutar);
  return metin === '—' ? 'yok' : metin.replace(/\s?₺$/, ' lira');
}
