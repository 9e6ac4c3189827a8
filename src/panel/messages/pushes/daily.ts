import type { GunlukOzetAyari, GunTipi } from '@/core/api/admin/operations';

export interface OzetGunu {
  tip: GunTipi;
  ad: string;
  not: string;
  saatler: readonly [string, ...string[]];
}

export const GUNLUK_OZET_GUNLERI: readonly OzetGunu[] = [
  {
    tip: 'hafta',
    ad: 'Hafta içi',
    not: 'Pazartesi–Cuma',
    saatler: ['08:00', '08:30', '09:00', '09:30', '10:00', '10:30', '11:00'],
  },
  {
    tip: 'cumartesi',
    ad: 'Cumartesi',
    not: "Piyasa 16:00'ya kadar açık",
    saatler: ['08:30', '09:00', '09:30', '10:00', '10:30', '11:00', '12:00'],
  },
  {
    tip: 'pazar',
    ad: 'Pazar',
    not: 'Piyasa kapalı — "Cumartesi kapanışı" olarak gider',
    saatler: ['09:00', '09:30', '10:00', '10:30', '11:00', '12:00', '13:00'],
  },
];

/** An older server has one setting for every day. A day that is missing is off, at its first time. */
export function gunAyari(ayar: GunlukOzetAyari, { tip, saatler }: OzetGunu) {
  const gun = ayar.gunler ? ayar.gunler[tip] : ayar;
  return { acik: gun?.acik === true, saat: gun?.saat || saatler[0] };
}

/** The setting after a change: an answer may hold the changed day alone. */
export const withAnswer = <T extends GunlukOzetAyari>(ayar: T | undefined, answer: GunlukOzetAyari) => ({
  ...ayar,
  ...answer,
  ...(answer.gunler && { gunler: { ...ayar?.gunler, ...answer.gunler } }),
});
