// The words a jeweler's bill shows and shares.

import { finiteNumber } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';
import { trKucuk } from '@/core/text/turkish';
import { binde, isaretliYaz, kurus } from './amounts';
import { ozetHesapla } from './bill';
import {
  ISLETME_FIYATI_NOTU,
  ISLETME_FIYATI_NOTU_KARISIK,
  ISLETME_ISARETI,
  isletmeFiyatDurumu,
} from './quick-settings';
import type { HesapKalemi, HesapOzeti } from './types';

/** Half a kuruş: less than this is nothing. */
const ESIK = 0.005;

type NetDurumu = 'kapandi' | 'musteriye' | 'kalan' | 'odenecek';

function netDurumu({ net, nakitAlinan }: HesapOzeti): NetDurumu {
  if (Math.abs(net) < ESIK) return 'kapandi';
  if (net < 0) return 'musteriye';
  return nakitAlinan > 0 ? 'kalan' : 'odenecek';
}

const MAKBUZ_ETIKETI: Record<NetDurumu, string> = {
  kapandi: 'HESAP KAPANDI',
  musteriye: 'MÜŞTERİYE ÖDENECEK',
  kalan: 'KALAN',
  odenecek: 'ÖDENECEK',
};

const NET_ETIKETI: Record<NetDurumu, string> = {
  kapandi: '✓ HESAP KAPANDI',
  musteriye: 'MÜŞTERİYE ÖDENECEK',
  kalan: 'KALAN · MÜŞTERİ ÖDEYECEK',
  odenecek: 'MÜŞTERİ ÖDEYECEK',
};

const NET_YAZISI: Record<NetDurumu, string> = {
  kapandi: 'Hesap kapandı',
  musteriye: 'Müşteriye ödenecek',
  kalan: 'Kalan · müşteri ödeyecek',
  odenecek: 'Müşteri ödeyecek',
};

/** Balance label of the receipt view. */
export const makbuzEtiketi = (ozet: HesapOzeti, kalemSayisi: number): string =>
  MAKBUZ_ETIKETI[kalemSayisi === 0 ? 'kapandi' : netDurumu(ozet)];

/** Balance label of the bill screen. */
export const netEtiketi = (ozet: HesapOzeti, kalemSayisi: number): string =>
  kalemSayisi === 0 ? 'HESAP' : NET_ETIKETI[netDurumu(ozet)];

/** Balance label of the totals card. */
export const netYazisi = (ozet: HesapOzeti): string => NET_YAZISI[netDurumu(ozet)];

export const makbuzNoYaz = (no: number): string => String(no).padStart(4, '0');

export function makbuzBasligi(baslik: string | null | undefined, no: unknown): string | undefined {
  if (!baslik) return undefined;
  const sayi = finiteNumber(no) ?? 0;
  return sayi > 0 ? `${baslik} · Makbuz No ${makbuzNoYaz(sayi)}` : baslik;
}

/** A quantity: at most three decimals, no thousands mark. */
export const miktarMetni = (miktar: number): string => sayiYaz(binde(miktar), { enCok: 3, binlik: false });

export function kalemMetni({ nakit, yon, ad, miktar, birimAd }: HesapKalemi): string {
  if (nakit) return yon === 'alis' ? `${ad} ile alınan` : `Müşteriye verilen (${trKucuk(ad)})`;
  return [miktarMetni(miktar), birimAd, ad].filter(Boolean).join(' ');
}

export const ikramNotu = ({ ikram, birimAd }: HesapKalemi): string =>
  ikram ? `ikram ${isaretliYaz(ikram)}${birimAd && `/${birimAd}`}` : '';

interface MakbuzGirdisi {
  /** Newest first, as the bill keeps them. */
  kalemler: readonly HesapKalemi[];
  /** Writes an amount. */
  tl: (tutar: number) => string;
  baslik?: string | null;
  /** The receipt's time, as text. */
  zaman: string;
  imza?: string | null;
  /** Stored totals, in place of those of the lines. */
  ozet?: HesapOzeti | null;
  /** Stands for the lines of a stored bill that kept none. */
  ozetSatiri?: string | null;
}

/** The whole receipt, as it is shared. */
export function makbuzMetni(girdi: MakbuzGirdisi): string {
  const { kalemler, tl, baslik, zaman, imza, ozetSatiri } = girdi;
  const ozet = girdi.ozet ?? ozetHesapla(kalemler);
  const isletme = isletmeFiyatDurumu(kalemler);

  const kalemSatiri = (kalem: HesapKalemi): string => {
    const eksi = kalem.yon === 'alis' ? '− ' : '';
    const isaretli = isletme === 'karisik' && !kalem.nakit && kalem.taban === 'isletme';
    const ikram = kalem.ikram ? ` (ikram ${isaretliYaz(kurus(kalem.ikram * kalem.miktar))})` : '';
    return `${eksi}${kalemMetni(kalem)}${isaretli ? ISLETME_ISARETI : ''} = ${tl(kalem.tutar)}${ikram}`;
  };
  const toplamSatiri = (ad: string, toplam: number) => (toplam > 0 ? [`${ad} = ${tl(toplam)}`] : []);

  const govde =
    kalemler.length > 0 || !ozetSatiri
      ? kalemler.map(kalemSatiri).reverse()
      : [
          ozetSatiri,
          ...toplamSatiri('Satış toplamı', ozet.satisToplam),
          ...toplamSatiri('− Alış (bozdurma) toplamı', ozet.alisToplam),
          ...toplamSatiri('− Alınan ödeme', ozet.nakitAlinan),
          ...toplamSatiri('Müşteriye verilen ödeme', ozet.nakitVerilen),
        ];

  const { ikramToplam, net } = ozet;
  const ikram = Math.abs(ikramToplam) >= ESIK ? `İKRAM (fiyatlara dahil): ${tl(ikramToplam)}` : '';
  const durum = netDurumu(ozet);
  const bakiye = MAKBUZ_ETIKETI[durum] + (durum === 'kapandi' ? '' : `: ${tl(Math.abs(net))}`);
  const footnote = [
    `${zaman} itibarıyladır.`,
    { yok: '', tumu: ISLETME_FIYATI_NOTU, karisik: ISLETME_FIYATI_NOTU_KARISIK }[isletme],
    'Altın fiyatları anlık değişir; bu hesap bilgi amaçlıdır, bağlayıcı değildir.',
    imza,
  ];
  return [baslik, govde.join('\n'), ikram, bakiye, footnote.filter(Boolean).join('\n')]
    .filter(Boolean)
    .join('\n\n');
}
