import { addDays } from '@/core/base/calendar';
import { tarihYaz } from '@/core/goldday/dates';
import { miktarYaz } from '@/core/goldday/units';
import { type AltinGunuGrubu, grupKimligiMi, hatirlatmaZamani } from './group';
import { turlar, turMiktari } from './turns';

export const ALTIN_GUNU_YOLU = '/altin-gunu';

export interface Hatirlatma {
  /** The same for the same group, day and kind: one that could not be cancelled is replaced, and never comes twice. */
  id: string;
  title: string;
  body: string;
  at: number;
}

const KINDS = [
  { zaman: 'once', word: 'Yarın', days: -1, hour: 10 },
  { zaman: 'sabah', word: 'Bugün', days: 0, hour: 9 },
] as const;

export const hatirlatmaYolu = (id: string): string =>
  grupKimligiMi(id) ? `${ALTIN_GUNU_YOLU}?grup=${id}` : ALTIN_GUNU_YOLU;

/** A phone keeps only so many scheduled notifications; the groups share forty of them. */
export const grupBasinaSinir = (groups: number): number =>
  Math.max(3, Math.min(12, Math.floor(40 / Math.max(1, groups))));

/** The reminders still to come, as far as whole turns fit under the cap. */
export function hatirlatmaPlani(grup: AltinGunuGrubu, cap: number, now: number): Hatirlatma[] {
  const chosen = hatirlatmaZamani(grup);
  const kinds = KINDS.filter(({ zaman }) => chosen === 'ikisi' || chosen === zaman);
  const plan: Hatirlatma[] = [];
  for (const { tarih, alan } of turlar(grup, now)) {
    const due = kinds
      .map(({ zaman, word, days, hour }) => ({
        id: `tavu-altin-gunu-${grup.id}-${tarihYaz(tarih)}-${zaman}`,
        title: `${word} ${alan.ben ? 'senin günün' : 'altın günü'} · ${grup.ad}`,
        body: alan.ben
          ? `${miktarYaz(turMiktari(grup), grup.birim)} toplayacaksın`
          : `${alan.ad} topluyor · kişi başı ${miktarYaz(grup.miktar, grup.birim)}`,
        at: addDays(tarih, days, hour).getTime(),
      }))
      .filter(({ at }) => at > now);
    if (plan.length + due.length > cap) break;
    plan.push(...due);
  }
  return plan;
}
