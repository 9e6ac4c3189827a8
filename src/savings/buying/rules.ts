// What a sum or a holding buys: it is turned into lira at buy prices, and spent at sell prices.
import { positiveNumber } from '@/core/base/readers';
import { tutarOku } from '../numbers';
import { adliKurNotlari, type Fiyatlar, kurNotu } from '../prices';
import { roundDown } from '../rounding';
import {
  birikimDegeri,
  dovizVarlikMi,
  type PortfoyKalemi,
  type Urunler,
  type VarlikTuru,
  varlikFiyati,
} from '../valuation';

export const PARA_SECENEKLERI = [
  { kod: 'TL', simge: '₺', okunan: 'Türk lirası' },
  { kod: 'USDTRY', simge: '$', okunan: 'Dolar' },
  { kod: 'EURTRY', simge: '€', okunan: 'Euro' },
  { kod: 'GBPTRY', simge: '£', okunan: 'Sterlin' },
] as const;

export const ALIM_DOVIZLERI = [
  { kod: 'USDTRY', birimAd: 'dolar', gram: false },
  { kod: 'EURTRY', birimAd: 'euro', gram: false },
  { kod: 'GUMUSTRY', birimAd: 'gram', gram: true },
] as const;

/** Stands for the whole savings list among the holdings. */
export const BIRIKIM = 'BIRIKIM';

/** What the user has typed and chosen, in both modes. */
export interface AlimSorusu {
  mod: 'para' | 'altin';
  tutar: string;
  para: (typeof PARA_SECENEKLERI)[number];
  kod: string;
  miktar: string;
}

export const ILK_SORU: AlimSorusu = {
  mod: 'para',
  tutar: '',
  para: PARA_SECENEKLERI[0],
  kod: 'CEYREK',
  miktar: '10',
};

export interface SeciliVarlik {
  kod: string;
  ad: string;
  birim: string;
  alis: number | null;
  tur: VarlikTuru | 'birikim';
}

export interface AlimSatiri {
  kod: string;
  ad: string;
  /** The price of one. */
  birim: number;
  miktar: number;
  birimAd: string;
  tutar: number;
  artan: number;
}

export const altinCipleri = (products: Urunler) =>
  products.filter(({ alis }) => positiveNumber(alis) !== null);

/** Gold that has lost its buy price gives way to the first that has one. */
function varlikSec(chosen: string, birikimVar: boolean, { products, kurlar }: Fiyatlar): SeciliVarlik | null {
  if (chosen === BIRIKIM && birikimVar)
    return { kod: BIRIKIM, ad: 'Birikimim', birim: '', alis: null, tur: 'birikim' };
  const cipler = altinCipleri(products);
  const kod = dovizVarlikMi(chosen)
    ? chosen
    : (cipler.find(({ code }) => code === chosen) ?? cipler[0])?.code;
  if (kod === undefined) return null;
  const fiyat = varlikFiyati(kod, cipler, kurlar);
  return fiyat && { kod, ad: fiyat.ad, birim: fiyat.birim, alis: fiyat.alis, tur: fiyat.tur };
}

/** One row, or none when the budget buys nothing of it. */
function satir(
  butce: number,
  offer: Pick<AlimSatiri, 'kod' | 'ad' | 'birimAd'>,
  satis: unknown,
  gram: boolean,
): AlimSatiri[] {
  const birim = positiveNumber(satis);
  if (birim === null) return [];
  const miktar = roundDown(butce / birim, gram ? 2 : 0);
  const tutar = miktar * birim;
  return miktar > 0 ? [{ ...offer, birim, miktar, tutar, artan: Math.max(0, butce - tutar) }] : [];
}

function alimlar(butce: number, held: string | undefined, { products, kurlar }: Fiyatlar) {
  return {
    altinlar: products
      .filter(({ code }) => code !== held)
      .flatMap(({ code, name, satis, unit }) =>
        satir(
          butce,
          { kod: code, ad: name, birimAd: unit === 'gram' ? 'gram' : 'adet' },
          satis,
          unit === 'gram',
        ),
      ),
    dovizler: ALIM_DOVIZLERI.filter(({ kod }) => kod !== held).flatMap(({ kod, birimAd, gram }) => {
      const fiyat = varlikFiyati(kod, products, kurlar);
      return fiyat ? satir(butce, { kod, ad: fiyat.ad, birimAd }, fiyat.satis, gram) : [];
    }),
  };
}

function paradan({ tutar, para: { kod } }: AlimSorusu, { products, kurlar }: Fiyatlar) {
  const kur = kod === 'TL' ? 1 : (varlikFiyati(kod, products, kurlar)?.alis ?? null);
  return { kur, held: kod, butce: tutarOku(tutar) * (kur ?? 0), cevrildi: kod !== 'TL' };
}

function varliktan(question: AlimSorusu, kalemler: readonly PortfoyKalemi[], fiyatlar: Fiyatlar) {
  const varlik = varlikSec(question.kod, kalemler.length > 0, fiyatlar);
  if (varlik?.tur === 'birikim') {
    const { deger, dovizVar, degerlenemeyen } = birikimDegeri(kalemler, fiyatlar.products, fiyatlar.kurlar);
    const codes = kalemler.filter(({ miktar }) => miktar > 0).map(({ code }) => code);
    const kurNotlari = adliKurNotlari(codes, fiyatlar);
    return { varlik, held: varlik.kod, butce: deger, cevrildi: dovizVar, degerlenemeyen, kurNotlari };
  }
  const not = varlik && kurNotu(varlik.kod, fiyatlar);
  return {
    varlik,
    held: varlik?.kod,
    butce: tutarOku(question.miktar) * (varlik?.alis ?? 0),
    cevrildi: varlik !== null && varlik.tur !== 'altin',
    degerlenemeyen: 0,
    kurNotlari: not ? [not.metin] : [],
  };
}

export type AlimCevabi = ReturnType<typeof neAlirim>;

export function neAlirim(question: AlimSorusu, kalemler: readonly PortfoyKalemi[], fiyatlar: Fiyatlar) {
  const para = paradan(question, fiyatlar);
  const eldeki = varliktan(question, kalemler, fiyatlar);
  const { butce, held, cevrildi } = question.mod === 'para' ? para : eldeki;
  const { altinlar, dovizler } = alimlar(butce, held, fiyatlar);
  return {
    butce,
    /** The buy rate of the amount's currency. */
    kur: para.kur,
    varlik: eldeki.varlik,
    degerlenemeyen: eldeki.degerlenemeyen,
    kurNotlari: eldeki.kurNotlari,
    altinlar,
    dovizler,
    sonucVar: altinlar.length + dovizler.length > 0,
    /** A rate had a part in the answer. */
    dovizNotu: cevrildi || dovizler.length > 0,
  };
}
