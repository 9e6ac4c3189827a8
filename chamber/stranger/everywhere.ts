import { TR_OFFSET_MS } from '@/core/base/clock';
import { isRecord } from '@/core/base/readers';
import { Reply } from '../http/reply';
import type { Change } from './change';
import { emptyMapAsList } from './forms';

// What a server's language and framework do to each of its answers.

/** Changes every value within, the innermost first. */
const throughout =
  (change: Change): Change =>
  (value, leaving) => {
    const within = (each: unknown) => throughout(change)(each, leaving);
    if (Array.isArray(value)) return change(value.map(within), leaving);
    if (!isRecord(value)) return change(value, leaving);
    return change(
      Object.fromEntries(Object.entries(value).map(([name, each]) => [name, within(each)])),
      leaving,
    );
  };

/** The same moment, written with the zone of the chamber's town. */
const inTurkishTime: Change = (value) =>
  typeof value === 'string' && /^\d{4}-\d\d-\d\dT[\d:.]+Z$/.test(value)
    ? new Date(Date.parse(value) + TR_OFFSET_MS).toISOString().replace('Z', '+03:00')
    : value;

/** Here null is a word of its own: a weekday without hours, and a closure that is over. */
const SAYS_NULL = /^([0-6]|geciciKapali)$/;

const nullLeftOut: Change = (value) =>
  isRecord(value)
    ? Object.fromEntries(
        Object.entries(value).filter(([name, each]) => each !== null || SAYS_NULL.test(name)),
      )
    : value;

export const EVERYWHERE: Change[] = [
  throughout(emptyMapAsList),
  throughout(inTurkishTime),
  throughout(nullLeftOut),
];

/** These say with each answer whether the feature is there: they are never empty, and always named JSON. */
const IS_ANNOUNCED = /davet|kampanya|piyasa/;

/** The same answer in another envelope: "created" for a POST, nothing for a bare yes to a write, and PHP's usual type. */
export function inOtherEnvelope(route: string, { body, type, status, headers }: Reply): Reply {
  const given = status === 200 && route.startsWith('POST') ? 201 : status;
  if (IS_ANNOUNCED.test(route)) return new Reply(body, type, given, headers);
  const isBareYes = body === '{"status":true}' && !route.startsWith('GET');
  return new Reply(isBareYes ? '' : body, 'text/html; charset=UTF-8', given, headers);
}
