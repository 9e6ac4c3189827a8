import { gecerliTarih, phoneClock } from '@/core/base/clock';
import { UYGULAMA_ADI } from '@/core/settings';
import { gunAy } from '@/core/text/days';
import { formatTL } from '@/core/text/numbers';
import { fiyatNiteleyici, tarihliZaman, type YayinEtiketi } from '@/core/text/times';
import { trIlkBuyuk, trKucuk } from '@/core/text/turkish';
import type { PaylasimAni } from '../kit/use-share-moment';
import { miktarYazisi } from '../numbers';
import type { TakiDokumu, TakiSatiri } from './rules';

export function girisMetni(etiket: YayinEtiketi | null): string {
  const qualifier = trIlkBuyuk(fiyatNiteleyici(etiket) ?? 'bugünkü');
  const zaman = etiket?.zaman ? ` (${etiket.zaman})` : '';
  return `${qualifier} satış fiyatlarıyla${zaman} toplam tutar. Hazır paketi seç, adetleri kendine göre değiştir.`;
}

/** "Düğün takısı · 5 Mart", dated by the prices. */
export function tarihliBaslik({ baslik }: TakiDokumu, iso: PaylasimAni['iso'], now: number): string {
  return `${baslik} · ${gunAy(phoneClock(gecerliTarih(iso) ?? now))}`;
}

/** Real gold never reads as "0,00 ₺". */
export const kalemYazilari = ({ adet, birim, ad, fiyat, tutar }: TakiSatiri) => ({
  kalem: `${miktarYazisi(adet)} ${birim === 'gram' ? 'gr ' : ''}${trKucuk(ad)}`,
  tutar: fiyat > 0 ? formatTL(tutar) : 'fiyat yok',
});

export function takiMetni(
  breakdown: TakiDokumu,
  { etiket, iso, saat, imza }: PaylasimAni,
  now: number,
): string {
  const place = etiket
    ? `${etiket.ad} (${tarihliZaman(iso, saat)}) ile ${UYGULAMA_ADI} uygulamasında`
    : `${UYGULAMA_ADI} uygulamasıyla`;
  return [
    tarihliBaslik(breakdown, iso, now),
    '',
    ...breakdown.sayilanlar.map(kalemYazilari).map(({ kalem, tutar }) => `${kalem}: ${tutar}`),
    '',
    `Toplam: ${formatTL(breakdown.toplam)}`,
    '',
    `${place} hesaplandı; fiyatlar anlık değişir.`,
    ...(imza ? [imza] : []),
  ].join('\n');
}
