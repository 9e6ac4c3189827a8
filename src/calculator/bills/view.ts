// A stored bill as far as the phone still holds it, however damaged.
import { positiveNumber, readRecord } from '@/core/base/readers';
import { ozetHesapla } from '@/core/bill/bill';
import { DOVIZ_GUMUS, NAKIT_KOD } from '@/core/bill/products';
import { makbuzBasligi, makbuzMetni } from '@/core/bill/receipt';
import type { HesapKalemi, HesapOzeti } from '@/core/bill/types';
import { type Dukkan, kayitDetayiOku } from './detail';
import { type AdisyonKalemi, gecerliKalemler, singleLine } from './lines';
import { kayitAni, kayitToplamlari } from './record';

export interface KayitGorunumu {
  /** With its full detail, with merged lines that have no unit prices, or with totals and a summary alone. */
  tur: 'tam' | 'toplanmis' | 'ozet';
  /** Newest first. */
  kalemler: HesapKalemi[];
  ozet: HesapOzeti;
  kalemSayisi: number;
  ikramAcik: boolean;
  makbuzNo: number | null;
  zaman: Date | null;
  makbuzZamani: Date | null;
  dukkan: Dukkan | null;
  ozetMetni: string;
  kisaltma: 'uzun' | 'yer' | null;
}

function toplanmisKalem({ ad, miktar, birim, yon, tutar, odeme }: AdisyonKalemi, index: number): HesapKalemi {
  // The unit's word is only ever printed, so a foreign one does no harm.
  const birimAd = birim as HesapKalemi['birimAd'];
  const kalem = { id: `e${index}`, ad, miktar, birimAd, yon, tutar, elle: false };
  if (odeme) return { ...kalem, kod: NAKIT_KOD, birim: 1, nakit: true };
  const tanim = DOVIZ_GUMUS.find((each) => each.ad === ad);
  return {
    ...kalem,
    kod: tanim?.kod ?? '',
    birim: Number.NaN,
    ...(tanim && (tanim.gumus ? { gumus: true } : { doviz: true })),
  };
}

export function kayitGorunumu(value: unknown): KayitGorunumu {
  const kayit = readRecord(value);
  const zaman = kayitAni(kayit);
  const head = {
    zaman,
    makbuzNo: Math.floor(positiveNumber(kayit.makbuzNo) ?? 0) || null,
    ozetMetni: singleLine(kayit.ozet, 200),
  };
  const detay = kayitDetayiOku(kayit.detay);
  if (detay) {
    const { kalemler, ikramAcik, dukkan, makbuzAn } = detay;
    return {
      ...head,
      tur: 'tam',
      kalemler,
      ozet: ozetHesapla(kalemler),
      kalemSayisi: kalemler.length,
      ikramAcik,
      makbuzZamani: makbuzAn ?? zaman,
      dukkan,
      kisaltma: null,
    };
  }
  const kalemler = gecerliKalemler(kayit.kalemler)?.reverse().map(toplanmisKalem) ?? [];
  return {
    ...head,
    tur: kalemler.length > 0 ? 'toplanmis' : 'ozet',
    kalemler,
    ozet: { ...kayitToplamlari(kayit), hasVer: 0, hasAl: 0, kazanc: null, ikramliKalem: 0 },
    kalemSayisi: Math.floor(positiveNumber(kayit.kalemSayisi) ?? kalemler.length),
    ikramAcik: false,
    makbuzZamani: zaman,
    dukkan: null,
    kisaltma: kayit.detayYok === 'uzun' || kayit.detayYok === 'yer' ? kayit.detayYok : null,
  };
}

/** What stands on the receipt of a bill that kept no lines. */
export const kayitOzetSatiri = ({ tur, ozetMetni }: KayitGorunumu): string | undefined =>
  tur === 'ozet' ? ozetMetni || 'Kalem ayrıntısı saklanmamış' : undefined;

export function kayitMakbuzMetni(
  view: KayitGorunumu,
  options: { tl(tutar: number): string; dukkanAd?: string | null; zaman: string; imza?: string | null },
): string {
  const { dukkanAd, ...rest } = options;
  return makbuzMetni({
    ...rest,
    kalemler: view.kalemler,
    baslik: makbuzBasligi(dukkanAd, view.makbuzNo),
    ozet: view.ozet,
    ozetSatiri: kayitOzetSatiri(view),
  });
}
