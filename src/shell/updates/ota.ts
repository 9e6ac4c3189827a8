// When an update of the app's own code takes effect: soon after its download or after a long absence, and only while
// nobody has begun anything that the restart would cut off.
import { quietly, withTimeLimit } from '@/core/base/async';
import { anythingUnfinished } from '@/core/base/unfinished';
import { onForegroundChange } from '@/platform/lifecycle/app-state';
import { updates } from '@/platform/lifecycle/updates';
import { screensNow, ustteEkranVar } from '@/shell/navigation/stacked-screens';

const APPLY_MS = 1200;
/** Who comes back sooner goes on with what he was doing. */
const ABSENCE_MS = 300_000;

/** A downloaded update waits to be applied. */
let waiting = false;
/** How many screens hold it back. */
let holders = 0;
/** Somebody has used the app since its start, or since he came back after a long absence. */
let inUse = false;
let check: Promise<void> | null = null;

/**
 * Restarts the app in the update that waits, unless that would disturb somebody. Gives whether it does. `linkSeen`: what the
 * last link has opened is not opened again.
 */
export function bekleyenGuncellemeyiUygula(linkSeen = false): boolean {
  if (!waiting || holders > 0 || inUse || anythingUnfinished()) return false;
  waiting = false;
  quietly(updates.reload(linkSeen));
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

/** The app has been touched. On a screen that holds updates back it does not count: its end is the time for them. */
export function kullanildi(): void {
  if (holders === 0) inUse = true;
}

/** Nobody is thrown out of an open page, nor is one forgotten that a link or a notification has opened since `screens`. */
function applySoon(screens = screensNow(), linkSeen = false) {
  setTimeout(() => {
    if (screensNow() === screens && !ustteEkranVar()) bekleyenGuncellemeyiUygula(linkSeen);
  }, APPLY_MS);
}

function applyOnReturn() {
  // Phones hand over the link or notification that brings him back before they say that he is back.
  const leave = () => ({ at: Date.now(), screens: screensNow() });
  // The download may end while he is away.
  let left = leave();
  onForegroundChange((foreground) => {
    if (!foreground) left = leave();
    else if (waiting && Date.now() - left.at >= ABSENCE_MS) {
      inUse = false;
      applySoon(left.screens, true);
    }
  });
}

async function look(): Promise<void> {
  try {
    if (!(await updates.available()) || !(await updates.download())) return;
  } catch {
    // The next start asks again.
    return;
  }
  waiting = true;
  applySoon();
  applyOnReturn();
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
