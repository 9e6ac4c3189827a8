// A few thousand made-up phones. Each is worked out from its number, so that all chambers know the same ones, and each
// day brings some more.
import { DAY_MS, TR_OFFSET_MS, turkishDayNumber } from '@/core/base/clock';
import type { PlainRecord } from '@/core/base/readers';

// Looked up once: in a test's sandbox each look at a global is slow, and this runs a million times.
const { imul } = Math;

export interface Device {
  ios: boolean;
  surum: string;
  firstSeen: number;
  /** When it had last been opened at a moment, which is not before `firstSeen`. */
  lastSeen(at: number): number;
  /** Its gold days, if it has any. */
  ag?: PlainRecord;
  /** Its push registration, if it has one. */
  push?: { duyuru: boolean; fiyat: boolean };
}

const DAYS_IN_STORES = 240;
const VERSIONS: [upTo: number, version: string][] = [
  [0.52, '2.0.0'],
  [0.79, '1.10.0'],
  [0.92, '1.9.3'],
  [0.97, '1.8.0'],
  [1, '1.4.2'],
];

/** From 0 up to 1, and always the same for the same two numbers. */
function chance(a: number, b: number): number {
  let mixed = imul(a + 1, 0x9e3779b1) ^ imul(b + 1, 0x85ebca6b);
  mixed = imul(mixed ^ (mixed >>> 15), 0x2c1b3c6d);
  mixed = imul(mixed ^ (mixed >>> 13), 0x297a2d39);
  return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
}

export const dayStart = (dayNo: number) => dayNo * DAY_MS - TR_OFFSET_MS;

function demoDevice(id: number, launch: number, born: number): Device {
  const trait = (n: number) => chance(id, -n);
  const hour = (7 + 16 * trait(1)) * 3_600_000;
  const habit = 0.05 + 0.85 * trait(2) ** 2;
  const lastDay = trait(3) < 0.3 ? born + Math.floor(40 * trait(4)) : Number.POSITIVE_INFINITY;
  const joined = trait(5) < 0.4;
  return {
    ios: trait(6) < 0.34,
    surum: VERSIONS.find(([upTo]) => trait(7) < upTo)![1],
    firstSeen: dayStart(launch + born) + hour,
    lastSeen(at) {
      let day = Math.min(lastDay, turkishDayNumber(at - hour) - launch);
      while (day > born && chance(id, day) >= habit) day--;
      return dayStart(launch + day) + hour;
    },
    ...(trait(8) < 0.09 && {
      ag: joined
        ? { gun: 1, katilinan: 1 }
        : {
            gun: 1,
            kurulan: Number(trait(9) < 0.45),
            uye: 6 + Math.floor(7 * trait(10)),
            kura: Number(trait(11) < 0.6),
          },
    }),
    ...(trait(12) < 0.68 && { push: { duyuru: trait(13) < 0.93, fiyat: trait(14) < 0.61 } }),
  };
}

/** The phones that had opened the app by `now`, in a chamber that was started on the Turkish day `startDay`. */
export function demoDevices(startDay: number, now: number): Device[] {
  const launch = startDay - DAYS_IN_STORES;
  const devices: Device[] = [];
  for (let day = 0; day <= turkishDayNumber(now) - launch; day++) {
    const arrivals = Math.floor(6 + day / 20 + 22 * chance(day, 7919) ** 3);
    for (let i = 0; i < arrivals; i++) devices.push(demoDevice(day * 1000 + i, launch, day));
  }
  return devices.filter(({ firstSeen }) => firstSeen <= now);
}
