// The canvas of every upright picture made for a WhatsApp status or an Instagram story, and the figures printed on it.

import { SITE_URL } from '@/core/settings';
import { formatTL, sayiYaz } from '@/core/text/numbers';
import { uzunTarih } from '@/core/text/times';
import { trBuyuk } from '@/core/text/turkish';

export { UYGULAMA_ADI } from '@/core/settings';

export const STORY_W = 324;
export const STORY_H = 576;
export const STORY_CIKTI = { format: 'png', quality: 1, width: 1080, height: 1920 } as const;

/** The apps that show a story draw their own controls over these two bands. */
export const UST_PAY = 80;
export const ALT_PAY = 104;
/** From the top edge: the line that the lowest text stands on. */
export const SON_SATIR_ALT = 516;

export const MAGAZA_SATIRI = 'App Store ve Google Play’de · ücretsiz';
export const SITE = SITE_URL.replace(/^https?:\/\//, '').replace(/[:/].*$/, '');

/** What the figure texts read of the app's statistics. */
export interface StoryRakamlari {
  anaSayi: number;
  yuvarlandi: boolean;
  /** "aktif": the main figure counts the users of the last 30 days; anything else, the downloads. */
  kip: string;
  toplam: number;
  aktif30g: number;
  yuvarla: boolean;
  gramSatis?: number | null;
}

export interface IkincilOlcu {
  tur: 'ikincil' | 'gram';
  deger: string;
  birim?: string;
  etiket: string;
  kisa: string;
}

export const sayi = (n: number): string => sayiYaz(n);
export const tarihYaz = uzunTarih;
export const buyuk = trBuyuk;
export const tlRakam = (tutar: number): string => formatTL(tutar).replace(/\s₺$/, '');

export const anaSayiYaz = ({ anaSayi, yuvarlandi }: Pick<StoryRakamlari, 'anaSayi' | 'yuvarlandi'>): string =>
  sayi(anaSayi) + (yuvarlandi ? '+' : '');

export const anaMesaj = ({ kip }: Pick<StoryRakamlari, 'kip'>): string =>
  kip === 'aktif' ? 'Tolvazlı son 30 günde kullandı' : 'Tolvazlı uygulamamızı indirdi';

/** Always downwards: a figure that is made public must not be more than the truth. */
export function guzelYuvarla(n: number): { sayi: number; yuvarlandi: boolean } {
  if (n < 100) return { sayi: n, yuvarlandi: false };
  const step = n < 1000 ? 50 : n < 10_000 ? 100 : 1000;
  const rounded = Math.floor(n / step) * step;
  return { sayi: rounded, yuvarlandi: rounded !== n };
}

export function yuvarlakYaz(n: number, yuvarla: boolean): string {
  if (!yuvarla) return sayi(n);
  const { sayi: anaSayi, yuvarlandi } = guzelYuvarla(n);
  return anaSayiYaz({ anaSayi, yuvarlandi });
}

export function ikincilOlculer(rakamlar: Omit<StoryRakamlari, 'anaSayi' | 'yuvarlandi'>): IkincilOlcu[] {
  const { kip, toplam, aktif30g, yuvarla, gramSatis } = rakamlar;
  const [count, etiket, kisa] =
    kip === 'aktif'
      ? [toplam, 'bugüne kadar indiren', 'toplam indirme']
      : [aktif30g, 'son 30 günde kullanan', '30 günde aktif'];
  const olculer: IkincilOlcu[] = [];
  if (count > 0) olculer.push({ tur: 'ikincil', deger: yuvarlakYaz(count, yuvarla), etiket, kisa });
  if (gramSatis && gramSatis > 0)
    olculer.push({
      tur: 'gram',
      deger: tlRakam(gramSatis),
      birim: '₺',
      etiket: 'bugün gram altın',
      kisa: 'gram altın',
    });
  return olculer;
}
