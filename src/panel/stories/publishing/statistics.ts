import { dayAtNoon } from '@/core/base/calendar';
import type { HikayeDonemi, HikayeIstatistigi } from '@/core/stories/lists';

const SHORT_DAYS = ['Pa', 'Pt', 'Sa', 'Ça', 'Pe', 'Cu', 'Ct'];

/** The contact taps, and their share of the views in percent; no share without views. */
export function contacts({ gor, wa, ara, magaza }: HikayeDonemi) {
  const count = wa + ara + magaza;
  return { count, rate: gor > 0 ? Math.round((count * 100) / gor) : null };
}

export function dayBars(gunler: HikayeIstatistigi['gunler']) {
  const top = Math.max(1, ...gunler.map(({ gor }) => gor));
  return gunler.map(({ gun, gor }, i) => {
    const today = i === gunler.length - 1;
    const label = today ? 'Bugün' : (SHORT_DAYS[dayAtNoon(gun)?.getDay() ?? -1] ?? '');
    return { gun, gor, today, label, height: Math.max(3, Math.round((gor / top) * 64)) };
  });
}
