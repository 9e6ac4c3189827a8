// The phone's price alarms and the history of those that fired. Everybody changes them here, one after another, each
// working on what the last one left: a check takes off what fired, the alarm card adds or removes its own.

import {
  ALARM_GECMIS_LIMIT,
  ALARM_LIMIT,
  type AlarmGecmisiKaydi,
  alarmlariCoz,
  calanFiyat,
  type FiyatAlarmi,
  type FiyatBul,
  gecmisCoz,
} from '@/core/alarms/record';
import { keepIfEqual } from '@/core/base/equal';
import { createStore } from '@/core/base/store';
import { createStored } from '@/platform/stored';

const ALARMS = 'tavu_fiyat_alarmlari';
const HISTORY = 'tavu_alarm_gecmisi';
export const ALARM_ANAHTARLARI = [ALARMS, HISTORY] as const;

export interface AlarmLists {
  alarmlar: FiyatAlarmi[];
  gecmis: AlarmGecmisiKaydi[];
}

/** The lists as they stood when somebody last read or changed them, for whoever shows them. */
export const alarmLists = createStore<AlarmLists>({ alarmlar: [], gecmis: [] });

/** How often in this run a price has taken alarms off the stored list: any others are back after the next start. */
export const ringings = createStore(0);

const show = (lists: AlarmLists) => alarmLists.set((shown) => keepIfEqual(shown, lists));

/** Both lists change together or not at all: a fired alarm is never in neither of them. */
const stored = createStored({
  keys: ALARM_ANAHTARLARI,
  parse: (texts): AlarmLists => ({
    alarmlar: alarmlariCoz(texts[ALARMS]),
    gecmis: gecmisCoz(texts[HISTORY]),
  }),
  print: ({ alarmlar, gecmis }) => ({
    [ALARMS]: JSON.stringify(alarmlar),
    [HISTORY]: JSON.stringify(gecmis),
  }),
});

/**
 * What should stand in the store but could not be written, with what stands there instead: an alarm that has fired must
 * not come back, and ring again, because the phone could not store that it is gone.
 */
let unwritten: { inPlace: string; lists: AlarmLists } | null = null;

async function read(): Promise<AlarmLists & { inPlace: string }> {
  const lists = await stored.direct.read();
  const inPlace = JSON.stringify(lists);
  if (unwritten?.inPlace !== inPlace) unwritten = null;
  const { alarmlar, gecmis } = unwritten?.lists ?? lists;
  show({ alarmlar, gecmis });
  return { alarmlar, gecmis, inPlace };
}

async function write(lists: AlarmLists): Promise<void> {
  await stored.direct.write(lists);
  unwritten = null;
  show(lists);
}

/** The alarms, for those who must not take a failed read for an empty list. */
export const alarmlariGetir = (): Promise<FiyatAlarmi[]> =>
  stored.enqueue(async () => (await read()).alarmlar);

/** The alarms as they are shown; none when the phone's storage fails. */
export const alarmlariOku = (): Promise<FiyatAlarmi[]> => alarmlariGetir().catch(() => []);

export const alarmGecmisiOku = (): Promise<AlarmGecmisiKaydi[]> =>
  stored.enqueue(async () => (await read()).gecmis).catch(() => []);

/**
 * Stores what `change` makes of the alarms and gives the new list; null changes nothing. Fails, with the old list in
 * force, when the phone's storage fails.
 */
export const alarmlariDegistir = <T extends FiyatAlarmi[] | null>(
  change: (alarmlar: FiyatAlarmi[]) => T,
): Promise<T> =>
  stored.enqueue(async () => {
    const { alarmlar, gecmis } = await read();
    const next = change(alarmlar);
    if (next) await write({ alarmlar: next.slice(0, ALARM_LIMIT), gecmis });
    return next;
  });

/** For whoever removes both keys together with others: no check comes between, and nothing is remembered. */
export const alarmlariUnut = (remove: () => Promise<void>): Promise<void> =>
  stored.enqueue(async () => {
    await remove();
    unwritten = null;
    show({ alarmlar: [], gecmis: [] });
  });

/** Moves the alarms that these prices have reached into the history. Never fails. */
export const tetiklenenAlarmlariAyikla = (fiyat: FiyatBul): Promise<void> =>
  stored
    .enqueue(async () => {
      const { alarmlar, gecmis, inPlace } = await read();
      const at = Date.now();
      const kept: FiyatAlarmi[] = [];
      const rung: AlarmGecmisiKaydi[] = [];
      for (const alarm of alarmlar) {
        const gorulen = calanFiyat(alarm, fiyat);
        if (gorulen === null) kept.push(alarm);
        else rung.push({ ...alarm, gorulen, at });
      }
      if (rung.length === 0 && !unwritten) return;
      const lists = { alarmlar: kept, gecmis: [...rung, ...gecmis].slice(0, ALARM_GECMIS_LIMIT) };
      try {
        await write(lists);
        ringings.set((count) => count + 1);
      } catch {
        unwritten = { inPlace, lists };
        show(lists);
      }
    })
    .catch(() => undefined);
