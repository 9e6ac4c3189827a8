import type { JewelerRecord } from './record';

const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0];

/** A week with the older form that is made from it. Left standing, that form would bring a shop's former hours back. */
export function withOlderForm(
  hours: JewelerRecord['hours'],
): Pick<JewelerRecord, 'hours' | 'workHours' | 'closedDays'> {
  const first = MONDAY_FIRST.map((day) => hours?.[day]).find(Boolean);
  if (!first) return { hours: null, workHours: '', closedDays: [] };
  const closedDays = MONDAY_FIRST.filter((day) => !hours?.[day]).sort();
  return { hours, workHours: `${first.ac}-${first.kp}`, closedDays };
}
