import { createSteadyClock } from './steady-clock';

test('a changed phone clock moves nothing back, and sleep counts', () => {
  let duvar = 1_000_000;
  let isleyen = 50;
  const saat = createSteadyClock(
    () => duvar,
    () => isleyen,
  );
  const gec = (duvarFarki: number, isleyenFarki: number) => {
    const once = saat();
    duvar += duvarFarki;
    isleyen += isleyenFarki;
    return saat() - once;
  };
  expect(gec(1000, 1000)).toBe(1000);
  // Set back by an hour while three seconds passed.
  expect(gec(-3_600_000, 3000)).toBe(3000);
  // Small corrections by the network's time.
  expect(gec(1400, 1000)).toBe(1000);
  // An hour in the pocket, of which the system counted two seconds.
  expect(gec(3_600_000, 2000)).toBe(3_600_000);
});
