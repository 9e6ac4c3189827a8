// Rounding and writing the amounts of a bill, and the treats that ride on official prices.

import { finiteNumber, kendi } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';
import { dovizMi, gumusMi } from './products';
import type { HesapKalemi, IkramTablosu, Yon } from './types';

/** Nearest 1/`kat`, ties towards positive infinity; adding 0 turns a negative zero into 0. */
const yuvarla = (x: number, kat: number): number => Math.round(x * kat) / kat + 0;

export const kurus = (x: number): number => yuvarla(x, 100);

export const binde = (x: number): number => yuvarla(x, 1000);

/** Unit prices: thousandths for currencies, kuruş for everything else. */
export const birimYuvarla = (kod: string, x: number): number => (dovizMi(kod) ? binde(x) : kurus(x));

export const sayiMi = (x: unknown): x is number => finiteNumber(x) !== null;

/** An amount of a bill, always to the kuruş. */
export function hesapTL(x: unknown): string {
  if (!sayiMi(x)) return '—';
  const tutar = kurus(x);
  return `${tutar < 0 ? '−' : ''}${sayiYaz(Math.abs(tutar), { enAz: 2 })} ₺`;
}

/** The magnitude of an amount; decimals only when it has any. */
export function tutarYaz(x: unknown): string {
  if (!sayiMi(x)) return '—';
  const buyukluk = Math.abs(x);
  const tamMi = Math.abs(buyukluk - Math.round(buyukluk)) < 1e-9;
  return `${sayiYaz(buyukluk, tamMi ? {} : { enAz: 2, enCok: 3 })} ₺`;
}

export const isaretliYaz = (x: number): string => `${x < 0 ? '−' : '+'}${tutarYaz(x)}`;

type Tablo = Readonly<IkramTablosu> | null | undefined;

export const ikramDegeri = (tablo: Tablo, kod: string, yon: Yon): number =>
  finiteNumber(kendi(tablo ?? {}, kod)?.[yon]) ?? 0;

export const ikramVarMi = (tablo: Tablo): boolean =>
  Object.keys(tablo ?? {}).some(
    (kod) => ikramDegeri(tablo, kod, 'satis') !== 0 || ikramDegeri(tablo, kod, 'alis') !== 0,
  );

/** Whether the calculator shows its treat switch. */
export const ikramAnahtariGorunur = (tablo: Tablo, kalemler: readonly HesapKalemi[]): boolean =>
  ikramVarMi(tablo) || kalemler.some((kalem) => Boolean(kalem.ikram));

/** The official price with its treat; a treat that leaves nothing of the price is ignored. */
export function ikramliBirim(kod: string, fiyat: number, ikram: number | null | undefined): number {
  if (!ikram) return fiyat;
  const birim = birimYuvarla(kod, fiyat + ikram);
  return birim > 0 ? birim : fiyat;
}

/** False when the treat would bring the price to zero or below. */
export const ikramliGecerli = (kod: string, fiyat: unknown, ikram: number | null | undefined): boolean =>
  !ikram || !sayiMi(fiyat) || fiyat <= 0 || birimYuvarla(kod, fiyat + ikram) > 0;

/** Decimals that a treat may have. */
export const ikramHanesi = (kod: string): number => (dovizMi(kod) ? 3 : gumusMi(kod) ? 2 : 0);
