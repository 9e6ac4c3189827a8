/** A gap between the two clocks that no adjustment of seconds explains: the phone has slept. */
const UYKU_MS = 2000;

/**
 * Milliseconds for waits and ages. They never run backwards, whatever the phone's clock is set to. The system's running
 * clock stands still while a phone sleeps, so a wall clock that got far ahead of it counts instead: at worst, a clock
 * set forward makes things look older than they are.
 */
export function createSteadyClock(
  duvarSaati: () => number = () => Date.now(),
  isleyenSaat: () => number = () => performance.now(),
): () => number {
  let duvar = duvarSaati();
  let isleyen = isleyenSaat();
  let toplam = 0;
  return () => {
    const eski = { duvar, isleyen };
    duvar = duvarSaati();
    isleyen = isleyenSaat();
    const gecen = Math.max(0, isleyen - eski.isleyen);
    toplam += duvar - eski.duvar > gecen + UYKU_MS ? duvar - eski.duvar : gecen;
    return toplam;
  };
}

export const steadyNow = createSteadyClock();
