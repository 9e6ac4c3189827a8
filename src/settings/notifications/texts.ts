import { alarmTarafi, type FiyatAlarmi } from '@/core/alarms/record';
import { daysBetween } from '@/core/base/calendar';
import { phoneClock } from '@/core/base/clock';
import { gunAy } from '@/core/text/days';
import { alarmFiyatYaz, TARAF_ADI } from '@/shell/alarms/texts';

const UST = {
  icon: 'trending-up-outline',
  Kosul: 'Üstüne çıkarsa',
  kosul: 'üstüne çıkarsa',
  oldu: 'üstüne çıktı',
} as const;
const ALT = {
  icon: 'trending-down-outline',
  Kosul: 'Altına inerse',
  kosul: 'altına inerse',
  oldu: 'altına indi',
} as const;

export const yonMetinleri = ({ yon }: FiyatAlarmi) => (yon === 'ust' ? UST : ALT);

export const tarafAdi = (alarm: FiyatAlarmi): string => TARAF_ADI[alarmTarafi(alarm)];

/** "Satış 11.000 ₺ üstüne çıkarsa" */
export const kosulMetni = (alarm: FiyatAlarmi): string =>
  `${tarafAdi(alarm)} ${alarmFiyatYaz(alarm.kod, alarm.esik)} ${yonMetinleri(alarm).kosul}`;

/** Only roughly: the phone notes when it saw the price, not when the server rang. */
export function yaklasikZaman(ms: number, now = Date.now()): string {
  const reading = phoneClock(ms);
  const day = ['Bugün', 'Dün'][daysBetween(ms, now)] ?? gunAy(reading, true);
  return `${day}, yaklaşık ${reading.saat}`;
}
