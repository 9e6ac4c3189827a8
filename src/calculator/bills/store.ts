// The bills and their numbering in the phone's storage. Every change reads all three keys again, in the queue, and writes
// what it changed in one go. When storage fails it rejects, and nothing has changed.
import { parseJson, positiveNumber, readRecords, sayiOku } from '@/core/base/readers';
import { createStored } from '@/platform/stored';
import { ACIK_HESAP_ANAHTAR, ADISYON_ANAHTAR, MAKBUZ_NO_ANAHTAR, SAHIPLIK_ANAHTAR } from './keys';
import {
  ADISYON_LIMIT,
  adisyonListesindenCikar,
  adisyonListesineEkle,
  kayitListesiSigdir,
  sahibinAdisyonlari,
} from './list';
import {
  type AdisyonSahipligi,
  adisyonlariAc,
  gecerliMakbuzNo,
  makbuzSirasiIlerlet,
  sahiplikCoz,
} from './numbering';
import { type AdisyonGirdisi, adisyonKur, type SakliAdisyon } from './record';

interface AdisyonKayitlari {
  liste: SakliAdisyon[];
  sahiplik: AdisyonSahipligi;
  eskiMakbuz: number | null;
  /** Ends the open account in the same stroke: none comes back that is a bill already. */
  hesapBitti?: true;
}

const stored = createStored<string, Partial<AdisyonKayitlari>>({
  keys: [ADISYON_ANAHTAR, MAKBUZ_NO_ANAHTAR, SAHIPLIK_ANAHTAR],
  parse: (texts): AdisyonKayitlari => ({
    liste: readRecords(parseJson(texts[ADISYON_ANAHTAR])) ?? [],
    sahiplik: sahiplikCoz(parseJson(texts[SAHIPLIK_ANAHTAR])),
    eskiMakbuz: positiveNumber(sayiOku(texts[MAKBUZ_NO_ANAHTAR])),
  }),
  print: ({ liste, sahiplik, eskiMakbuz, hesapBitti }) => ({
    [ADISYON_ANAHTAR]: liste && JSON.stringify(liste),
    [SAHIPLIK_ANAHTAR]: sahiplik && JSON.stringify(sahiplik),
    [MAKBUZ_NO_ANAHTAR]: eskiMakbuz ? String(eskiMakbuz) : undefined,
    [ACIK_HESAP_ANAHTAR]: hesapBitti && 'null',
  }),
});

/** For whoever else reads or writes these keys: no save comes between. */
export const adisyonSirala = stored.enqueue;

/** One jeweler's bills and next receipt number. */
export interface Defter {
  adisyonlar: SakliAdisyon[];
  makbuzNo: number;
}

async function open(kuyumcu: number | null) {
  const { liste, sahiplik, eskiMakbuz } = (await stored.direct.read()) as AdisyonKayitlari;
  const opened = adisyonlariAc(liste, sahiplik, eskiMakbuz, kuyumcu);
  const adoption = opened.yaz ? { liste: opened.liste, sahiplik: opened.sahiplik } : {};
  return { ...opened, eskiMakbuz, adoption };
}

function makbuzSirasiYazimlari(
  { sahiplik, eskiMakbuz }: Omit<AdisyonKayitlari, 'liste'>,
  kuyumcu: number | null,
  next: number,
) {
  // Until the first save the adopter counts by the old counter, which a colleague's receipts are about to raise.
  const { eski } = sahiplik;
  const own =
    eski === null || eski === kuyumcu || eski in sahiplik.makbuz
      ? sahiplik
      : makbuzSirasiIlerlet(sahiplik, eskiMakbuz, eski, gecerliMakbuzNo(eskiMakbuz) ?? 1).sahiplik;
  return makbuzSirasiIlerlet(own, eskiMakbuz, kuyumcu, next);
}

export const defteriAc = (kuyumcu: number | null): Promise<Defter> =>
  stored.enqueue(async () => {
    const { gorunen, makbuzNo, adoption } = await open(kuyumcu);
    // An adoption that can't be written now goes along with the next change.
    await stored.direct.write(adoption).catch(() => undefined);
    return { adisyonlar: gorunen, makbuzNo };
  });

/** Saves under the jeweler's next number, and never under one below `atLeast`. */
export const deftereYaz = (kuyumcu: number | null, girdi: AdisyonGirdisi, atLeast: number): Promise<Defter> =>
  stored.enqueue(async () => {
    const book = await open(kuyumcu);
    const no = Math.max(book.makbuzNo, atLeast);
    const liste = kayitListesiSigdir(
      adisyonListesineEkle<SakliAdisyon>(book.liste, adisyonKur(girdi, no, kuyumcu), ADISYON_LIMIT),
    );
    const numbering = makbuzSirasiYazimlari(book, kuyumcu, no + 1);
    await stored.direct.write({ liste, ...numbering, hesapBitti: true });
    return { adisyonlar: sahibinAdisyonlari(liste, kuyumcu), makbuzNo: no + 1 };
  });

/** No number below `next` is given any more. */
export const noIlerlet = (kuyumcu: number | null, next: number): Promise<Defter> =>
  stored.enqueue(async () => {
    const book = await open(kuyumcu);
    const makbuzNo = Math.max(book.makbuzNo, next);
    await stored.direct.write({ ...book.adoption, ...makbuzSirasiYazimlari(book, kuyumcu, makbuzNo) });
    return { adisyonlar: book.gorunen, makbuzNo };
  });

export const adisyonSil = (kuyumcu: number | null, adisyon: SakliAdisyon): Promise<Defter> =>
  stored.enqueue(async () => {
    const book = await open(kuyumcu);
    const { makbuzNo } = book;
    const liste = adisyonListesindenCikar(book.liste, adisyon, kuyumcu);
    const left = adisyonlariAc(liste, book.sahiplik, book.eskiMakbuz, kuyumcu);
    // After a restore the bill itself may be all that keeps its number from being given again.
    const numbering = left.makbuzNo < makbuzNo && makbuzSirasiYazimlari(book, kuyumcu, makbuzNo);
    await stored.direct.write({ ...book.adoption, liste, ...numbering });
    return { adisyonlar: left.gorunen, makbuzNo };
  });
