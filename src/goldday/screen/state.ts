import { type AltinGunuGrubu, katilimciMi } from '@/core/goldday/group';
import type { SunucuGrubu } from '@/core/goldday/shared-copy';
import { siradakiTur } from '@/core/goldday/turns';
import { LISTE, type Mod } from './mode';

export interface EkranDurumu {
  /** Null until they have been read. */
  gunler: AltinGunuGrubu[] | null;
  okunamadi: boolean;
  okunuyor: boolean;
  mod: Mod;
  /** The open form holds something that isn't saved yet. */
  yarim: boolean;
  /** The number of the detail's one open turn. */
  acikTur: number | null;
  /** The group for which the user is asked who he is. */
  benHedefi: string | null;
  /** The group of a join link, while the user picks his name. */
  katilim: { kod: string; grup: SunucuGrubu } | null;
}

export const ILK_DURUM: EkranDurumu = {
  gunler: null,
  okunamadi: false,
  okunuyor: false,
  mod: LISTE,
  yarim: false,
  acikTur: null,
  benHedefi: null,
  katilim: null,
};

export const latestGroup = ({ gunler, mod }: EkranDurumu) =>
  mod.tur === 'liste' ? undefined : gunler?.find(({ id }) => id === mod.id);

/** A change with what follows from it: a detail that is entered opens its current turn, and may ask who the user is. */
export function advance(before: EkranDurumu, change: Partial<EkranDurumu>): EkranDurumu {
  const next = { ...before, ...change };
  const grup = latestGroup(next);
  if (next.mod.tur === before.mod.tur && grup?.id === latestGroup(before)?.id) return next;
  if (next.mod.tur !== 'detay' || !grup) return next;
  const unnamed = katilimciMi(grup) && !grup.ortak?.benId && !grup.ortak?.silindi;
  return { ...next, acikTur: siradakiTur(grup)?.no ?? null, ...(unnamed && { benHedefi: grup.id }) };
}
