import { useState } from 'react';
import type { AlarmGecmisiKaydi, FiyatAlarmi } from '@/core/alarms/record';
import { quietly } from '@/core/base/async';
import { alarmGecmisiOku, alarmlariOku } from '@/shell/alarms/alarms';
import { alarmSil } from '@/shell/alarms/changes';
import { dovizAlarmlariGuncelKurlaAyikla } from '@/shell/alarms/currency-alarms';

export function useAlarmLists() {
  const [alarmlar, setAlarmlar] = useState<FiyatAlarmi[]>([]);
  const [gecmis, setGecmis] = useState<AlarmGecmisiKaydi[]>([]);
  /** The alarm that could not be deleted, and so still rings. */
  const [failed, setFailed] = useState<FiyatAlarmi | null>(null);

  function readBoth() {
    quietly(alarmlariOku().then(setAlarmlar));
    quietly(alarmGecmisiOku().then(setGecmis));
  }

  /** At once, and again when the rates have taken off the currency alarms that they reached. */
  function read() {
    setFailed(null);
    readBoth();
    quietly(dovizAlarmlariGuncelKurlaAyikla().finally(readBoth));
  }

  function remove(alarm: FiyatAlarmi) {
    setFailed(null);
    return alarmSil(alarm).then(setAlarmlar, () => setFailed(alarm));
  }

  return { alarmlar, gecmis, failed, read, remove };
}
