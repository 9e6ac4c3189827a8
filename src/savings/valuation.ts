// What a holding is worth: always the buy side, and the same on every screen.
import { filledText, finiteNumber, kendi, positiveNumber } from '@/core/base/readers';
import type { FiyatUrunu } from '@/core/feed/types';
import type { DovizKurlari } from '@/core/rates/currencies';
import type { IdentifiedRecord } from './ids';
import { miktarYazisi } from './numbers';

/** Per mille of pure gold, by carat. */
export const MILYEM: Readonly<Record<number, number>> = { 24: 995, 22: 916, 18: 750, 14: 585, 8: 333 };
export const AYARLAR = [24, 22, 18, 14, 8] as const;

export type VarlikTuru = 'altin' | 'doviz' | 'gumus';

interface DovizVarligi {
  kod: string;
  ad: string;
  /** The sign after a quantity. */
  birim: string;
  /** The counting word of a sentence. */
  sayim: string;
  tur: 'doviz' | 'gumus';
}

/** All that can be held beside gold. */
export const DOVIZ_VARLIK: readonly DovizVarligi[] = [
  { kod: 'USDTRY', ad: 'Dolar', birim: '$', sayim: 'Dolar', tur: 'doviz' },
  { kod: 'EURTRY', ad: 'Euro', birim: '€', sayim: 'Euro', tur: 'doviz' },
  { kod: 'GBPTRY', ad: 'Sterlin', birim: '£', sayim: 'Sterlin', tur: 'doviz' },
  { kod: 'SARTRY', ad: 'Riyal', birim: 'riyal', sayim: 'Riyal', tur: 'doviz' },
  { kod: 'GUMUSTRY', ad: 'Gram Gümüş', birim: 'gram', sayim: 'gr gümüş', tur: 'gumus' },
];

/** Valued by their pure gold while the board gives them no buy price. */
export const YAKLASIK_AYAR: Readonly<Record<string, number>> = { '14_AYAR': 14, '18_AYAR': 18, '8_AYAR': 8 };

/** The carat of gold by weight; coins have none. */
export const kodunAyari = (code: string): number | undefined =>
  kendi({ '24_AYAR': 24, '22_AYAR': 22, ...YAKLASIK_AYAR }, code);

/** Can be held although the board does not carry them. */
export const EK_AYARLAR = [
  { kod: '18_AYAR', ad: '18 AYAR', ayar: 18 },
  { kod: '8_AYAR', ad: '8 AYAR', ayar: 8 },
] as const;

export interface PortfoyKalemi {
  id: string;
  code: string;
  /** Grams, pieces or currency units. */
  miktar: number;
  /** Lira paid for one unit. */
  maliyet: number | null;
  /** The day of purchase, YYYY-MM-DD on the phone's calendar. */
  tarih?: string;
  /** Name and unit at the time of entry, for when the board no longer knows the code. */
  ad?: string;
  birim?: string;
}

/** The stored records that say what is held and how much. The others stay stored, unseen. */
export const kalemleriOku = (records: readonly IdentifiedRecord[]): PortfoyKalemi[] =>
  records.flatMap(({ id, code, miktar: stored, maliyet, tarih, ad, birim }) => {
    const miktar = finiteNumber(stored);
    if (typeof code !== 'string' || miktar === null) return [];
    return {
      id,
      code,
      miktar,
      maliyet: finiteNumber(maliyet),
      tarih: filledText(tarih) ?? undefined,
      ad: filledText(ad) ?? undefined,
      birim: filledText(birim) ?? undefined,
    };
  });

export interface VarlikFiyati {
  ad: string;
  birim: string;
  alis: number | null;
  satis: number | null;
  /** What one unit fetches; null when it cannot be valued. */
  deger: number | null;
  yaklasik: boolean;
  /** The product whose daily change stands for this asset's. */
  degisimKodu?: string;
  tur: VarlikTuru;
}

export interface BirikimDegeri {
  deger: number;
  kalem: number;
  degerlenemeyen: number;
  dovizVar: boolean;
  yaklasikVar: boolean;
}

export type Urunler = readonly Pick<FiyatUrunu, 'code' | 'name' | 'alis' | 'satis' | 'unit'>[];
export type AlisFiyatlari = readonly Pick<FiyatUrunu, 'code' | 'alis'>[];
export type Kurlar = DovizKurlari | null;

