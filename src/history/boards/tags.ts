// The coloured tags under a past sell price.
import { tlOkunan } from '@/core/text/spoken';
import { farkTL } from './board';

export interface FarkEtiketi {
  fark: number;
  metin: string;
  /** What follows the row's own spoken label. */
  okunan: string;
}

const okla = (fark: number) => `${fark > 0 ? '▲' : '▼'} ${farkTL(fark)}`;

/** From a day's closing to the live price; none for a product that the live board lacks. */
export function bugunEtiketi(kapanis: number, canli: number | undefined): FarkEtiketi | null {
  if (canli === undefined) return null;
  const fark = canli - kapanis;
  if (fark === 0) return { fark, metin: 'Bugün aynı', okunan: ', bugün aynı' };
  const okunan = `, bugün ${tlOkunan(Math.abs(fark))} daha ${fark > 0 ? 'yüksek' : 'düşük'}`;
  return { fark, metin: `Bugün ${okla(fark)}`, okunan };
}

/** From the board before to this one; none without a change. */
export function saatEtiketi(satis: number, onceki: number | undefined): FarkEtiketi | null {
  const fark = satis - (onceki ?? satis);
  if (fark === 0) return null;
  const okunan = `, önceki güncellemeye göre ${tlOkunan(Math.abs(fark))} ${fark > 0 ? 'arttı' : 'azaldı'}`;
  return { fark, metin: okla(fark), okunan };
}
