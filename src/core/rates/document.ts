// The chamber's currency document and yesterday's rates: how they are read, when they are stale, what changed today.
import { gecerliTarih, phoneClock, trTakvimGunu } from '@/core/base/clock';
import { filledText, finiteNumber, isRecord, kendi, type PlainRecord, readRecord } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';
import {
  DOVIZ_LISTESI,
  type DovizKurlari,
  type DovizKuru,
  type ElleHaritasi,
  elleHaritasiCoz,
  eskiSunucuSuz,
} from './currencies';

/** Where the phone keeps the last answer, exactly as the server sent it. */
export const DOVIZ_ANAHTARI = 'tavu_doviz_son';

/** From this age of `updatedAt` the rates are stale. */
export const ESKI_ESIK_MS = 20 * 60_000;

export const DOVIZ_ESKI_NOTU = 'Döviz fiyatları bir süredir güncellenemedi.';

/** The rows of the currency list. */
export const SATIRLAR = DOVIZ_LISTESI;

/** The currency document as the app holds it. Other fields of the answer are carried along. */
export interface DovizAkisi extends PlainRecord {
  /** Null when the document came without rates. */
  kurlar: DovizKurlari | null;
  elle: ElleHaritasi;
  updatedAt?: unknown;
  eski?: unknown;
  duzenlendi?: unknown;
}

/** What a screen knows about the rates. */
export interface DovizDurumu {
  kurlar: DovizKurlari | null;
  /** HH:MM of the rates on the phone's clock. */
  saat: string;
  updatedAt: string;
  eski: boolean;
  duzenlendi: boolean;
  elle: ElleHaritasi;
}

/** Yesterday's closing rates. */
export interface DunkuKurlar {
  /** The server's today. */
  bugun: string;
  /** The day that the rates closed. */
  date: string;
  kurlar: DovizKurlari;
}

/** The rates of an answer, or null when it brings none: an empty map takes none away either. */
export function kurlariOku(ham: PlainRecord): DovizKurlari | null {
  // A code without a record would break whoever reads its price.
  const kurlar = Object.entries(readRecord(ham.kurlar)).filter(([, kur]) => isRecord(kur));
  return kurlar.length > 0 ? (Object.fromEntries(kurlar) as DovizKurlari) : null;
}

export const dovizCoz = (ham: PlainRecord): DovizAkisi => ({
  ...ham,
  kurlar: eskiSunucuSuz(kurlariOku(ham), ham.elle),
  elle: elleHaritasiCoz(ham.elle),
});

/** The server marks the rates stale, or they are too old. */
export function dovizEskiMi(belge: DovizAkisi | null, simdi: number): boolean {
  if (!belge) return false;
  const an = gecerliTarih(filledText(belge.updatedAt));
  return belge.eski === true || (an !== null && simdi - an.getTime() >= ESKI_ESIK_MS);
}

export function dovizDurumu(belge: DovizAkisi | null, simdi: number): DovizDurumu {
  const updatedAt = filledText(belge?.updatedAt) ?? '';
  const an = gecerliTarih(updatedAt);
  return {
    kurlar: belge?.kurlar ?? null,
    saat: an ? phoneClock(an).saat : '',
    updatedAt,
    eski: dovizEskiMi(belge, simdi),
    duzenlendi: belge?.duzenlendi === true,
    elle: belge?.elle ?? {},
  };
}

/** The footnote of currency lists and cards. */
export const dovizDipnot = (duzenlendi: boolean): string =>
  duzenlendi
    ? 'Banka ve döviz bürosu fiyatları farklı olabilir.'
    : 'Piyasa verisidir; banka ve döviz bürosu fiyatları farklı olabilir.';

const GUN = /^\d{4}-\d{2}-\d{2}$/;
const gunMu = (deger: unknown): deger is string => typeof deger === 'string' && GUN.test(deger);

export function dunkuCoz(json: unknown): DunkuKurlar | null {
  if (!isRecord(json) || !gunMu(json.bugun) || !gunMu(json.date) || !isRecord(json.dunku)) return null;
  const kurlar: DovizKurlari = {};
  for (const [kod, kur] of Object.entries(json.dunku)) {
    const alis = isRecord(kur) ? finiteNumber(kur.alis) : null;
    const satis = isRecord(kur) ? finiteNumber(kur.satis) : null;
    if (alis !== null && satis !== null && satis > 0) kurlar[kod] = { alis, satis };
  }
  return Object.keys(kurlar).length > 0 ? { bugun: json.bugun, date: json.date, kurlar } : null;
}

/** The Turkish day of a moment, as the rates' days are written. */
export const trGunu = (ms: number): string => trTakvimGunu(ms);

/** Percent since yesterday's closing; null unless the rates and the phone are both on the server's today. */
export function gunlukDegisim(
  kod: string,
  kur: DovizKuru | null | undefined,
  updatedAt: string | null | undefined,
  dunku: DunkuKurlar | null | undefined,
  simdi: number = Date.now(),
): number | null {
  const an = gecerliTarih(updatedAt);
  if (!kur || !dunku || !an || !(kur.satis > 0)) return null;
  if (trGunu(an.getTime()) !== dunku.bugun || trGunu(simdi) !== dunku.bugun) return null;
  const dun = kendi(dunku.kurlar, kod);
  return dun && dun.satis > 0 ? ((kur.satis - dun.satis) / dun.satis) * 100 : null;
}

/** Changes that two decimals cannot show count as none. */
export const degisimYonu = (x: number): -1 | 0 | 1 => (Math.abs(x) < 0.005 ? 0 : x > 0 ? 1 : -1);

export const yuzdeYaz = (yuzde: number): string => sayiYaz(Math.abs(yuzde), { enAz: 2 });

/** The change of the day as a screen reader says it. */
export function degisimOkunan(yuzde: number): string {
  const yon = degisimYonu(yuzde);
  return yon === 0 ? 'bugün değişmedi' : `bugün yüzde ${yuzdeYaz(yuzde)} ${yon > 0 ? 'yükseldi' : 'düştü'}`;
}
