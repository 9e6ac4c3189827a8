/*
 * Puts the gold day routes and their state into the chamber as one subject, with switches that let
 * copies expire or make the routes fail.
 */
import { subject } from '../base/subject';
import { faultSwitches, toggle } from '../base/switches';
import type { Fault } from '../http/faults';
import { GoldDays } from './copies';
import { DEMO_CODE } from './demo';
import { routes } from './routes';

const REFUSALS: [string, Fault][] = [
  ['400, iletiyle', { tur: 'durum', durum: 400, mesaj: 'Grup bilgisi kabul edilmedi' }],
  ['429, iletiyle', { tur: 'durum', durum: 429, mesaj: 'Çok sık denendi, biraz sonra tekrar dene.' }],
  ['200, status false', { tur: 'durum', durum: 200, mesaj: 'İşlem şu an yapılamıyor' }],
];

export const goldDays = subject({
  state: GoldDays,
  routes,
  switches: (days, { faults, address }) => [
    {
      title: 'Altın günleri (/api/gun)',
      lines: [{ text: `Örnek gruba katıl: ${address}/gun/${DEMO_CODE}`, href: `/gun/${DEMO_CODE}` }],
      switches: [
        toggle('Bütün grupların süresi doldu (404)', days.expired.size > 0, (on) => {
          // Takes the codes of the moment: a copy made later is not expired, and with no copies
          // the switch stays off.
          days.expired = new Set(on ? days.copies.keys() : []);
        }),
        ...faultSwitches(faults, ['/api/gun', '/api/gun/'], { more: REFUSALS }),
      ],
    },
  ],
  // The copies themselves stay.
  reset: (days) => days.expired.clear(),
});
