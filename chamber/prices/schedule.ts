import { DAY_MS, TR_OFFSET_MS, turkishClock, turkishDayNumber } from '@/core/base/clock';
import type { FiyatSaatleri } from '@/core/feed/hours';
import type { Publication } from './publication';

/** The restriction starts off, so that the demo is alive at any hour. */
export const demoHours = (): FiyatSaatleri => ({
  enabled: false,
  weekday: { open: true, openTime: '09:30', closeTime: '18:30' },
  saturday: { open: true, openTime: '09:30', closeTime: '14:00' },
  sunday: { open: false, openTime: '10:00', closeTime: '16:00' },
});

const sinceMidnight = (time = '') => (Number(time.slice(0, 2)) * 60 + Number(time.slice(3))) * 60_000;

/** The open spans from a week before a moment to a week after it, in order, on Turkish time. */
function spansAround(hours: FiyatSaatleri, now: number) {
  return Array.from(
    { length: 15 },
    (_, i) => (turkishDayNumber(now) + i - 7) * DAY_MS - TR_OFFSET_MS,
  ).flatMap((midnight) => {
    const { haftaGunu } = turkishClock(midnight);
    const day = hours[haftaGunu === 0 ? 'sunday' : haftaGunu === 6 ? 'saturday' : 'weekday'];
    if (!day.open) return [];
    return { from: midnight + sinceMidnight(day.openTime), to: midnight + sinceMidnight(day.closeTime) };
  });
}

/** Null when no day is open. */
export const nextOpening = (hours: FiyatSaatleri, now: number): number | null =>
  spansAround(hours, now).find(({ from }) => from > now)?.from ?? null;

/** What the chamber has decided about being on air. The publication state follows from it and the clock. */
export class Schedule {
  hours = demoHours();
  kapaliTabela = true;
  /** The words and choices of the present stop, or of the last one. */
  terms = { neden: 'kaynak', mesaj: null as string | null, siteTv: true, alarmDurdur: true };
  stop: { baslangic: number; otomatikAc: number | null; tabela: boolean } | null = null;
  /** Closed on demand, whatever the hours say. */
  closure: { kapanis: number; acilis: number | null } | null = null;
  /** A typed has price is for emergencies: it goes out at any hour. */
  ignoresHours = false;
  /** Hours that are saved at night close the feed then, not at their closing time. */
  #lastOpen = 0;

  isClosed(now: number): boolean {
    if (this.ignoresHours) return false;
    if (this.closure) return true;
    return (
      this.hours.enabled && !spansAround(this.hours, now).some(({ from, to }) => from <= now && now < to)
    );
  }

  /** Ends what has run out; then a stop wins, else the hours decide. */
  advance(now: number): Publication {
    if ((this.stop?.otomatikAc ?? Number.POSITIVE_INFINITY) <= now) this.stop = null;
    if ((this.closure?.acilis ?? Number.POSITIVE_INFINITY) <= now) this.closure = null;
    if (this.stop) return { durum: 'durduruldu', ...this.terms, ...this.stop };
    if (!this.isClosed(now)) {
      this.#lastOpen = now;
      return { durum: 'acik' };
    }
    const closings = spansAround(this.hours, now).flatMap(({ to }) => (to <= now ? to : []));
    const times = this.closure ?? {
      kapanis: Math.max(this.#lastOpen, ...closings),
      acilis: nextOpening(this.hours, now),
    };
    return { durum: 'kapali', tabela: this.kapaliTabela, ...times };
  }
}
