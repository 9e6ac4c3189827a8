// Bills by the day that the phone showed when they were saved.
import { dayAtNoon, daysBetween, yerelIso } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { gunAy } from '@/core/text/days';
import { ADISYON_LIMIT } from './list';
import { kayitAni, kayitToplamlari, type SakliAdisyon } from './record';

export const TARIHSIZ = 'Tarihi okunamadı';

/** YYYY-MM-DD; the empty key for a moment that can't be read. */
export function isoGun(moment: Date | number | null): string {
  const key = moment === null ? '' : yerelIso(moment);
  return dayAtNoon(key) ? key : '';
}

export function gunEtiketi(gun: string, now = Date.now()): string {
  const noon = dayAtNoon(gun);
  if (!noon) return TARIHSIZ;
  const age = daysBetween(noon, now);
  if (age === 0) return 'Bugün';
  if (age === 1) return 'Dün';
  return gunAy(phoneClock(noon));
}

export interface GunGrubu {
  gun: string;
  adisyonlar: SakliAdisyon[];
  ciro: number;
}

/** In the order of each day's first bill. */
export function gunGruplari(adisyonlar: readonly SakliAdisyon[]): GunGrubu[] {
  const groups = new Map<string, GunGrubu>();
  for (const adisyon of adisyonlar) {
    const gun = isoGun(kayitAni(adisyon));
    const group = groups.get(gun) ?? { gun, adisyonlar: [], ciro: 0 };
    group.adisyonlar.push(adisyon);
    group.ciro += kayitToplamlari(adisyon).satisToplam;
    groups.set(gun, group);
  }
  return [...groups.values()];
}

/** A full book has dropped its oldest bills, so its oldest day may not be whole. */
export const gunEksikOlabilir = (adisyonlar: readonly SakliAdisyon[], gun: string): boolean =>
  adisyonlar.length >= ADISYON_LIMIT &&
  gunGruplari(adisyonlar).every((group) => group.gun === '' || group.gun >= gun);
