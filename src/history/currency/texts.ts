import { phoneClock } from '@/core/base/clock';
import { AY_EKLERI } from '@/core/rates/currencies';
import { kurOkunan, kurTL } from '@/core/rates/format';
import { sayiYaz } from '@/core/text/numbers';
import { gunOku, tarihAdi } from '@/history/days';

/** The ounce is priced in whole dollars; currencies and silver in lira, with three decimals. */
const dolarla = (fiyat: number, kod: string) => kod === 'ONS' && Number.isFinite(fiyat);

export const fiyatYaz = (fiyat: number, kod: string): string =>
  dolarla(fiyat, kod) ? `$${sayiYaz(fiyat)}` : kurTL(fiyat);

export const fiyatOkunan = (fiyat: number, kod: string): string =>
  dolarla(fiyat, kod) ? `${sayiYaz(fiyat)} dolar` : kurOkunan(fiyat);

/** "Kayıtlar 9 Eylül'de başladı" */
export function baslamaMetni(tarih: string, now: number): string {
  const { yil, ay } = gunOku(tarih);
  return `Kayıtlar ${tarihAdi(tarih, now)}${yil === phoneClock(now).yil ? AY_EKLERI[ay] : ' tarihinde'} başladı`;
}
