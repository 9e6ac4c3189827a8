// The phone's one list of bills, newest first, in which every jeweler sees and fills only their own share.
import { esit } from '@/core/base/equal';
import { filledText, isRecord, readRecord, wholeNumber } from '@/core/base/readers';
import type { SakliAdisyon } from './record';

/** Bills kept for each owner. */
export const ADISYON_LIMIT = 200;
export const KAYIT_LISTE_AZAMI = 1_200_000;

/** A bill's jeweler number. Those without one form a group of their own. */
export const adisyonSahibi = (kayit: unknown): number | null => wholeNumber(readRecord(kayit).kuyumcu, 1);

export const sahibinAdisyonlari = <T>(liste: readonly T[], kuyumcu: number | null): T[] =>
  liste.filter((kayit) => adisyonSahibi(kayit) === kuyumcu);

export function adisyonListesineEkle<T>(liste: readonly T[], adisyon: T, cap: number): T[] {
  const sahip = adisyonSahibi(adisyon);
  let count = 0;
  return [adisyon, ...liste].filter((kayit) => adisyonSahibi(kayit) !== sahip || ++count <= cap);
}

/** Takes out one bill of the owner, never two: restored ones may share an id, or have none. */
export function adisyonListesindenCikar(
  liste: readonly SakliAdisyon[],
  adisyon: SakliAdisyon,
  kuyumcu: number | null,
): SakliAdisyon[] {
  const sameId = sahibinAdisyonlari(liste, kuyumcu).filter(({ id }) => esit(id, adisyon.id));
  const found = sameId.find((kayit) => esit(kayit, adisyon)) ?? (filledText(adisyon.id) && sameId[0]);
  return liste.filter((kayit) => kayit !== found);
}

/** Gives up the details of the oldest bills until the list is short enough. No bill is ever dropped for room. */
export function kayitListesiSigdir(liste: SakliAdisyon[], limit = KAYIT_LISTE_AZAMI): SakliAdisyon[] {
  let length = JSON.stringify(liste).length;
  if (length <= limit) return liste;
  const fitted = [...liste];
  for (let i = fitted.length - 1; i >= 0 && length > limit; i--) {
    const kayit = fitted[i];
    if (!isRecord(kayit) || !('detay' in kayit)) continue;
    const { detay: _detay, ...rest } = kayit;
    const shorter = { ...rest, detayYok: 'yer' };
    length += JSON.stringify(shorter).length - JSON.stringify(kayit).length;
    fitted[i] = shorter;
  }
  return fitted;
}
