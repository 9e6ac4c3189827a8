// The lines and totals of a counter bill. Every function returns new records and leaves its input alone.

import type { FiyatUrunu } from '@/core/feed/types';
import { birimYuvarla, ikramDegeri, ikramliBirim, kurus, sayiMi } from './amounts';
import { dovizMi, fiyatTabani, gumusMi, hasGrami, NAKIT_KOD, resmiFiyat } from './products';
import type { HesapKalemi, HesapOzeti, IkramTablosu, Yon } from './types';

interface IkramBaglami {
  ikramAcik: boolean;
  ikramListe: IkramTablosu | null | undefined;
}

const karsiYon = (yon: Yon): Yon => (yon === 'satis' ? 'alis' : 'satis');

/** The line with its amount, pure gold and profit worked out anew; earlier ones go away. */
export function kalemTamamla(kalem: Omit<HesapKalemi, 'tutar'>): HesapKalemi {
  const { has: _has, kazanc: _kazanc, ...oz } = kalem;
  const { kod, yon, birim, miktar, karsi } = oz;
  const tutar = kurus(birim * miktar);
  if (oz.nakit) return { ...oz, birim: 1, tutar };
  const has = hasGrami(kod, miktar);
  const sonuc: HesapKalemi = { ...oz, tutar };
  if (has !== undefined) sonuc.has = has;
  if (sayiMi(karsi)) sonuc.kazanc = (yon === 'satis' ? birim - karsi : karsi - birim) * miktar;
  return sonuc;
}

export function odemeKalemi(odeme: { id: string; tur: string; tutar: number; yon: Yon }): HesapKalemi {
  const { id, tur, tutar, yon } = odeme;
  return kalemTamamla({
    id,
    kod: NAKIT_KOD,
    ad: tur,
    miktar: tutar,
    birimAd: '',
    yon,
    birim: 1,
    elle: false,
    nakit: true,
  });
}

interface UrunGirdisi extends IkramBaglami {
  id: string;
  urun: FiyatUrunu;
  yon: Yon;
  miktar: number;
  birim: number;
}

export function urunKalemi({
  id,
  urun,
  yon,
  miktar,
  birim,
  ikramAcik,
  ikramListe,
}: UrunGirdisi): HesapKalemi {
  const kod = urun.code;
  const doviz = dovizMi(kod);
  const resmi = resmiFiyat(urun, yon);
  const expected =
    resmi === null ? null : ikramliBirim(kod, resmi, ikramAcik ? ikramDegeri(ikramListe, kod, yon) : 0);
  // Exact on purpose: an untouched price comes from the same computation.
  const elle = birim !== expected;
  const ikram = elle || resmi === null ? 0 : birimYuvarla(kod, birim - resmi);
  return kalemTamamla({
    id,
    kod,
    ad: urun.name,
    miktar,
    birimAd: doviz ? '' : urun.unit === 'gram' ? 'gr' : 'adet',
    yon,
    birim,
    ...(resmi !== null && { resmi }),
    karsi: resmiFiyat(urun, karsiYon(yon)),
    ...(ikram !== 0 && { ikram }),
    elle,
    ...(doviz && { doviz }),
    ...(gumusMi(kod) && { gumus: true }),
    ...(fiyatTabani(urun, yon) && { taban: 'isletme' }),
  });
}

/** Lines that follow the official price follow the treats too; typed ones and payments stay as they are. */
export function ikramUygula(
  kalemler: readonly HesapKalemi[],
  ikramListe: IkramTablosu | null | undefined,
  ikramAcik: boolean,
): HesapKalemi[] {
  return kalemler.map((kalem) => {
    const { ikram: _eski, ...oz } = kalem;
    const { kod, yon, resmi } = oz;
    if (oz.nakit || oz.elle || !sayiMi(resmi)) return kalem;
    const birim = ikramliBirim(kod, resmi, ikramAcik ? ikramDegeri(ikramListe, kod, yon) : 0);
    const ikram = birim === resmi ? 0 : birimYuvarla(kod, birim - resmi);
    return kalemTamamla({ ...oz, birim, ...(ikram !== 0 && { ikram }) });
  });
}

interface KalemDegisikligi {
  yon?: Yon;
  miktar?: number;
  /** A typed unit price. */
  birim?: number;
  /** Go back to the official price. */
  resmiyeDon?: boolean;
  /** Kind of a payment. */
  tur?: string;
}

