import { useEffect } from 'react';
import { quietly } from '@/core/base/async';
import { useStore } from '@/ui/use-store';
import { type AlarmLists, alarmLists, alarmlariGetir } from './alarms';

/** The alarms that wait and those that have rung, as they stand: one that rings changes what is on the screen. */
export function useAlarms(): AlarmLists {
  useEffect(() => quietly(alarmlariGetir()), []);
  return useStore(alarmLists);
}
