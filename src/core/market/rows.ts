// How one quote of the live market becomes a row: its badge, name, decimals, texts and what a screen reader says.
import type { PiyasaKalemi } from '@/core/api/market';
import { kendi } from '@/core/base/readers';
import { DOVIZ_LISTESI, dovizTanimi } from '@/core/rates/currencies';
import { degisimYonu } from '@/core/rates/document';
import { dovizKuruMu, KUR_HANE } from '@/core/rates/format';
import { sayiYaz } from '@/core/text/numbers';
import { trBuyuk } from '@/core/text/turkish';

/** The server's group of miscellaneous items. */
export const DIGER_GRUP = 'diger';

export interface Simge {
  yazi: string;
  renk: string;
}

export const PIYASA_SIMGELERI: Readonly<Record<string, Simge>> = {
  ...Object.fromEntries(
    DOVIZ_LISTESI.map(({ k, simge, renk }) => [k.slice(0, 3), { yazi: simge, renk }] as const),
  ),
  CNY: { yazi: '¥', renk: '#a8432f' },
  RUB: { yazi: '₽', renk: '#3c5a8a' },
  KWD: { yazi: 'KD', renk: '#2d6a48' },
  AED: { yazi: 'Dh', renk: '#3d6b4f' },
  QAR: { yazi: 'QR', renk: '#6b2440' },
};

export const BIRIM_OKUNUSLARI: Readonly<Record<PiyasaKalemi['birim'], string>> = {
  '₺': '',
  '₺/gr': 'gram başına',
  '₺/kg': 'kilo başına',
  $: 'dolar',
  '$/ons': 'ons başına, dolar',
  '$/gr': 'gram başına, dolar',
  oran: 'oran',
  parite: 'parite',
  '': '',
};

export const ALTIN_KODLARI: readonly string[] = ['ALTIN', 'HAS', 'XAU', 'GOLD', 'HASALTIN'];

// ---- Badge

/** Ids are codes, not Turkish words: their "i" becomes a plain "I". */
export const buyukKod = ({ id }: PiyasaKalemi): string => id.toUpperCase();

export function simgeBul(k: PiyasaKalemi, grup: string): Simge {
  const kod = buyukKod(k);
  const bas = { yazi: kod.replace(/[^A-Z0-9]/g, '').slice(0, 2) || '?', renk: '#9d8a8d' };
  if (grup === DIGER_GRUP) return bas;
  if (ALTIN_KODLARI.includes(kod)) return { yazi: 'Au', renk: '#c9a13c' };
  if (kod === 'ONS' || kod === 'XAUUSD') return { yazi: 'oz', renk: '#b8902f' };
  if (kod.includes('KULCE')) return { yazi: 'Au', renk: '#b8902f' };
  if (/KILO|KG$/.test(kod)) return { yazi: 'kg', renk: '#a07c1f' };
  if (k.birim === 'oran' || kod === 'XAUXAG') return { yazi: '÷', renk: '#a08a5c' };
  if (/^XPT|PLATIN/.test(kod)) return { yazi: 'Pt', renk: '#7d8792' };
  if (/^XPD|PALAD/.test(kod)) return { yazi: 'Pd', renk: '#9a8f86' };
  if (/^(XAG|GUM)/.test(kod)) return { yazi: 'Ag', renk: '#8f9aa8' };
  if (grup === 'ayar' || kod.includes('AYAR'))
    return { yazi: /24|22|18|14|8/.exec(kod)?.[0] ?? 'Ay', renk: '#b8902f' };
  if (grup === 'sarrafiye') {
    const [harf = kod.charAt(0)] = k.ad.trim();
    return {
      yazi: /ATA5|BESLI/.test(kod) ? '5' : trBuyuk(harf),
      renk: kod.includes('ESKI') ? '#a8893a' : '#c9a13c',
    };
  }
  const doviz = grup === 'doviz';
  if (k.birim === 'parite' || (doviz && /^[A-Z]{6}$/.test(kod) && !kod.endsWith('TRY'))) {
    const harf = (yer: number) =>
      kendi(PIYASA_SIMGELERI, kod.slice(yer, yer + 3))?.yazi.charAt(0) ?? kod.charAt(yer);
    return { yazi: harf(0) + harf(3), renk: '#47627d' };
  }
  const birim = kod.replace(/TRY$/, '').slice(0, 3);
  if (birim && (doviz || /^[A-Z]{3}TRY$/.test(kod)))
    return kendi(PIYASA_SIMGELERI, birim) ?? { yazi: birim, renk: '#56697a' };
  return bas;
}