export interface DuzenlemeBaglami extends IkramBaglami {
  /** The line's product on the current board. */
  urun: FiyatUrunu | null | undefined;
}

export function kalemDuzenle(
  kalem: HesapKalemi,
  degisiklik: KalemDegisikligi,
  { urun, ikramAcik, ikramListe }: DuzenlemeBaglami,
): HesapKalemi {
  const yon = degisiklik.yon ?? kalem.yon;
  const miktar = degisiklik.miktar ?? kalem.miktar;
  if (kalem.nakit) return kalemTamamla({ ...kalem, ad: degisiklik.tur ?? kalem.ad, miktar, yon });

  const { ikram: _ikram, taban: eskiTaban, resmi: eskiResmi, ...oz } = kalem;
  const yonDegisti = yon !== kalem.yon;
  const resmiyeBak = yonDegisti || degisiklik.resmiyeDon === true;
  let resmi = sayiMi(eskiResmi) ? eskiResmi : null;
  let karsi = kalem.karsi ?? null;
  let taban = eskiTaban;
  if (resmiyeBak && urun) {
    resmi = resmiFiyat(urun, yon);
    karsi = resmiFiyat(urun, karsiYon(yon));
    taban = fiyatTabani(urun, yon);
  } else if (yonDegisti) {
    resmi = null;
    karsi = null;
  }

  let { birim, elle } = kalem;
  if (degisiklik.birim !== undefined) {
    birim = degisiklik.birim;
    const ikram = ikramAcik ? ikramDegeri(ikramListe, kalem.kod, yon) : 0;
    elle = resmi === null || birim !== ikramliBirim(kalem.kod, resmi, ikram);
  } else if (resmiyeBak) {
    elle = resmi === null;
    // The old side's price says nothing about this one: a new price has to be typed.
    if (elle && yonDegisti) birim = 0;
  }

  const yeni = kalemTamamla({
    ...oz,
    miktar,
    yon,
    birim,
    ...(resmi !== null && { resmi }),
    karsi,
    elle,
    ...(taban === 'isletme' && { taban }),
  });
  return ikramUygula([yeni], ikramListe, ikramAcik)[0] ?? yeni;
}

/** The customer's gain from a line's treat: positive when they pay less or receive more. */
export function kalemIkrami({ ikram, miktar, yon }: HesapKalemi): number {
  return ikram ? kurus((yon === 'satis' ? -ikram : ikram) * miktar) : 0;
}

export function ozetHesapla(kalemler: readonly HesapKalemi[]): HesapOzeti {
  let [satis, alis, alinan, verilen] = [0, 0, 0, 0];
  let [hasVer, hasAl, ikramToplam, ikramliKalem] = [0, 0, 0, 0];
  let kazanc: number | null = null;
  for (const kalem of kalemler) {
    if (kalem.nakit) {
      if (kalem.yon === 'alis') alinan += kalem.tutar;
      else verilen += kalem.tutar;
      continue;
    }
    if (kalem.yon === 'satis') {
      satis += kalem.tutar;
      hasVer += kalem.has ?? 0;
    } else {
      alis += kalem.tutar;
      hasAl += kalem.has ?? 0;
    }
    if (sayiMi(kalem.kazanc)) kazanc = (kazanc ?? 0) + kalem.kazanc;
    if (kalem.ikram) {
      ikramToplam += kalemIkrami(kalem);
      ikramliKalem += 1;
    }
  }
  return {
    satisToplam: kurus(satis),
    alisToplam: kurus(alis),
    nakitAlinan: kurus(alinan),
    nakitVerilen: kurus(verilen),
    net: kurus(satis + verilen - alis - alinan),
    hasVer,
    hasAl,
    kazanc: kazanc === null ? null : kurus(kazanc),
    ikramToplam: kurus(ikramToplam),
    ikramliKalem,
  };
}

/** What kinds of goods a bill sold. */
export function satilanTurleri(kalemler: readonly HesapKalemi[]): string[] {
  const satilan = kalemler.filter((kalem) => !kalem.nakit && kalem.yon === 'satis');
  return [
    ...(satilan.some((kalem) => !kalem.doviz && !kalem.gumus) ? ['altın'] : []),
    ...(satilan.some((kalem) => kalem.doviz) ? ['döviz'] : []),
    ...(satilan.some((kalem) => kalem.gumus) ? ['gümüş'] : []),
  ];
}
