// Changes of the alarms that the push server has to hear of, since it is the server that rings.
import { sessizce } from '@/core/async';
import { ALARM_LIMIT, ayniAlarm, type FiyatAlarmi } from './alarm-record';
import { alarmlariDegistir } from './alarms';
import { PUSH_DESTEKLI } from './notification-permission';
import { tokenKaydet } from './push-registration';

const kaydiYenile = async () => {
  if (PUSH_DESTEKLI) await tokenKaydet(true);
};

/** Replaces all alarms and waits until the server has them. Fails when the phone or the server does not take them. */
export async function alarmlariYaz(alarmlar: FiyatAlarmi[]): Promise<void> {
  await alarmlariDegistir(() => alarmlar);
  await kaydiYenile();
}

/** Null when there are as many alarms as the phone keeps. */
export async function alarmEkle(
  alarm: FiyatAlarmi,
): Promise<{ alarmlar: FiyatAlarmi[]; kayit: Promise<void> } | null> {
  const alarmlar = await alarmlariDegistir((eski) => (eski.length < ALARM_LIMIT ? [...eski, alarm] : null));
  return alarmlar && { alarmlar, kayit: kaydiYenile() };
}

/** Takes exactly one alarm back, whose registration has failed; an equal older one stays. */
export async function alarmiGeriAl(alarm: FiyatAlarmi): Promise<FiyatAlarmi[]> {
  const kalan = await alarmlariDegistir((eski) => {
    const yeri = eski.findLastIndex((each) => ayniAlarm(each, alarm));
    return eski.filter((_, i) => i !== yeri);
  });
  // Another registration may have carried it in the meantime.
  if (PUSH_DESTEKLI) sessizce(tokenKaydet());
  return kalan;
}

/** Deletes the alarm and every equal one. Fails when the phone cannot store that. */
export async function alarmSil(alarm: FiyatAlarmi): Promise<FiyatAlarmi[]> {
  const kalan = await alarmlariDegistir((eski) => eski.filter((each) => !ayniAlarm(each, alarm)));
  // What the server has not heard by now, the next registration tells it.
  sessizce(kaydiYenile());
  return kalan;
}
