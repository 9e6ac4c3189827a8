// The public story feed as the server sends it and the phone caches it. Read tolerantly: it stands above the prices.
import {
  filledText,
  isRecord,
  type PlainRecord,
  positiveNumber,
  readId,
  readRecord,
  readRecords,
  readText,
  sayiOku,
  textOrNumber,
} from '@/core/base/readers';
import { duzAd, duzMetin } from '@/core/text/server-text';

export type HikayeTuru = 'kuyumcu' | 'oda' | 'yenilik';
export type HikayeDugmesi = 'wa' | 'ara' | 'magaza';

export interface HikayeEtiketi {
  /** A product code of the price board. */
  kod: string;
  /** Grams or pieces. */
  miktar: number;
  /** Lira for each gram or piece, added to the live sell price. */
  fark?: number;
}

export interface HikayeSayaci {
  gor: number;
  begen: number;
  wa: number;
  ara: number;
  magaza: number;
}

export interface Hikaye {
  id: string;
  tur: HikayeTuru;
  baslik: string;
  aciklama: string;
  gorsel: string;
  dugmeler: HikayeDugmesi[];
  etiket: HikayeEtiketi | null;
  kampanya: string;
  tarih: string;
  baglanti?: { yol: string; etiket: string };
  // Only in the jeweler's own list and the admin's:
  durum?: string;
  redNedeni?: string;
  sayac?: HikayeSayaci;
  kuyumcu?: string;
  sikayet?: number;
}

export interface HikayeGrubu {
  /** A jeweler's is "kuyumcu-<id>". */
  anahtar: string;
  ad: string;
  tur: HikayeTuru;
  logo?: string;
  /** Compare its text form. */
  jewelerId?: number | string;
  whatsapp?: string;
  tel?: string;
  hikayeler: Hikaye[];
}

export interface GununOzeti {
  id: string;
  /** YYYY-MM-DD */
  tarih: string;
  seri: number[];
  urunler: { id: string; ad: string; satis: number; fark: number | null }[];
}

export interface HikayeAkisi {
  ozet: GununOzeti | null;
  gruplar: HikayeGrubu[];
}

/** How long a jeweler's story lives. */
export const HIKAYE_OMRU = 86_400_000;

/** A kind that this version doesn't know is drawn as news. */
const readKind = (value: unknown, fallback: HikayeTuru): HikayeTuru =>
  value === 'kuyumcu' || value === 'oda' ? value : filledText(value) ? 'yenilik' : fallback;

function readTag(value: unknown): HikayeEtiketi | null {
  const tag = readRecord(value);
  const [kod, miktar, fark] = [filledText(tag.kod), positiveNumber(sayiOku(tag.miktar)), sayiOku(tag.fark)];
  // A difference that can't be read would give a wrong price: better no tag.
  if (!kod || !miktar || (fark === null && (tag.fark ?? '') !== '')) return null;
  return fark === null ? { kod, miktar } : { kod, miktar, fark };
}

/** Null for a story without an id: it could be neither marked nor reported. */
export function readStory(story: PlainRecord, kind: HikayeTuru = 'kuyumcu'): Hikaye | null {
  const id = textOrNumber(story.id);
  if (!id) return null;
  const { baglanti, dugmeler } = story;
  return {
    id,
    tur: readKind(story.tur, kind),
    baslik: duzMetin(story.baslik),
    aciklama: duzMetin(story.aciklama),
    gorsel: readText(story.gorsel),
    dugmeler: (Array.isArray(dugmeler) ? dugmeler.filter(filledText) : []) as HikayeDugmesi[],
    etiket: readTag(story.etiket),
    kampanya: duzMetin(story.kampanya),
    tarih: readText(story.tarih),
    ...(isRecord(baglanti) && {
      baglanti: { yol: readText(baglanti.yol), etiket: duzMetin(baglanti.etiket) },
    }),
  };
}

function readGroup(group: PlainRecord): HikayeGrubu | null {
  const anahtar = textOrNumber(group.anahtar);
  if (!anahtar) return null;
  const tur = readKind(group.tur, 'kuyumcu');
  const [logo, whatsapp, tel] = [
    filledText(group.logo),
    textOrNumber(group.whatsapp),
    textOrNumber(group.tel),
  ];
  const jewelerId = readId(group.jewelerId);
  return {
    anahtar,
    ad: duzAd(group.ad) ?? '',
    tur,
    ...(logo && { logo }),
    ...(jewelerId !== null && { jewelerId }),
    ...(whatsapp && { whatsapp }),
    ...(tel && { tel }),
    hikayeler: (readRecords(group.hikayeler) ?? []).flatMap((story) => readStory(story, tur) ?? []),
  };
}

function readSummary(value: unknown): GununOzeti | null {
  const summary = readRecord(value);
  const id = textOrNumber(summary.id);
  if (!id) return null;
  return {
    id,
    tarih: readText(summary.tarih),
    seri: Array.isArray(summary.seri) ? summary.seri.flatMap((point) => sayiOku(point) ?? []) : [],
    urunler: (readRecords(summary.urunler) ?? []).flatMap(({ id: code, ad, satis: price, fark }) => {
      const satis = sayiOku(price);
      return satis === null ? [] : { id: readText(code), ad: readText(ad), satis, fark: sayiOku(fark) };
    }),
  };
}

/** Null for a record that speaks of neither groups nor a summary, nor says yes: that is no feed, not an empty one. */
export function readFeed({ status, ozet, gruplar }: PlainRecord): HikayeAkisi | null {
  if (status !== true && !Array.isArray(gruplar) && !isRecord(ozet) && ozet !== null) return null;
  return {
    ozet: readSummary(ozet),
    gruplar: (readRecords(gruplar) ?? []).flatMap((group) => readGroup(group) ?? []),
  };
}

/** The groups without the jewelers' stories that have ended, and without the groups that this empties. */
export const bitenleriAt = (gruplar: HikayeGrubu[], now: number): HikayeGrubu[] =>
  gruplar
    .map((grup) => ({
      ...grup,
      hikayeler: grup.hikayeler.filter(
        ({ tur, tarih }) => tur !== 'kuyumcu' || now - Date.parse(tarih) < HIKAYE_OMRU,
      ),
    }))
    .filter(({ hikayeler }) => hikayeler.length > 0);
