import type { FiyatKartiVerisi, SablonKimligi } from './data';
import { Katalog } from './designs/catalogue';
import { Sertifika } from './designs/certificate';
import { Damga } from './designs/hallmark';
import { Mermer } from './designs/marble';
import { Orijinal } from './designs/original';

export interface KartSablonu {
  id: SablonKimligi;
  ad: string;
}

/** The templates, in the order in which they are offered. */
export const SABLONLAR: readonly KartSablonu[] = [
  { id: 'orijinal', ad: 'Orijinal' },
  { id: 'mermer', ad: 'Beyaz Mermer' },
  { id: 'damga', ad: 'Ayar Damgası' },
  { id: 'sertifika', ad: 'Sertifika' },
  { id: 'katalog', ad: 'Katalog' },
];

/** The picture of the price board that people share. */
export function FiyatKarti(veri: FiyatKartiVerisi) {
  switch (veri.sablon) {
    case 'mermer':
      return <Mermer {...veri} />;
    case 'damga':
      return <Damga {...veri} />;
    case 'sertifika':
      return <Sertifika {...veri} />;
    case 'katalog':
      return <Katalog {...veri} />;
    default:
      return <Orijinal {...veri} />;
  }
}
