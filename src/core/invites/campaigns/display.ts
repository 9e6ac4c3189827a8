// How the campaign tools write and compare things.
import { gecerliTarih, phoneClock, type TimeInput } from '@/core/base/clock';
import { gunAy } from '@/core/text/days';
import { sayiYaz } from '@/core/text/numbers';
import { fixed, type Palette } from '@/core/theme';
import type { Kampanya, SupheBayraklari } from './records';
import { SUPHE_ISARETLERI } from './tables';

type Id = string | number | null;

export const hataMesaji = (error: unknown): string =>
  error instanceof Error ? error.message : 'Bir sorun oluştu';

export const sayi = (n: number): string => sayiYaz(n, { enCok: 3 });

/** "5 Mar" on the phone's calendar. */
export function kisaTarih(iso: TimeInput): string {
  const moment = gecerliTarih(iso);
  return moment ? gunAy(phoneClock(moment), true) : '—';
}

export function durumRenk(durum: string, colors: Palette): { zemin: string; yazi: string } {
  if (durum === 'aktif') return { zemin: `${colors.up}22`, yazi: colors.up };
  if (durum === 'durduruldu') return { zemin: `${fixed.amber}22`, yazi: fixed.amber };
  return { zemin: colors.appBg2, yazi: colors.inkDim };
}

export const supheliDeger = (value: unknown): number => (typeof value === 'number' ? value : value ? 1 : 0);

export const raisedFlags = (supheli: SupheBayraklari) =>
  SUPHE_ISARETLERI.filter(({ k }) => supheliDeger(supheli[k]) > 0);

export const kisaKimlik = (id: string): string => (id.length > 12 ? `${id.slice(0, 12)}…` : id);

/** The server sends one and the same id now as a number, now as a text. */
export const sameId = (a: Id, b: Id): boolean => a !== null && b !== null && String(a) === String(b);

export const sponsorAdi = (
  k: Pick<Kampanya, 'sponsor' | 'sponsorId'>,
  uyeler: readonly { id: Id; name?: string }[],
): string =>
  k.sponsor?.name || uyeler.find(({ id }) => sameId(id, k.sponsorId))?.name || `#${k.sponsorId ?? ''}`;
