// When an update of the app's own code takes effect: soon after its download, but never under a screen that would be
// cut off by it.
import { quietly, withTimeLimit } from '@/core/base/async';
import { updates } from '@/platform/lifecycle/updates';

const UYGULAMA_MS = 1200;

/** A downloaded update waits to be applied. */
let bekliyor = false;
/** How many screens hold it back. */
let tutanlar = 0;
let kontrol: Promise<void> | null = null;

/** Restarts the app in the update that waits, unless a screen holds it back. Gives whether it does. */
export function bekleyenGuncellemeyiUygula(): boolean {
  if (!bekliyor || tutanlar > 0) return false;
  bekliyor = false;
  quietly(updates.reload());
  return true;
}

/**
 * Holds updates back until the given function is called. That applies none by itself: the screen calls
 * `bekleyenGuncellemeyiUygula` when it closes.
 */
export function guncellemeyiErtele(): () => void {
  let tutuyor = true;
  tutanlar++;
  return () => {
    if (tutuyor) tutanlar--;
    tutuyor = false;
  };
}

async function kontrolEt(): Promise<void> {
  try {
    if (!(await updates.available()) || !(await updates.download())) return;
  } catch {
    // The next start asks again.
    return;
  }
  bekliyor = true;
  setTimeout(bekleyenGuncellemeyiUygula, UYGULAMA_MS);
}

/** Looks for an update and downloads it. Never fails. */
export function guncellemeyiUygula(): Promise<void> {
  kontrol = kontrolEt();
  return kontrol;
}

/** Waits for the check that was started, but no longer than `ms`. */
export async function guncellemeKontroluBitsin(ms: number): Promise<void> {
  if (kontrol) await withTimeLimit(kontrol, ms);
}
