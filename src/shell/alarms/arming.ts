// The server rings, and sends each alarm of the registration once. What stands in the phone's list has to ring for the next
// price that reaches it, though it may have rung unseen, and never twice for one. So at each start and return:
//
// | the price of now                     | the alarm                                                                |
// |--------------------------------------|--------------------------------------------------------------------------|
// | has reached it                       | leaves the list; and the registration, when the server has surely rung   |
// | has not                              | is made new for the server: it may have rung, with the price back since  |
// | is not known: no answer, a stop, old | stays as it is: it may have rung for a price that still stands           |
import { alarmTarafi, dovizAlarmKodu, type FiyatAlarmi, panoFiyatlari } from '@/core/alarms/record';
import { quietly } from '@/core/base/async';
import { positiveNumber } from '@/core/base/readers';
import { fetchPrices } from '@/core/feed/feed';
import { retrying } from '@/platform/lifecycle/retry';
import { PUSH_DESTEKLI } from '@/shell/notifications/permission';
import { armAlarms, tokenKaydet } from '@/shell/notifications/push-registration';
import { alarmlariOku, ringings, tetiklenenAlarmlariAyikla } from './alarms';
import { ratesOfNow } from './currency-alarms';

/** When the prices had last changed as the alarms were made new. As long as that stands, none has rung since. */
let armedFor = '';

async function arm(): Promise<void> {
  const standing = await alarmlariOku();
  if (!PUSH_DESTEKLI || standing.length === 0) return;
  const [pano, rates] = await Promise.all([
    fetchPrices({ anew: true }),
    standing.some(({ kod }) => dovizAlarmKodu(kod)) ? ratesOfNow() : null,
  ]);
  const gold = panoFiyatlari(pano);
  const changed = [pano.degisimAtIso ?? pano.updatedAtIso, rates?.updatedAt].join();
  if (!gold || changed === armedFor) return;
  const fiyat: typeof gold = (kod, taraf) => gold(kod, taraf) ?? rates?.fiyat(kod, taraf);
  await tetiklenenAlarmlariAyikla(fiyat);
  const isAhead = (alarm: FiyatAlarmi) => positiveNumber(fiyat(alarm.kod, alarmTarafi(alarm))) !== null;
  if (!(await alarmlariOku()).some(isAhead)) return;
  if (await armAlarms(isAhead).catch(() => false)) armedFor = changed;
}

let again: ReturnType<typeof retrying> | undefined;

/** At each start and return. A phone that wakes up may have no network yet. Never fails. */
export async function armStandingAlarms(): Promise<void> {
  try {
    await arm();
    again?.worked();
  } catch {
    again ??= retrying(() => void armStandingAlarms(), 16_000);
    again.failed();
  }
}

/** Takes alarms out of the registration that ring while the app runs: set again, each is a new one. */
export function forgetRungAlarms(): void {
  ringings.subscribe(() => quietly(tokenKaydet()));
}
