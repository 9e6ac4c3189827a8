// What the one gold-day page shows: the list, one group, or the form.
import type { AltinGunuGrubu } from '@/core/goldday/group';

export type Mod =
  | { tur: 'liste'; id?: undefined }
  | { tur: 'detay'; id: string }
  /** Without an id, for a new group. */
  | { tur: 'form'; id?: string };

export const LISTE: Mod = { tur: 'liste' };
export const YENI_FORM: Mod = { tur: 'form' };

/** Where somebody with these groups begins. */
export function ilkMod([first, second]: readonly AltinGunuGrubu[]): Mod {
  if (!first) return YENI_FORM;
  return second ? LISTE : { tur: 'detay', id: first.id };
}

/** The same mode, unless its group is gone. */
export const modDuzelt = (mod: Mod, gunler: readonly AltinGunuGrubu[]): Mod =>
  mod.id === undefined || gunler.some(({ id }) => id === mod.id) ? mod : ilkMod(gunler);

/** Where "back" leads; null when there is no way back. */
export function geriMod(mod: Mod, gunler: readonly AltinGunuGrubu[] | null): Mod | null {
  if (mod.tur === 'form' && mod.id !== undefined) return { tur: 'detay', id: mod.id };
  return mod.tur !== 'liste' && gunler?.length ? LISTE : null;
}

export function modBasligi(mod: Mod, grup: AltinGunuGrubu | undefined): string {
  if (mod.tur === 'form') return mod.id === undefined ? 'Altın günü kur' : 'Günü düzenle';
  return grup?.ad ?? 'Altın Günü';
}
