// The snapshot from which a saved bill gives the same receipt again.
import { gecerliTarih } from '@/core/base/clock';
import { filledText, type PlainRecord, readRecord, readText } from '@/core/base/readers';
import { sayiMi } from '@/core/bill/amounts';
import type { HesapKalemi } from '@/core/bill/types';
import { readAll, yonMu } from './lines';

export const KAYIT_DETAY_SURUM = 1;
export const KAYIT_DETAY_KALEM_LIMIT = 60;
export const KAYIT_DETAY_AZAMI = 16_000;

export interface Dukkan {
  ad: string;
  tel?: string;
}

export interface AdisyonDetayi {
  surum: typeof KAYIT_DETAY_SURUM;
  /** Newest first. */
  kalemler: Omit<HesapKalemi, 'id'>[];
  ikramAcik: boolean;
  dukkan?: Dukkan;
  makbuzAn?: string;
}

export interface DetaySecenekleri {
  ikramAcik: boolean;
  dukkan: { ad?: unknown; tel?: unknown } | null;
  /** The moment that stands on the receipt: that of its oldest price. */
  makbuzAn: Date | number | null;
}

function dukkanOku(value: unknown): Dukkan | null {
  const { ad, tel } = readRecord(value);
  if (!filledText(ad)) return null;
  return { ad: readText(ad, 80), ...(filledText(tel) && { tel: readText(tel, 24) }) };
}

/** What a line carries beyond its name and amounts, and only where it applies. */
function marks({ resmi, karsi, has, kazanc, ikram, elle, nakit, doviz, gumus, taban }: PlainRecord) {
  return {
    elle: elle === true,
    ...(sayiMi(resmi) && { resmi }),
    ...(sayiMi(karsi) && { karsi }),
    ...(sayiMi(has) && { has }),
    ...(sayiMi(kazanc) && { kazanc }),
    ...(sayiMi(ikram) && ikram !== 0 && { ikram }),
    ...(nakit === true && { nakit }),
    ...(doviz === true && { doviz }),
    ...(gumus === true && { gumus }),
    ...(taban === 'isletme' && nakit !== true && { taban }),
  } satisfies Partial<HesapKalemi>;
}

/** None when the bill is too long for one. */
export function kayitDetayiKur(
  kalemler: readonly HesapKalemi[],
  options: DetaySecenekleri,
): AdisyonDetayi | undefined {
  if (kalemler.length === 0 || kalemler.length > KAYIT_DETAY_KALEM_LIMIT) return undefined;
  const dukkan = dukkanOku(options.dukkan);
  const makbuzAn = gecerliTarih(options.makbuzAn);
  const detay: AdisyonDetayi = {
    surum: KAYIT_DETAY_SURUM,
    kalemler: kalemler.map(({ kod, ad, miktar, birimAd, yon, birim, tutar, ...rest }) => ({
      kod,
      ad,
      miktar,
      birimAd,
      yon,
      birim,
      tutar,
      ...marks(rest),
    })),
    ikramAcik: Boolean(options.ikramAcik),
    ...(dukkan && { dukkan }),
    ...(makbuzAn && { makbuzAn: makbuzAn.toISOString() }),
  };
  return JSON.stringify(detay).length <= KAYIT_DETAY_AZAMI ? detay : undefined;
}

export function kalemOku(value: unknown, index: number): HesapKalemi | null {
  const { kod, ad, miktar, birimAd, yon, birim, tutar, ...rest } = readRecord(value);
  if (typeof kod !== 'string' || kod.length > 24 || !filledText(ad) || !yonMu(yon)) return null;
  if (!sayiMi(miktar) || !sayiMi(birim) || !sayiMi(tutar)) return null;
  return {
    id: `d${index}`,
    kod,
    ad: readText(ad, 80),
    miktar,
    birimAd: birimAd === 'gr' || birimAd === 'adet' ? birimAd : '',
    yon,
    birim,
    tutar,
    ...marks(rest),
  };
}

/** Null for a detail that can't be used whole: with one line missing, its totals would be wrong. */
export function kayitDetayiOku(value: unknown) {
  const detay = readRecord(value);
  if (detay.surum !== KAYIT_DETAY_SURUM) return null;
  const kalemler = readAll(detay.kalemler, KAYIT_DETAY_KALEM_LIMIT, kalemOku);
  if (!kalemler) return null;
  return {
    kalemler,
    ikramAcik: detay.ikramAcik === true,
    dukkan: dukkanOku(detay.dukkan),
    makbuzAn: typeof detay.makbuzAn === 'string' ? gecerliTarih(detay.makbuzAn) : null,
  };
}
