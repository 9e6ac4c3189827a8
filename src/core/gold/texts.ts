// How the gold tool writes amounts and times. Unlike `sayiYaz`, it rounds the value as it is held and writes a true minus.

import { gecerliTarih, turkishClock, turkishDayNumber } from '@/core/base/clock';
import { istanbulTarihi } from '@/core/text/times';

type Maybe = number | null | undefined;

const isMissing = (x: Maybe): x is null | undefined => x == null || Number.isNaN(x);

/** Whole lira: "−1.500". */
export function tl(x: Maybe): string {
  if (isMissing(x)) return '—';
  const whole = Math.round(Math.abs(x));
  return `${x < 0 && whole !== 0 ? '−' : ''}${String(whole).replace(/\B(?=(\d{3})+$)/g, '.')}`;
}

/** "4.321,37"; a value that rounds to zero keeps its minus. */
export function ondalik(x: number, decimals: number): string {
  const [whole, fraction] = Math.abs(x).toFixed(decimals).split('.');
  return `${x < 0 ? '−' : ''}${tl(Number(whole))}${fraction ? `,${fraction}` : ''}`;
}

/** "0,9160" */
export const milyemYaz = (x: Maybe): string => (isMissing(x) ? '—' : x.toFixed(4).replace('.', ','));

export const isaretli = (x: number): string => (x > 0 ? `+${tl(x)}` : x < 0 ? `−${tl(-x)}` : '0');

export const farkYazi = (x: number): string => `${tl(Math.abs(x))} ${x < 0 ? 'aşağı' : 'yukarı'}`;

export const tabanAd = (taban: string): string => (taban === 'alis' ? 'has alış' : 'has satış');

/** HH:MM in Turkish time. */
export const saatDk = (ms: number): string => turkishClock(ms).saat;

/** "14:05" on today's Turkish day, else "7 Eyl 14:05"; "" for no time. */
export function saatYaz(time: number | string | null | undefined, simdi = Date.now()): string {
  const ms = gecerliTarih(time)?.getTime();
  if (ms === undefined) return '';
  return turkishDayNumber(ms) === turkishDayNumber(simdi)
    ? saatDk(ms)
    : `${istanbulTarihi(ms)} ${saatDk(ms)}`;
}

/** "5 dk önce" */
export function yasYaz(ms: number, simdi = Date.now()): string {
  const minutes = Math.max(0, Math.round((simdi - ms) / 60_000));
  if (minutes < 1) return 'az önce';
  if (minutes < 60) return `${minutes} dk önce`;
  const hours = Math.round(minutes / 60);
  return hours < 48 ? `${hours} sa önce` : `${Math.round(hours / 24)} gün önce`;
}

/** How a price stands against the chamber's. */
export const odayaGore = (fark: number): string => (fark === 0 ? 'odayla aynı' : `odadan ${farkYazi(fark)}`);
