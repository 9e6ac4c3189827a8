// What share cards say, apart from how they look.

import { gecerliTarih, phoneClock, twoDigits } from '@/core/base/clock';
import { kendi, readText } from '@/core/base/readers';
import type { KuyumcuProfili } from '@/core/members/types';
import { COINS, perCode } from '@/core/products';
import { UYGULAMA_ADI } from '@/core/settings';
import { telBicimle } from '@/core/text/phone';
import { tarihliZaman } from '@/core/text/times';
import { trBuyuk, trKucuk } from '@/core/text/turkish';

export const UYARI = 'Fiyatlar bilgilendirme amaçlıdır; alım-satımda kuyumcunuzla teyit ediniz.';

/** Parts of gold in a thousand, as the hallmark on each product says. */
export const DAMGA_MILYEMLERI: Readonly<Record<string, number>> = perCode(({ milyem }) =>
  Math.round(milyem * 1000),
);

export const milyem = (kod: string): string => String(kendi(DAMGA_MILYEMLERI, kod) ?? '—');

/** The coins of the board; everything else is sold as an ingot or by weight. */
export const SIKKE_KODLARI: readonly string[] = COINS;

/** Whose card it is. */
interface KartKimligi {
  ad: string;
  tel: string | null;
  adres: string | null;
}

/** A card without a jeweler is the chamber's own. */
export function kimlik(j: KuyumcuProfili | null | undefined): KartKimligi {
  return {
    ad: typeof j?.name === 'string' ? j.name : UYGULAMA_ADI,
    tel: telBicimle(j?.phone) || null,
    adres: readText(j?.address).trim() || null,
  };
}

/** "5 Mart 2025 · 14:07"; today's date when the moment is unknown. */
export const fiyatZamani = (iso: string | null | undefined, saat: string): string => tarihliZaman(iso, saat);

/** The serial of a certificate, made of the moment of its prices: 03032025-0905. */
export function belgeNo(iso: string | null | undefined, simdi: Date | number = Date.now()): string {
  const { yil, ay, gun, saat } = phoneClock(gecerliTarih(iso) ?? simdi);
  return `${twoDigits(gun)}${twoDigits(ay + 1)}${yil}-${saat.replace(':', '')}`;
}

/** "ÇEYREK ALTIN" as a catalogue writes it: "Çeyrek Altın". */
export const adBicimi = (metin: string): string =>
  trKucuk(metin).replace(/(^|\s)(\S)/g, (_, once: string, harf: string) => once + trBuyuk(harf));

/** Keeps what stands in parentheses together: a name breaks before "(24 AYAR)", not inside it. */
export const bolunmez = (ad: string): string =>
  ad.replace(/\([^)]*\)/g, (parca) => parca.replace(/ /g, '\u00a0'));

const obeb = (a: number, b: number): number => (b === 0 ? a : obeb(b, a % b));

/** A closed line of a rolling circle, as engraved on banknotes: the points of a polyline. */
export function giyosNoktalari(R: number, r: number, d: number, olcek: number, cx: number, cy: number) {
  const tur = r / obeb(R, r);
  const fark = R - r;
  return Array.from({ length: 901 }, (_, i) => {
    const t = (i / 900) * 2 * Math.PI * tur;
    const x = cx + (fark * Math.cos(t) + d * Math.cos((fark / r) * t)) * olcek;
    const y = cy + (fark * Math.sin(t) - d * Math.sin((fark / r) * t)) * olcek;
    return `${x.toFixed(1)},${y.toFixed(1)}`;
  }).join(' ');
}
