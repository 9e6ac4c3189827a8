import { DAY_MS, trTakvimGunu, turkishDayNumber } from '@/core/base/clock';
import { finiteNumber, isRecord, readText } from '@/core/base/readers';
import type { Ground } from '../base/ground';
import { type Device, dayStart, demoDevices } from './demo';

/** How many records a count that is cut short has read. */
const READ_LIMIT = 1500;
/** Nights, before the chamber's start, on which no daily record was written. */
const MISSED_NIGHTS = [11, 12];

const count = <T>(list: T[], test: (item: T) => unknown) => list.filter(test).length;

const seenWithin = <T extends Pick<Device, 'firstSeen' | 'lastSeen'>>(list: T[], days: number, at: number) =>
  list.filter(({ firstSeen, lastSeen }) => firstSeen <= at && at - lastSeen(at) < days * DAY_MS);

/** Counts the phones that use the app: the made-up ones, and every one that has written its records here. */
export class Usage {
  /** Answers as a server did before it knew the detailed block. */
  olderForm = false;
  /** The device records can't be read: the detailed block holds only the error. */
  unreadable = false;
  /** Stops counting at the read limit. */
  cutShort = false;
  readonly #startDay: number;
  readonly #firstSeen = new Map<string, number>();

  constructor(private readonly ground: Ground) {
    this.#startDay = turkishDayNumber(ground.now());
    ground.documents.watch((path) => {
      if (/^(cihazlar|pushTokens)\//.test(path) && !this.#firstSeen.has(path))
        this.#firstSeen.set(path, ground.now());
    });
  }

  #written(collection: string, timeField: string) {
    return [...this.#firstSeen].flatMap(([path, firstSeen]): Device[] => {
      const data = path.startsWith(`${collection}/`) && this.ground.documents.get(path);
      if (!data) return [];
      const last = Math.max(firstSeen, finiteNumber(data[timeField]) ?? 0);
      return [
        {
          ios: data.platform === 'ios',
          surum: readText(data.surum),
          firstSeen,
          lastSeen: (at) => (last <= at ? last : firstSeen),
          ...(isRecord(data.ag) && { ag: data.ag }),
          push: { duyuru: data.duyuru === true, fiyat: data.fiyat === true },
        },
      ];
    });
  }

  /** The phones that are counted beside the real ones. */
  madeUp = (now: number) => demoDevices(this.#startDay, now);

  measure(now = this.ground.now()) {
    const began = performance.now();
    const demo = this.madeUp(now);
    const devices = [...demo, ...this.#written('cihazlar', 'lastSeen')];
    const registered = [...demo.filter(({ push }) => push), ...this.#written('pushTokens', 'updatedAt')];
    const read = seenWithin(devices, 32, now).slice(this.cutShort ? -READ_LIMIT : 0);
    const active = seenWithin(read, 30, now);
    const week = seenWithin(read, 7, now);
    const platforms = (list: Device[]) => ({
      ios: count(list, ({ ios }) => ios),
      android: count(list, ({ ios }) => !ios),
    });
    const pushes = {
      ...platforms(registered),
      duyuruAcik: count(registered, ({ push }) => push?.duyuru),
      fiyatAcik: count(registered, ({ push }) => push?.fiyat),
    };
    const basic = {
      guncellendi: now,
      kayitliCihaz: devices.length,
      toplamCihaz: registered.length,
      cihazIos: platforms(devices).ios,
      cihazAndroid: platforms(devices).android,
      cihazBugun: count(read, ({ lastSeen }) => turkishDayNumber(lastSeen(now)) === turkishDayNumber(now)),
      cihazHafta: week.length,
      ...pushes,
      surumler: versions(active),
      altinGunu: goldDays(active),
    };
    if (this.olderForm) return basic;
    if (this.unreadable) return { ...basic, v2: { hesaplama: { hata: 'Cihaz kayıtları okunamadı' } } };

    const age = ({ firstSeen }: Device) => turkishDayNumber(now) - turkishDayNumber(firstSeen);
    const inCohort = (device: Device) => age(device) >= 8 && age(device) <= 30;
    return {
      ...basic,
      v2: {
        cihaz: {
          toplam: devices.length,
          ...platforms(devices),
          aktif24s: seenWithin(read, 1, now).length,
          aktif7g: week.length,
          aktif30g: active.length,
          aktif30gIos: platforms(active).ios,
          aktif30gAndroid: platforms(active).android,
          yeniBugun: count(read, (device) => age(device) === 0),
          yeni7g: count(read, (device) => age(device) < 7),
          yeni30g: count(read, (device) => age(device) < 30),
          yeniGunluk: Array.from({ length: 30 }, (_, i) => ({
            gun: trTakvimGunu(now - (29 - i) * DAY_MS),
            yeni: count(read, (device) => age(device) === 29 - i),
          })),
          geriDonus: { kohort: count(read, inCohort), donen: count(week, inCohort) },
        },
        bildirim: {
          izinli: registered.length,
          izinliAktif30g: seenWithin(registered, 30, now).length,
          ...pushes,
        },
        gecmis: this.#nights(now).map((at) => dailyRecord(devices, registered, at)),
        hesaplama: {
          okunanCihaz: read.length,
          kesik: this.cutShort,
          sureMs: Math.round(performance.now() - began),
        },
      },
    };
  }

  /** The moments of the last thirty daily records, oldest first: each is written at 23:55. */
  #nights(now: number): number[] {
    return Array.from({ length: 34 }, (_, i) => turkishDayNumber(now) - 33 + i)
      .filter((day) => !MISSED_NIGHTS.includes(this.#startDay - day))
      .map((day) => dayStart(day + 1) - 5 * 60_000)
      .filter((at) => at <= now)
      .slice(-30);
  }

  duzelt() {
    this.olderForm = false;
    this.unreadable = false;
    this.cutShort = false;
  }
}

function dailyRecord(devices: Device[], registered: Device[], at: number) {
  const known = devices.filter(({ firstSeen }) => firstSeen <= at);
  const daysAway = known.map(({ lastSeen }) => (at - lastSeen(at)) / DAY_MS);
  const midnight = dayStart(turkishDayNumber(at));
  return {
    gun: trTakvimGunu(at),
    aktif24s: count(daysAway, (days) => days < 1),
    aktif7g: count(daysAway, (days) => days < 7),
    aktif30g: count(daysAway, (days) => days < 30),
    yeni: count(known, ({ firstSeen }) => firstSeen >= midnight),
    toplam: known.length,
    izinliAktif30g: seenWithin(registered, 30, at).length,
  };
}

function versions(devices: Device[]) {
  const counts = new Map<string, number>();
  for (const { surum } of devices) counts.set(surum, (counts.get(surum) ?? 0) + 1);
  return Object.fromEntries(counts);
}

function goldDays(devices: Device[]) {
  const all = devices.flatMap(({ ag }) => (ag ? [ag] : []));
  const sum = (field: string) => all.reduce((total, ag) => total + (finiteNumber(ag[field]) ?? 0), 0);
  return {
    cihaz: all.length,
    gun: sum('gun'),
    katilinan: sum('katilinan'),
    uye: sum('uye'),
    kurulan: sum('kurulan'),
    kura: sum('kura'),
  };
}
