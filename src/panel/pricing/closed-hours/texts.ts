import { gecerliTarih, phoneClock } from '@/core/base/clock';
import { gunAy } from '@/core/text/days';
import { sayiYaz } from '@/core/text/numbers';
import { GUNLER } from '@/core/text/turkish';

export const BASLIK = 'Kapalı Saat Fiyatım';

/** "6 Aralık Pazar 14:05", by the phone's clock. */
export function zamanYaz(time: string): string {
  const moment = gecerliTarih(time);
  if (!moment) return '';
  const reading = phoneClock(moment);
  return `${gunAy(reading)} ${GUNLER[reading.haftaGunu]} ${reading.saat}`;
}

export const rakam = (n: number): string => sayiYaz(n);

export const tonRengi = (ton: 'isletme' | 'oda' | 'ara') =>
  (({ isletme: 'up', ara: 'down', oda: 'inkDim' }) as const)[ton];
