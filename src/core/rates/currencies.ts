// The currencies as the app names them, and how a rate that the chamber entered by hand grows old:
// fresh, then shown as a last price, then dropped. All days and times are on the Turkish clock.
import { gecerliTarih, trTakvimGunu, turkishClock } from '@/core/base/clock';
import {
  finiteNumber,
  isRecord,
  kendi,
  positiveNumber,
  readMap,
  readRecord,
  readText,
} from '@/core/base/readers';
import { gunAy, gunAyYil } from '@/core/text/days';
import { DOVIZ_KUR_KODLARI } from './format';

export interface DovizTanimi {
  k: string;
  ad: string;
  alt: string;
  /** Text of the round badge. */
  simge: string;
  /** Background of the badge. */
  renk: string;
  kisa: string;
  ons?: true;
}

export interface DovizKuru {
  alis: number;
  satis: number;
}

export type DovizKurlari = Record<string, DovizKuru>;

/** Who changed a rate; `tur` is "admin" or "kuyumcu". */
export interface Kim {
  ad: string;
  tur: string;
}

/** A rate that the chamber entered by hand. */
export interface ElleKaydi {
  at: string;
  /** The server marks the entry stale. */
  bayat: boolean;
  /** Only those who may edit the rates get these. */
  alis?: number;
  satis?: number;
  kim?: Kim;
}

export type ElleHaritasi = Record<string, ElleKaydi>;

export interface DovizSatiri {
  tanim: DovizTanimi;
  kur: DovizKuru;
  /** Null for a market rate. */
  elle: { metin: string; bayat: boolean; okunan: string } | null;
}

type Yoksa<T> = T | null | undefined;

const tanim = (k: string, ad: string, alt: string, simge: string, renk: string, kisa = alt): DovizTanimi => ({
  k,
  ad,
  alt,
  simge,
  renk,
  kisa,
});

export const DOVIZ_TANIMLARI: readonly DovizTanimi[] = [
  tanim('USDTRY', 'USD', 'ABD Doları', '$', '#2f5da8'),
  tanim('EURTRY', 'EUR', 'Euro', '€', '#1d4fa0'),
  tanim('GBPTRY', 'GBP', 'İngiliz Sterlini', '£', '#7a2230'),
  tanim('CHFTRY', 'CHF', 'İsviçre Frangı', 'Fr', '#a3362f'),
  tanim('AUDTRY', 'AUD', 'Avustralya Doları', 'A$', '#2c6a73'),
  tanim('SARTRY', 'SAR', 'Suudi Riyali', 'SR', '#1f7a4c'),
  tanim('CADTRY', 'CAD', 'Kanada Doları', 'C$', '#9b3b30'),
  tanim('JPYTRY', 'JPY', 'Japon Yeni', '¥', '#8a3b52'),
  tanim('GUMUSTRY', 'GRAM GÜMÜŞ', 'has gümüş', 'Ag', '#8f9aa8', 'Gümüş'),
  { ...tanim('ONS', 'ONS ALTIN', 'dolar / ons', 'Au', '#c9a13c', 'Ons'), ons: true },
];

export const dovizTanimi = (kod: string): DovizTanimi | undefined =>
  DOVIZ_TANIMLARI.find((satir) => satir.k === kod);

/** A moment on the Turkish clock. */
export function trParca(ms: number) {
  const { yil, ay, gun, saat } = turkishClock(ms);
  return { yil, ay, gun, saat, gunAnahtari: trTakvimGunu(ms) };
}

/** The rows of the currency list; silver and the gold ounce are not among them. */
export const DOVIZ_LISTESI: readonly DovizTanimi[] = DOVIZ_KUR_KODLARI.flatMap(
  (kod) => dovizTanimi(kod) ?? [],
);

/** What an older server sends reliably. */
export const ESKI_SUNUCU_KODLARI: readonly string[] = [
  'USDTRY',
  'EURTRY',
  'GBPTRY',
  'SARTRY',
  'GUMUSTRY',
  'ONS',
];

