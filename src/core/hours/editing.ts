// The week as a jeweler types it: three groups of days, and times written any way.
import { bosHafta, type CalismaHaftasi, type Hafta, type SaatAraligi } from './week';

export const HAFTA_ICI = [1, 2, 3, 4, 5] as const;
export const GRUP_GUNLERI = { haftaici: HAFTA_ICI, cmt: [6], paz: [0] } as const;

export type GunGrubu = keyof typeof GRUP_GUNLERI;
type GunGruplari = Record<GunGrubu, SaatAraligi | null>;

export const GRUP_ADI: Record<GunGrubu, string> = {
  haftaici: 'Hafta içi (Pzt – Cum)',
  cmt: 'Cumartesi',
  paz: 'Pazar',
};

/** Monday stands for the weekdays; `karisik` says that another one differs from it. */
export function gruplariCoz(hafta: Hafta): { gruplar: GunGruplari; karisik: boolean } {
  const gunler = hafta ?? bosHafta();
  const haftaici = gunler[1];
  return {
    gruplar: { haftaici, cmt: gunler[6], paz: gunler[0] },
    karisik: HAFTA_ICI.some((gun) => gunler[gun]?.ac !== haftaici?.ac || gunler[gun]?.kp !== haftaici?.kp),
  };
}

export function gruplardanKur(gruplar: GunGruplari): CalismaHaftasi {
  const hafta = bosHafta();
  for (const grup of Object.keys(GRUP_GUNLERI) as GunGrubu[]) {
    const aralik = gruplar[grup];
    for (const gun of GRUP_GUNLERI[grup]) hafta[gun] = aralik && { ...aralik };
  }
  return hafta;
}

function hourAndMinutes(typed: string, digits: string): [string, string] {
  const [, hour, minutes] = /^\D*(\d{1,2})\D+(\d{1,2})/.exec(typed) ?? [];
  if (hour && minutes) return [hour, minutes];
  const hourLength = digits.length === 3 && Number(digits.slice(1)) <= 59 ? 1 : 2;
  return [digits.slice(0, hourLength), digits.slice(hourLength, hourLength + 2)];
}

const capped = (digits: string, max: number) => String(Math.min(Number(digits), max)).padStart(2, '0');

/** "930", "9.30" and "9:3" all give "09:30"; a text without a digit gives "". */
export function saatDuzelt(typed: string): string {
  const digits = typed.replace(/\D/g, '');
  if (!digits) return '';
  const [hour, minutes] = hourAndMinutes(typed, digits);
  return `${capped(hour, 23)}:${capped(minutes.padEnd(2, '0'), 59)}`;
}
