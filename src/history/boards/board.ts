// One past price board: how it is read, and what it is called.
import type { GecmisTahta } from '@/core/api/public';
import { gecerliTarih, turkishClock } from '@/core/base/clock';
import { parseFeed } from '@/core/feed/feed';
import type { FiyatUrunu } from '@/core/feed/types';
import { sayiYaz } from '@/core/text/numbers';
import { gunOku, haftaGunuAdi, kisaTarih } from '@/history/days';

export interface GecmisTahtasi {
  tarih: string;
  products: FiyatUrunu[];
  /** HH:MM on the Turkish clock. */
  saat: string | null;
  /** The day's closing board. */
  kapanis: boolean;
}

/** "5 Mart kapanış", "5 Mart 11:05" */
export function tahtaAdi({ tarih, saat, kapanis }: GecmisTahtasi): string {
  const suffix = kapanis ? 'kapanış' : saat;
  return suffix ? `${kisaTarih(tarih)} ${suffix}` : kisaTarih(tarih);
}

/** "5 Mart 2025 Çarşamba · 18:30" */
export function tahtaDamgasi({ tarih, saat }: GecmisTahtasi): string {
  const gun = `${kisaTarih(tarih)} ${gunOku(tarih).yil} ${haftaGunuAdi(tarih)}`;
  return saat ? `${gun} · ${saat}` : gun;
}

/** Null for a board without price rows or with a broken one: it must not take the others with it. */
export function tahtaUrunleri(tahta: GecmisTahta): FiyatUrunu[] | null {
  if (tahta.prices.length === 0) return null;
  try {
    return parseFeed(tahta).products;
  } catch {
    return null;
  }
}

export const SAAT_YOK = '—';

const TIME = /^(?:(\d{4}-\d{2}-\d{2})[T ])?(\d{1,2}):(\d{2})(?::\d{2}(?:\.\d+)?)?\s*(Z|[+-]\d{2}:?\d{2})?$/;

/** HH:MM on the Turkish clock, wherever the phone is. A time without a zone is Turkish already. */
export function saatYaz(zaman: string): string {
  const [, day, hour, minute, zone] = TIME.exec(String(zaman).trim()) ?? [];
  if (!hour) return SAAT_YOK;
  const offset = zone?.replace(/(\d{2})(\d{2})$/, '$1:$2') ?? '+03:00';
  const moment = gecerliTarih(`${day ?? '2000-01-01'}T${hour.padStart(2, '0')}:${minute}:00${offset}`);
  return moment ? turkishClock(moment).saat : SAAT_YOK;
}

/** The size of a difference, in whole lira. */
export const farkTL = (fark: number): string => `${sayiYaz(Math.abs(fark))} ₺`;

export const satislar = (products: readonly FiyatUrunu[]): Map<string, number> =>
  new Map(products.map(({ code, satis }) => [code, satis]));
