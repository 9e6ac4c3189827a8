// When an update of the app's own code takes effect: soon after its download, but never under a screen that would be
// cut off by it.
import { quietly, withTimeLimit } from '@/core/base/async';
import { updates } from '@/platform/lifecycle/updates';

const APPLY_MS = 1200;

/** A downloaded update waits to be applied. */
let waiting = false;
/** How many screens hold it back. */
let holders = 0;
let check: Promise<void> | null = null;

/** Restarts the app in the update that waits, unless a screen holds it back. Gives whether it does. */
export function bekleyenGuncellemeyiUygula(): boolean {
  if (!waiting || holders > 0) return false;
  waiting = false;
  quietly(updates.reload());
  return true;
}

/**
 * Holds updates back until the given function is called. That applies none by itself: the screen calls
 * `bekleyenGuncellemeyiUygula` when it closes.
 */
export function guncellemeyiErtele(): () => void {
  let holds = true;
  holders++;
  return () => {
    if (holds) holders--;
    holds = false;
  };
}

async function look(): Promise<void> {
  try {
    if (!(await updates.available()) || !(await updates.download())) return;
  } catch {
    // The next start asks again.
    return;
  }
  waiting = true;
  setTimeout(bekleyenGuncellemeyiUygula, APPLY_MS);
}

/** Looks for an update and downloads it. Never fails. */
export function guncellemeyiUygula(): Promise<void> {
  check = look();
  return check;
}

/** Waits for the check that was started, but no longer than `ms`. */
export async function guncellemeKontroluBitsin(ms: number): Promise<void> {
  if (check) await withTimeLimit(check, ms);
}
