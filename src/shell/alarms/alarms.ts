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
import { createStored } from '@/platform/stored';

const ALARMLAR = 'tavu_fiyat_alarmlari';
const GECMIS = 'tavu_alarm_gecmisi';
export const ALARM_ANAHTARLARI = [ALARMLAR, GECMIS] as const;

interface Durum {
  alarmlar: FiyatAlarmi[];
  gecmis: AlarmGecmisiKaydi[];
}

/** Both lists change together or not at all: a fired alarm is never in neither of them. */
const stored = createStored({
  keys: ALARM_ANAHTARLARI,
  parse: (texts): Durum => ({ alarmlar: alarmlariCoz(texts[ALARMLAR]), gecmis: gecmisCoz(texts[GECMIS]) }),
  print: ({ alarmlar, gecmis }) => ({
    [ALARMLAR]: JSON.stringify(alarmlar),
    [GECMIS]: JSON.stringify(gecmis),
  }),
});

/**
 * What should stand in the store but could not be written, with what stands there instead: an alarm that has fired must
 * not come back, and ring again, because the phone could not store that it is gone.
 */
let yazilamayan: { yerinde: string; durum: Durum } | null = null;

async function oku(): Promise<Durum & { yerinde: string }> {
  const durum = await stored.direct.read();
  const yerinde = JSON.stringify(durum);
  if (yazilamayan?.yerinde !== yerinde) yazilamayan = null;
  return { ...(yazilamayan?.durum ?? durum), yerinde };
}

async function yaz(durum: Durum): Promise<void> {
  await stored.direct.write(durum);
  yazilamayan = null;
}

/** The alarms, for those who must not take a failed read for an empty list. */
export const alarmlariGetir = (): Promise<FiyatAlarmi[]> =>
  stored.enqueue(async () => (await oku()).alarmlar);

/** The alarms as they are shown; none when the phone's storage fails. */
export const alarmlariOku = (): Promise<FiyatAlarmi[]> => alarmlariGetir().catch(() => []);

export const alarmGecmisiOku = (): Promise<AlarmGecmisiKaydi[]> =>
  stored.enqueue(async () => (await oku()).gecmis).catch(() => []);

/**
 * Stores what `degisim` makes of the alarms and gives the new list; null changes nothing. Fails, with the old list in
 * force, when the phone's storage fails.
 */
export const alarmlariDegistir = <T extends FiyatAlarmi[] | null>(
  degisim: (alarmlar: FiyatAlarmi[]) => T,
): Promise<T> =>
  stored.enqueue(async () => {
    const { alarmlar, gecmis } = await oku();
    const yeni = degisim(alarmlar);
    if (yeni) await yaz({ alarmlar: yeni.slice(0, ALARM_LIMIT), gecmis });
    return yeni;
  });

/** For whoever removes both keys together with others: no check comes between, and nothing is remembered. */
export const alarmlariUnut = (remove: () => Promise<void>): Promise<void> =>
  stored.enqueue(async () => {
    await remove();
    yazilamayan = null;
  });

/** Moves the alarms that these prices have reached into the history. Never fails. */
export const tetiklenenAlarmlariAyikla = (fiyat: FiyatBul): Promise<void> =>
  stored
    .enqueue(async () => {
      const { alarmlar, gecmis, yerinde } = await oku();
      const at = Date.now();
      const kalan: FiyatAlarmi[] = [];
      const calan: AlarmGecmisiKaydi[] = [];
      for (const alarm of alarmlar) {
        const gorulen = calanFiyat(alarm, fiyat);
        if (gorulen === null) kalan.push(alarm);
        else calan.push({ ...alarm, gorulen, at });
      }
      if (calan.length === 0 && !yazilamayan) return;
      const durum = { alarmlar: kalan, gecmis: [...calan, ...gecmis].slice(0, ALARM_GECMIS_LIMIT) };
      await yaz(durum).catch(() => {
        yazilamayan = { yerinde, durum };
      });
    })
    .catch(() => undefined);
