// Tolerant readers of values that come from outside: they never throw and never guess.

export type Kayit = Record<string, unknown>;

/** A plain record: not null, not a list. */
export const kayitMi = (deger: unknown): deger is Kayit =>
  typeof deger === 'object' && deger !== null && !Array.isArray(deger);

export const kayitOku = (deger: unknown): Kayit => (kayitMi(deger) ? deger : {});

/** The records of a list; whatever else stands in it is skipped. Null when there is no list at all. */
export const kayitListesi = (deger: unknown): Kayit[] | null =>
  Array.isArray(deger) ? deger.filter(kayitMi) : null;

/** A finite number that came as a number. */
export const sonluSayi = (deger: unknown): number | null =>
  typeof deger === 'number' && Number.isFinite(deger) ? deger : null;

/** A price or the like: a finite number above 0. */
export function artiSayi(deger: unknown): number | null {
  const sayi = sonluSayi(deger);
  return sayi !== null && sayi > 0 ? sayi : null;
}

/** A finite number that came as a number or as a numeric text; true, "", null and lists are none. */
export function sayiOku(deger: unknown): number | null {
  if (typeof deger === 'string' && deger.trim() !== '') return sonluSayi(Number(deger));
  return sonluSayi(deger);
}

/** A whole number within a range, as a number. */
export function tamSayi(deger: unknown, enAz = Number.MIN_SAFE_INTEGER, enCok = Number.MAX_SAFE_INTEGER) {
  return Number.isInteger(deger) && (deger as number) >= enAz && (deger as number) <= enCok
    ? (deger as number)
    : null;
}

/** A text that is not blank, exactly as received. */
export const doluMetin = (deger: unknown): string | null =>
  typeof deger === 'string' && deger.trim() !== '' ? deger : null;

/** Any value as text of at most `enCok` UTF-16 units; anything but a text is "". */
export const metinOku = (deger: unknown, enCok = Number.POSITIVE_INFINITY): string =>
  typeof deger === 'string' ? (deger.length > enCok ? deger.slice(0, enCok) : deger) : '';

/** Look-up by own key only: "constructor" is no product. */
export function kendi<T>(tablo: Readonly<Record<string, T>>, anahtar: string): T | undefined {
  return Object.hasOwn(tablo, anahtar) ? tablo[anahtar] : undefined;
}

/** The parsed JSON value, or undefined when the text is no JSON. */
export function jsonCoz(metin: string | null | undefined): unknown {
  if (metin === null || metin === undefined) return undefined;
  try {
    return JSON.parse(metin);
  } catch {
    return undefined;
  }
}
