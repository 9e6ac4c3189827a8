/** A gap between the two clocks that no adjustment of seconds explains: the phone has slept. */
const SLEEP_MS = 2000;

/**
 * Milliseconds for waits and ages. They never run backwards, whatever the phone's clock is set to. The system's running
 * clock stands still while a phone sleeps, so a wall clock that got far ahead of it counts instead: at worst, a clock
 * set forward makes things look older than they are.
 */
export function createSteadyClock(
  wallClock: () => number = () => Date.now(),
  runningClock: () => number = () => performance.now(),
): () => number {
  let wall = wallClock();
  let running = runningClock();
  let total = 0;
  return () => {
    const previous = { wall, running };
    wall = wallClock();
    running = runningClock();
    const elapsed = Math.max(0, running - previous.running);
    total += wall - previous.wall > elapsed + SLEEP_MS ? wall - previous.wall : elapsed;
    return total;
  };
}

export const steadyNow = createSteadyClock();