const SAAT_MS = 3_600_000;
const GUN_MS = 24 * SAAT_MS;
/** From this age a manual rate is only a last price. */
export const ELLE_BAYAT_MS = 3 * GUN_MS;
/** From this age it leaves lists and calculations. */
export const ELLE_YAYIN_MS = 10 * GUN_MS;
/** From this age the admin is told that it is late. */
export const ELLE_UYARI_MS = GUN_MS;

/** An answer without a map of manual rates comes from an older server: only its reliable codes count. */
export function eskiSunucuSuz(kurlar: Yoksa<DovizKurlari>, elle: unknown): DovizKurlari | null {
  if (!kurlar) return null;
  if (readMap(elle)) return kurlar;
  return Object.fromEntries(Object.entries(kurlar).filter(([kod]) => ESKI_SUNUCU_KODLARI.includes(kod)));
}

const atMs = (at: unknown): number | null =>
  typeof at === 'string' ? (gecerliTarih(at)?.getTime() ?? null) : null;

export const kimCoz = ({ ad, tur }: Record<string, unknown>): Kim => ({
  ad: readText(ad),
  tur: readText(tur),
});

export function elleKaydiCoz(deger: unknown): ElleKaydi {
  const { at, bayat, kim, ...kur } = readRecord(deger);
  const [alis, satis] = [finiteNumber(kur.alis), finiteNumber(kur.satis)];
  return {
    at: readText(at),
    bayat: bayat === true,
    ...(alis !== null && { alis }),
    ...(satis !== null && { satis }),
    ...(isRecord(kim) && { kim: kimCoz(kim) }),
  };
}

export function elleHaritasiCoz(elle: unknown): ElleHaritasi {
  return Object.fromEntries(
    Object.entries(readRecord(elle)).flatMap(([kod, deger]) => {
      const kayit = elleKaydiCoz(deger);
      return atMs(kayit.at) === null ? [] : [[kod, kayit]];
    }),
  );
}

type ElleDurumu = 'taze' | 'bayat' | 'dustu';

export function elleDurumu(kayit: ElleKaydi, simdi: number): ElleDurumu {
  const at = atMs(kayit.at);
  if (at === null || simdi - at >= ELLE_YAYIN_MS) return 'dustu';
  return kayit.bayat === true || simdi - at >= ELLE_BAYAT_MS ? 'bayat' : 'taze';
}

export const trSaat = (ms: number): string => turkishClock(ms).saat;

export const trAyniGun = (a: number, b: number): boolean => trTakvimGunu(a) === trTakvimGunu(b);

/** "5 Nis", with the year when it is not this one. */
export const trTarihKisa = (ms: number, simdi: number): string =>
  gunAyYil(turkishClock(ms), turkishClock(simdi), true);

/** The note beside a manual rate; null when the rate has left the lists. */
export function elleListeMetni(kayit: ElleKaydi, simdi: number): { metin: string; bayat: boolean } | null {
  const at = atMs(kayit.at);
  const durum = elleDurumu(kayit, simdi);
  if (at === null || durum === 'dustu') return null;
  if (durum === 'bayat') return { metin: `son fiyat ${trTarihKisa(at, simdi)}`, bayat: true };
  return { metin: `güncelleme ${trAyniGun(at, simdi) ? trSaat(at) : trTarihKisa(at, simdi)}`, bayat: false };
}

/** "in January" and so on, after the month's long name. */
export const AY_EKLERI = [
  "'ta",
  "'ta",
  "'ta",
  "'da",
  "'ta",
  "'da",
  "'da",
  "'ta",
  "'de",
  "'de",
  "'da",
  "'ta",
] as const;

/** The note as the screen reader says it. */
export function elleOkunanMetni(kayit: ElleKaydi, simdi: number): string {
  const at = atMs(kayit.at);
  const durum = elleDurumu(kayit, simdi);
  if (at === null || durum === 'dustu') return '';
  if (durum === 'taze' && trAyniGun(at, simdi)) return `bugün güncellendi, saat ${trSaat(at)}`;
  const { yil, ay, gun } = turkishClock(at);
  const tarih = gunAy({ gun, ay });
  const tarihte = yil === turkishClock(simdi).yil ? `${tarih}${AY_EKLERI[ay]}` : `${tarih} ${yil} tarihinde`;
  return `${durum === 'bayat' ? 'son fiyat, ' : ''}${tarihte} güncellendi`;
}