// ---- Name, subtitle and decimals

interface KalemGorunumu {
  ad: string;
  /** Empty when it would only repeat the name. */
  alt: string;
  hane: number;
}

export function gorunum(k: PiyasaKalemi, grup: string): KalemGorunumu {
  const kod = buyukKod(k);
  const bilinenAlt = dovizTanimi(kod)?.alt;
  let { ad, alt } = k;
  const para = /^([A-Z]{3})TR[YL]$/.exec(kod)?.[1];
  if (para && grup !== DIGER_GRUP && k.birim === '₺' && ad.toUpperCase() !== para) {
    alt = ad;
    ad = para;
  }
  alt = bilinenAlt ?? alt;
  const kur = k.birim === '₺' && dovizKuruMu(kod);
  const enAz = bilinenAlt && k.birim.startsWith('₺') ? KUR_HANE : 0;
  return {
    ad,
    alt: trBuyuk(alt.trim()) === trBuyuk(ad.trim()) ? '' : alt,
    hane: kur ? KUR_HANE : Math.max(k.ondalik, enAz),
  };
}

// ---- Values

export const para = (sayi: number, hane: number): string => sayiYaz(sayi, { enAz: hane });

export function degerYaz(sayi: number, birim: string, hane: number, isaretli: boolean): string {
  const metin = para(sayi, hane);
  if (birim.startsWith('$')) return `$${metin}`;
  return birim.startsWith('₺') && isaretli ? `${metin} ₺` : metin;
}

/** The change in percent since the day's opening; 0 is a change, null is none known. */
export function yuzdeBul({ acilis, satis, degisimYuzde }: PiyasaKalemi): number | null {
  if (acilis === null) return null;
  if (degisimYuzde !== null) return degisimYuzde;
  return satis === null || acilis === 0 ? null : ((satis - acilis) / acilis) * 100;
}

export interface Degisim {
  yon: -1 | 0 | 1;
  /** Its size with two decimals, without a sign. */
  oran: string;
}

export function degisimBul(k: PiyasaKalemi): Degisim | null {
  const yuzde = yuzdeBul(k);
  if (yuzde === null) return null;
  return { yon: degisimYonu(yuzde), oran: para(Math.abs(yuzde), 2) };
}

export function ydMetni({ yuksek, dusuk }: PiyasaKalemi, hane: number): string | null {
  const parts = [yuksek !== null && `Y ${para(yuksek, hane)}`, dusuk !== null && `D ${para(dusuk, hane)}`];
  return parts.filter(Boolean).join(' · ') || null;
}

// ---- Speech

const DEGISIM_OKUNUSU = { '-1': 'düştü', 1: 'yükseldi' } as const;

/** The whole row in one sentence. */
export function satirOkunusu(k: PiyasaKalemi, grup: string, rozet: string | null): string {
  const { ad, alt, hane } = gorunum(k, grup);
  const deger = (sayi: number | null) => (sayi === null ? 'yok' : degerYaz(sayi, k.birim, hane, true));
  const birim = BIRIM_OKUNUSLARI[k.birim];
  let metin = ad;
  if (alt && !/[₺$/·×]/.test(alt)) metin += ` ${alt}`;
  if (birim) metin += `, ${birim}`;
  metin += `: alış ${deger(k.alis)}, satış ${deger(k.satis)}`;
  const degisim = degisimBul(k);
  if (degisim) {
    const { yon, oran } = degisim;
    metin += `, günün açılışına göre ${yon === 0 ? 'değişmedi' : `yüzde ${oran} ${DEGISIM_OKUNUSU[yon]}`}`;
  }
  const aralik = [
    k.yuksek !== null && ` en yüksek ${para(k.yuksek, hane)}`,
    k.dusuk !== null && ` en düşük ${para(k.dusuk, hane)}`,
  ].filter(Boolean);
  if (aralik.length > 0) metin += `, gün içi${aralik.join(',')}`;
  return rozet ? `${metin}, bu kalemin son verisi ${rozet}` : metin;
}

// ---- Redrawing

const CIZILENLER = [
  'id',
  'ad',
  'alt',
  'birim',
  'ondalik',
  'alis',
  'satis',
  'acilis',
  'degisimYuzde',
  'yuksek',
  'dusuk',
] as const satisfies (keyof PiyasaKalemi)[];

/** Whether two items draw the same row. Their ages differ with every answer and stand in the badge alone. */
export const ayniKalem = (a: PiyasaKalemi, b: PiyasaKalemi): boolean =>
  a === b || CIZILENLER.every((alan) => a[alan] === b[alan]);
