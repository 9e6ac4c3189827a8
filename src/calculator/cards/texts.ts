// The words of a bill on the jeweler's own screen. None of them goes to the customer.
import { hesapTL } from '@/core/bill/amounts';
import { CEYREK_HAS } from '@/core/bill/products';
import type { isletmeFiyatDurumu } from '@/core/bill/quick-settings';
import { ikramNotu, kalemMetni } from '@/core/bill/receipt';
import type { HesapKalemi, HesapOzeti } from '@/core/bill/types';
import { sayiYaz } from '@/core/text/numbers';
import { HAS_GUMUS_NOTU } from '../constants';
import { birimYaz, grMetni, gumusNotuVar, hesapOkunan } from '../numbers';

export type IsletmeDurumu = ReturnType<typeof isletmeFiyatDurumu>;

function kalemTuru(k: HesapKalemi, birimBilinmiyor: boolean): string {
  const alis = k.yon === 'alis';
  if (k.nakit) return alis ? 'ödeme · hesaptan düşülür' : 'ödeme · hesaba eklenir';
  if (birimBilinmiyor) return alis ? 'alış (bozdurma)' : 'satış';
  return `birim ${birimYaz(k)}${k.elle ? ' (elle)' : ''} · ${alis ? 'alış' : 'satış'}`;
}

export function kalemYazilari(k: HesapKalemi, ikramAcik: boolean, birimBilinmiyor: boolean) {
  const alis = k.yon === 'alis';
  const kapaliSaat = !k.nakit && k.taban === 'isletme' && 'kapalı saat fiyatı';
  const gumus = !birimBilinmiyor && gumusNotuVar(k) && HAS_GUMUS_NOTU;
  const ikram = ikramNotu(k);
  return {
    baslik: `${alis ? (k.nakit ? '− ' : '− Alış · ') : ''}${kalemMetni(k)}`,
    ayrinti: [kalemTuru(k, birimBilinmiyor), kapaliSaat, k.has && `has ${grMetni(k.has)}`, gumus]
      .filter(Boolean)
      .join(' · '),
    not: ikram || (ikramAcik && k.elle && !k.nakit ? 'elle fiyat · ikram uygulanmadı' : ''),
    tutar: `${alis ? '−' : ''}${hesapTL(k.tutar)}`,
    okunan: [`${alis ? 'Düşülen: ' : ''}${kalemMetni(k)}`, kapaliSaat, gumus, ikram, hesapOkunan(k.tutar)]
      .filter(Boolean)
      .join(', '),
  };
}

/** The lines that the treats passed by, as their price was typed. */
export const elleIkramsizSayisi = (kalemler: readonly HesapKalemi[], ikramAcik: boolean): number =>
  ikramAcik ? kalemler.filter((kalem) => kalem.elle && !kalem.nakit).length : 0;

export function hasYazisi({ hasVer, hasAl }: HesapOzeti): string | null {
  if (!(hasVer > 0 || hasAl > 0)) return null;
  // The same grams in other portions differ in their last binary place; that is no gold.
  const [isaret, yon] = hasVer - hasAl > -1e-9 ? ['−', 'dükkândan çıkan'] : ['+', 'dükkâna giren'];
  const fark = Math.abs(hasVer - hasAl);
  const ceyrek = sayiYaz(fark / CEYREK_HAS, { enCok: 1 });
  return `Has: verilen ${grMetni(hasVer)} · alınan ${grMetni(hasAl)} · fark ${isaret}${grMetni(fark)} (≈ ${ceyrek} çeyrek, ${yon})`;
}

const KAZANC_TABANI: Record<IsletmeDurumu, string> = {
  tumu: 'kapalı saat fiyatınızın alış–satış farkı',
  karisik: 'tahta ve kapalı saat fiyatınızın alış–satış farkı',
  yok: 'tahta alış–satış makası',
};

export const kazancEtiketi = ({ ikramliKalem }: HesapOzeti, isletme: IsletmeDurumu): string =>
  `Tahmini kazanç (${KAZANC_TABANI[isletme]}${ikramliKalem > 0 ? ', ikram düşülmüş' : ''}):`;