interface ElleYonetimDurumu {
  tur: ElleDurumu | 'yok';
  metin: string;
  gecikti: boolean;
}

/** What the admin reads about a manual rate. */
export function elleYonetimDurumu(kayit: Yoksa<ElleKaydi>, simdi: number): ElleYonetimDurumu {
  const at = atMs(kayit?.at);
  if (!kayit || at === null) {
    return { tur: 'yok', metin: 'Yayında değil — fiyat girilmedi', gecikti: false };
  }
  const yas = Math.max(0, simdi - at);
  const gunler = Math.floor(yas / GUN_MS);
  const tur = elleDurumu(kayit, simdi);
  const gecikti = tur !== 'taze' || yas >= ELLE_UYARI_MS;
  const zaman = `${trAyniGun(at, simdi) ? 'bugün' : trTarihKisa(at, simdi)} ${trSaat(at)}`;
  const suredir = (sure: string) => `${sure} güncellenmedi (son: ${zaman})`;
  if (tur === 'dustu') return { tur, metin: `${suredir(`${gunler} gündür`)} — listeden kalktı`, gecikti };
  if (tur === 'bayat') {
    const metin = `${suredir(`${Math.max(gunler, 3)} gündür`)} — listede "son fiyat" olarak görünüyor`;
    return { tur, metin, gecikti };
  }
  const metin = gecikti ? suredir(`${Math.floor(yas / SAAT_MS)} saattir`) : `güncelleme ${zaman}`;
  return { tur, metin: `Yayında · ${metin}`, gecikti };
}

/** The currency list: every listed currency with a rate, without manual rates that have dropped out. */
export function dovizListeSatirlari(
  kurlar: Yoksa<DovizKurlari>,
  elle: Yoksa<ElleHaritasi>,
  simdi: number,
): DovizSatiri[] {
  if (!kurlar) return [];
  return DOVIZ_LISTESI.flatMap((satir): DovizSatiri[] => {
    const kur = kendi(kurlar, satir.k);
    if (!kur || positiveNumber(kur.alis) === null || positiveNumber(kur.satis) === null) return [];
    const kayit = kendi(elle ?? {}, satir.k);
    if (!kayit) return [{ tanim: satir, kur, elle: null }];
    const not = elleListeMetni(kayit, simdi);
    return not ? [{ tanim: satir, kur, elle: { ...not, okunan: elleOkunanMetni(kayit, simdi) } }] : [];
  });
}

/** What is shared: market rates and fresh manual ones. */
export const dovizPaylasimSatirlari = (
  kurlar: Yoksa<DovizKurlari>,
  elle: Yoksa<ElleHaritasi>,
  simdi: number,
): DovizSatiri[] => dovizListeSatirlari(kurlar, elle, simdi).filter((satir) => !satir.elle?.bayat);

/** The rates to calculate with: the same map, unless a manual rate has dropped out of it. */
export function hesapKurlari(
  kurlar: Yoksa<DovizKurlari>,
  elle: Yoksa<ElleHaritasi>,
  simdi: number,
): DovizKurlari | null {
  if (!kurlar) return null;
  const kalan = Object.entries(kurlar).filter(([kod]) => {
    const kayit = kendi(elle ?? {}, kod);
    return !kayit || elleDurumu(kayit, simdi) !== 'dustu';
  });
  return kalan.length === Object.keys(kurlar).length ? kurlar : Object.fromEntries(kalan);
}

/** The note beside a calculation that uses a stale manual rate. */
export function elleHesapNotu(
  elle: Yoksa<ElleHaritasi>,
  kod: string,
  simdi: number,
): { metin: string; okunan: string } | null {
  const kayit = kendi(elle ?? {}, kod);
  const at = atMs(kayit?.at);
  if (!kayit || at === null || elleDurumu(kayit, simdi) !== 'bayat') return null;
  return { metin: `son fiyat · ${trTarihKisa(at, simdi)}`, okunan: elleOkunanMetni(kayit, simdi) };
}
