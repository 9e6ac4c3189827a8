import { isRecord, type PlainRecord } from '@/core/base/readers';
import type { Ground } from '../base/ground';

/** Where an answer leaves. */
export interface Leaving extends Pick<Ground, 'use' | 'now'> {
  /** What was asked, for an operation of `/yonetim`. */
  asked: PlainRecord;
}

/** Gives a reply, a document or a part of one another form; undefined leaves it out. */
export type Change = (value: unknown, leaving: Leaving) => unknown;

function inside([part, ...rest]: string[], change: Change): Change {
  if (part === undefined) return change;
  const next = inside(rest, change);
  const names = part.split('|');
  return (value, leaving) => {
    if (Array.isArray(value)) return part === '*' ? value.map((each) => next(each, leaving)) : value;
    if (!isRecord(value)) return value;
    return Object.fromEntries(
      Object.entries(value).map(([name, each]) => [
        name,
        part === '*' || names.includes(name) ? next(each, leaving) : each,
      ]),
    );
  };
}

export const inTurn =
  (changes: Change[]): Change =>
  (value, leaving) =>
    changes.reduce((result, change) => change(result, leaving), value);

/** Changes "jewelers.*.phone|whatsapp" wherever it is there; `*` is every entry of a list or a map. */
export const at = (path: string, ...changes: Change[]): Change => inside(path.split('.'), inTurn(changes));

/** Changes a record as a whole; anything else stays. */
export const record =
  (change: (record: PlainRecord, leaving: Leaving) => unknown): Change =>
  (value, leaving) =>
    isRecord(value) ? change(value, leaving) : value;