export function hasOran(ayar: number): number {
  const milyem = MILYEM[ayar];
  return milyem === undefined ? ayar / 24 : milyem / 1000;
}

export const urunAlisi = (code: string, products: AlisFiyatlari): number | null =>
  positiveNumber(products.find((urun) => urun.code === code)?.alis);

function hasKaynagi(products: AlisFiyatlari) {
  for (const kaynak of ['24_AYAR', 'GRAM_24'] as const) {
    const alis = urunAlisi(kaynak, products);
    if (alis !== null) return { alis, kaynak };
  }
  return null;
}

/** The published 24-carat price stands for pure gold as it is: it is not divided by 0.995. */
export const hasGramAlis = (products: AlisFiyatlari): number | null => hasKaynagi(products)?.alis ?? null;

export function hasGramDegeri(ayar: number, products: AlisFiyatlari) {
  const has = hasKaynagi(products);
  return has && { deger: hasOran(ayar) * has.alis, kaynak: has.kaynak };
}

export const dovizVarlik = (code: string): DovizVarligi | undefined =>
  DOVIZ_VARLIK.find(({ kod }) => kod === code);

export const dovizVarlikMi = (code: string): boolean => dovizVarlik(code) !== undefined;

export function varlikFiyati(code: string, products: Urunler, kurlar: Kurlar): VarlikFiyati | null {
  const doviz = dovizVarlik(code);
  if (doviz) {
    const { ad, birim, tur } = doviz;
    const alis = positiveNumber(kurlar?.[code]?.alis);
    return {
      ad,
      birim,
      alis,
      satis: positiveNumber(kurlar?.[code]?.satis),
      deger: alis,
      yaklasik: false,
      tur,
    };
  }
  const urun = products.find((urun) => urun.code === code);
  const fiyatlar = {
    alis: positiveNumber(urun?.alis),
    satis: positiveNumber(urun?.satis),
    tur: 'altin',
  } as const;
  const ayar = kendi(YAKLASIK_AYAR, code);
  if (ayar === undefined || fiyatlar.alis !== null) {
    if (!urun) return null;
    const birim = urun.unit === 'gram' ? 'gram' : 'adet';
    return { ...fiyatlar, ad: urun.name, birim, deger: fiyatlar.alis, yaklasik: false, degisimKodu: code };
  }
  const tahmin = hasGramDegeri(ayar, products);
  return {
    ...fiyatlar,
    ad: urun?.name ?? `${ayar} AYAR`,
    birim: 'gram',
    deger: tahmin?.deger ?? null,
    yaklasik: true,
    ...(tahmin && { degisimKodu: tahmin.kaynak }),
  };
}

/** Whether a holding without a value is worth a word: gold is not, before the first prices have come. */
export const eksikSayilir = (code: string, products: Urunler): boolean =>
  dovizVarlikMi(code) || products.length > 0;

export function birikimDegeri(
  kalemler: readonly Pick<PortfoyKalemi, 'code' | 'miktar'>[],
  products: Urunler,
  kurlar: Kurlar,
): BirikimDegeri {
  const toplam = { deger: 0, kalem: 0, degerlenemeyen: 0, dovizVar: false, yaklasikVar: false };
  for (const { code, miktar } of kalemler) {
    if (positiveNumber(miktar) === null) continue;
    const fiyat = varlikFiyati(code, products, kurlar);
    if (!fiyat || fiyat.deger === null) {
      if (eksikSayilir(code, products)) toplam.degerlenemeyen += 1;
      continue;
    }
    toplam.deger += fiyat.deger * miktar;
    toplam.kalem += 1;
    toplam.dovizVar ||= fiyat.tur !== 'altin';
    toplam.yaklasikVar ||= fiyat.yaklasik;
  }
  return toplam;
}

export const kalemAdi = ({ code, ad }: PortfoyKalemi, products: Urunler): string =>
  varlikFiyati(code, products, null)?.ad ?? ad ?? code;

/** "100 Dolar", "8,5 gr gümüş"; null for gold. */
export function dovizMiktarYazi(code: string, miktar: number): string | null {
  const doviz = dovizVarlik(code);
  return doviz ? `${miktarYazisi(miktar)} ${doviz.sayim}` : null;
}
