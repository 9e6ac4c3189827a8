// A question with a login is the user's own while he is at work in the panel. All others the app asks by itself: at its
// start, on a return, every minute, and on the tabs that customers see too.
import { steadyNow } from '@/core/base/steady-clock';

/** From a touch to the questions that it leads to: a page may have to be loaded first. */
const FOLLOWS_WITHIN_MS = 3000;

let touchedAt = Number.NEGATIVE_INFINITY;

/** The panel was opened, or a finger came down in it. */
export function panelTouched(): void {
  touchedAt = steadyNow();
}

/** Another account's panel has come up by itself. */
export function panelUntouched(): void {
  touchedAt = Number.NEGATIVE_INFINITY;
}

export const panelInUse = (): boolean => steadyNow() - touchedAt < FOLLOWS_WITHIN_MS;
