import { cihazAni, gecerliTarih } from '@/core/base/clock';
import { sayiYaz } from '@/core/text/numbers';
import { AYLAR, GUNLER } from '@/core/text/turkish';

export const BASLIK = 'Kapalı Saat Fiyatım';

/** "6 Aralık Pazar 14:05", by the phone's clock. */
export function zamanYaz(time: string): string {
  const moment = gecerliTarih(time);
  if (!moment) return '';
  const { gun, ay, haftaGunu, saat } = cihazAni(moment);
  return `${gun} ${AYLAR[ay]} ${GUNLER[haftaGunu]} ${saat}`;
}

export const rakam = (n: number): string => sayiYaz(n);

export const tonRengi = (ton: 'isletme' | 'oda' | 'ara') =>
  (({ isletme: 'up', ara: 'down', oda: 'inkDim' }) as const)[ton];
