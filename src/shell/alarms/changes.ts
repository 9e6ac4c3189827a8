// Changes of the alarms that the push server has to hear of, since it is the server that rings.

import { ALARM_LIMIT, ayniAlarm, dovizAlarmKodu, type FiyatAlarmi } from '@/core/alarms/record';
import { quietly, TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { bildirimIzniIste, PUSH_DESTEKLI } from '@/shell/notifications/permission';
import { registerAlarmsAnew, tokenKaydet } from '@/shell/notifications/push-registration';
import { alarmLists, alarmlariDegistir } from './alarms';
import { forgetRates } from './currency-alarms';

/** Nobody looks at a button for longer; a write that takes more time waits for the connection. */
const REGISTRATION_WAIT_MS = 15_000;

const renewRegistration = async (): Promise<void> => {
  if (PUSH_DESTEKLI) await tokenKaydet(true);
};

/** Replaces all alarms and waits until the server has them. Fails when the phone or the server does not take them. */
export async function alarmlariYaz(alarmlar: FiyatAlarmi[]): Promise<void> {
  await alarmlariDegistir(() => alarmlar);
  await renewRegistration();
}

/** Whether an alarm would show on this phone; asks for the permission when the system still does. */
export const alarmIzniAl = (): Promise<boolean> =>
  PUSH_DESTEKLI
    ? bildirimIzniIste().then(
        (izin) => izin === 'acik',
        () => false,
      )
    : Promise.resolve(true);

/**
 * "bekliyor": the phone has the alarm, the server will get it with the next connection. "ulasildi": a newer price has
 * reached it meanwhile, and taken it off the list.
 */
export type KurmaSonucu = 'kuruldu' | 'ulasildi' | 'bekliyor' | 'dolu' | 'kurulamadi';

/**
 * Sets an alarm: on the phone, then with the server. Only what is known to ring later is called set; what the server has
 * refused is taken back. `onKept`: the phone has it. Never fails.
 */
export async function alarmKur(alarm: FiyatAlarmi, onKept?: () => void): Promise<KurmaSonucu> {
  const setAt = Date.now();
  if (dovizAlarmKodu(alarm.kod)) forgetRates();
  const isThis = (each: FiyatAlarmi) => ayniAlarm(each, alarm);
  try {
    const next = await alarmlariDegistir((before) =>
      before.length < ALARM_LIMIT ? [...before, alarm] : null,
    );
    if (!next) return 'dolu';
    onKept?.();
  } catch {
    return 'kurulamadi';
  }
  // The registration may still name an equal one that has rung, seen or unseen, or was deleted a moment ago.
  const registered = PUSH_DESTEKLI ? registerAlarmsAnew(isThis) : Promise.resolve();
  try {
    if ((await withTimeLimit(registered, REGISTRATION_WAIT_MS)) === TIMED_OUT) return 'bekliyor';
    const reached = alarmLists.get().gecmis.some((each) => each.at >= setAt && isThis(each));
    return reached ? 'ulasildi' : 'kuruldu';
  } catch {
    return takeBack(alarm);
  }
}

async function takeBack(alarm: FiyatAlarmi): Promise<KurmaSonucu> {
  try {
    // Exactly this one: an equal older alarm stays, and so does what has changed since.
    await alarmlariDegistir((before) => {
      const place = before.findLastIndex((each) => ayniAlarm(each, alarm));
      return before.filter((_, i) => i !== place);
    });
  } catch {
    // The phone holds on to it, so the next registration carries it.
    return 'bekliyor';
  }
  // Another registration may have carried it in the meantime.
  quietly(tokenKaydet());
  return 'kurulamadi';
}

/** Deletes the alarm and every equal one. Fails when the phone cannot store that. */
export async function alarmSil(alarm: FiyatAlarmi): Promise<void> {
  await alarmlariDegistir((before) => before.filter((each) => !ayniAlarm(each, alarm)));
  // What the server does not hear now, the next registration tells it.
  quietly(renewRegistration());
}
