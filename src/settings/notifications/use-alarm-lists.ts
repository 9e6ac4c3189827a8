import { useState } from 'react';
import type { FiyatAlarmi } from '@/core/alarms/record';
import { quietly } from '@/core/base/async';
import { alarmSil } from '@/shell/alarms/changes';
import { dovizAlarmlariGuncelKurlaAyikla } from '@/shell/alarms/currency-alarms';
import { useAlarms } from '@/shell/alarms/use-alarms';

export function useAlarmLists() {
  const { alarmlar, gecmis } = useAlarms();
  /** The alarm that could not be deleted, and so still rings. */
  const [failed, setFailed] = useState<FiyatAlarmi | null>(null);

  /** Takes off the currency alarms that the rates have reached since. */
  function check() {
    setFailed(null);
    quietly(dovizAlarmlariGuncelKurlaAyikla());
  }

  function remove(alarm: FiyatAlarmi) {
    setFailed(null);
    return alarmSil(alarm).catch(() => setFailed(alarm));
  }

  return { alarmlar, gecmis, failed, check, remove };
}
