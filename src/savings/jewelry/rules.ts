// The gold given at a promise ceremony, an engagement or a wedding, at the board's sell prices.

import { isRecord, positiveNumber } from '@/core/base/readers';
import { PRODUCTS, SMALL_COINS_FIRST } from '@/core/products';
import { miktarMetni, miktarYaz, sayi } from '../numbers';
import type { Urunler } from '../valuation';

interface TakiKalemi {
  kod: string;
  ad: string;
  birim: 'adet' | 'gram';
  not?: string;
}

export const TAKI_KALEMLERI: readonly TakiKalemi[] = [
  ...SMALL_COINS_FIRST.map((kod) => ({
    kod,
    ad: kod === 'ATA' ? 'Tam (Ata)' : PRODUCTS[kod].ad,
    birim: 'adet' as const,
  })),
  { kod: 'GRAM_24', ad: 'Gram altın', birim: 'adet', not: '24 ayar 1 gr' },
  { kod: '22_AYAR', ad: '22 ayar bilezik', birim: 'gram', not: 'gram · işçilik hariç' },
];

type Adetler = Readonly<Record<string, number>>;

const EMPTY = 'Boş';
const DUGUN = { ad: 'Düğün', adet: { CEYREK: 10, YARIM: 4, ATA: 2, '22_AYAR': 40 } };

export const TAKI_PAKETLERI: readonly { ad: string; adet: Adetler }[] = [
  { ad: 'Söz', adet: { CEYREK: 5, YARIM: 1 } },
  { ad: 'Nişan', adet: { CEYREK: 10, YARIM: 2, ATA: 1, '22_AYAR': 20 } },
  DUGUN,
  { ad: EMPTY, adet: {} },
];

export interface TakiHesabi {
  /** Pieces or grams by code; a missing code counts 0. */
  adet: Adetler;
  /** The preset, until a count is changed by hand. */
  paket: string | null;
}

export const ILK_TAKI: TakiHesabi = { adet: DUGUN.adet, paket: DUGUN.ad };

export function takiyiGeriYukle(current: TakiHesabi, json: unknown): TakiHesabi {
  if (!isRecord(json)) return current;
  const { adet, paket } = json;
  return {
    adet: isRecord(adet)
      ? Object.fromEntries(Object.entries(adet).map(([kod, count]) => [kod, positiveNumber(count) ?? 0]))
      : current.adet,
    paket: typeof paket === 'string' ? paket : null,
  };
}

const withCount = ({ adet }: TakiHesabi, kod: string, count: number): TakiHesabi => ({
  adet: { ...adet, [kod]: count },
  paket: null,
});

export function degistir(
  hesap: TakiHesabi,
  kod: string,
  yon: 1 | -1,
  birim: TakiKalemi['birim'],
): TakiHesabi {
  const count = hesap.adet[kod] ?? 0;
  // A whole step adds no decimals: 5.1 − 5 is 0.1, not 0.0999….
  const decimals = miktarYaz(count).split(',')[1]?.length ?? 0;
  const next = count + yon * (birim === 'gram' ? 5 : 1);
  return withCount(hesap, kod, Math.max(0, Number(next.toFixed(decimals))));
}

export const yaz = (hesap: TakiHesabi, kod: string, text: string): TakiHesabi =>
  withCount(hesap, kod, sayi(miktarMetni(text)));

export interface TakiSatiri extends TakiKalemi {
  adet: number;
  /** 0 without a price. */
  fiyat: number;
  tutar: number;
}

export type TakiDokumu = ReturnType<typeof takiDokumu>;

export function takiDokumu(hesap: TakiHesabi, products: Urunler) {
  const satirlar = TAKI_KALEMLERI.map((kalem): TakiSatiri => {
    const adet = hesap.adet[kalem.kod] ?? 0;
    const fiyat = positiveNumber(products.find(({ code }) => code === kalem.kod)?.satis) ?? 0;
    return { ...kalem, adet, fiyat, tutar: adet * fiyat };
  });
  return {
    baslik: hesap.paket && hesap.paket !== EMPTY ? `${hesap.paket} takısı` : 'Takı hesabı',
    satirlar,
    sayilanlar: satirlar.filter(({ adet }) => adet > 0),
    toplam: satirlar.reduce((sum, { tutar }) => sum + tutar, 0),
  };
}
