// What the two fields and the note under them say.
import { isaretliYaz } from '@/core/bill/amounts';
import { dovizGumusTanim } from '@/core/bill/products';
import type { Yon } from '@/core/bill/types';
import { birimYaz, milyemYaz } from '../numbers';
import type { Giris } from './account';

export const miktarEtiketi = (kod: string | null, gram: boolean): string =>
  dovizGumusTanim(kod ?? '')?.etiket ?? (gram ? 'GRAM' : 'ADET');

export const birimEtiketi = (elle: boolean, ikram: number | undefined): string =>
  elle ? 'BİRİM · ELLE' : ikram ? 'BİRİM · İKRAMLI' : 'BİRİM FİYAT';

export interface Donus {
  yazi: string;
  okunan: string;
}

const DONUSLER = {
  ikram: { yazi: '↺ ikramlı', okunan: 'İkramlı fiyata dön' },
  isletme: { yazi: '↺ kapalı saat', okunan: 'Kapalı saat fiyatına dön' },
  tahta: { yazi: '↺ tahta', okunan: 'Tahta fiyatına dön' },
};

/** The way back from a typed price to the suggested one. */
export const oneriyeDonus = ({ elle, ikram, taban }: Giris): Donus | null =>
  elle ? DONUSLER[ikram !== 0 ? 'ikram' : (taban ?? 'tahta')] : null;

export const resmiFiyatYaz = (birim: number, doviz: boolean | undefined, taban: 'isletme' | undefined) =>
  `${taban ? 'Kapalı saat fiyatı' : 'Resmi'} ${birimYaz({ doviz, birim })}`;

/** Where the suggested price comes from, when that is not plainly the board. */
export function fiyatNotu(
  { urun, resmi, taban, ikram, doviz }: Giris,
  yon: Yon,
  milyem: number | null,
): string {
  if (!urun || resmi === null) return '';
  const hesabi = milyem === null ? '' : ` (has alış × ${milyemYaz(milyem)})`;
  const ondort =
    urun.code === '14_AYAR' && yon === 'alis'
      ? `14 ayar alış: oda hesap fiyatı${hesabi} · fiyat tablosunda yayınlanmaz. `
      : '';
  return ikram === 0
    ? ondort
    : `${ondort}${resmiFiyatYaz(resmi, doviz, taban)} · ikram ${isaretliYaz(ikram)}`;
}
