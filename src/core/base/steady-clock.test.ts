import { createSteadyClock } from './steady-clock';

test('a changed phone clock moves nothing back, and sleep counts', () => {
  let wall = 1_000_000;
  let running = 50;
  const clock = createSteadyClock(
    () => wall,
    () => running,
  );
  const pass = (wallMs: number, runningMs: number) => {
    const before = clock();
    wall += wallMs;
    running += runningMs;
    return clock() - before;
  };
  expect(pass(1000, 1000)).toBe(1000);
  // Set back by an hour while three seconds passed.
  expect(pass(-3_600_000, 3000)).toBe(3000);
  // Small corrections by the network's time.
  expect(pass(1400, 1000)).toBe(1000);
  // An hour in the pocket, of which the system counted two seconds.
  expect(pass(3_600_000, 2000)).toBe(3_600_000);
});
