import { isRecord } from '@/core/base/readers';
import type { Change } from './change';

// The forms that other servers give to the same value.

export const absent: Change = () => undefined;

/** As PHP writes an empty map. */
export const emptyMapAsList: Change = (value) =>
  isRecord(value) && Object.keys(value).length === 0 ? [] : value;

/** As PostgreSQL's driver gives a large whole number. */
export const asText: Change = (value) => (typeof value === 'number' ? String(value) : value);

/** As MySQL keeps a yes or no. */
export const asBit: Change = (value) => (typeof value === 'boolean' ? Number(value) : value);

const SIGNS: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#039;',
};

/** A plain text as PHP keeps it for web pages. */
export const escaped: Change = (value) =>
  typeof value === 'string' ? value.replace(/[&<>"']/g, (sign) => SIGNS[sign] ?? sign) : value;

/** An escaped text in other languages' spelling. */
export const spelledOtherwise: Change = (value) =>
  typeof value === 'string'
    ? value.replaceAll('&#39;', '&#039;').replaceAll('&quot;', '&#34;').replaceAll('/', '&#x2F;')
    : value;

export const turnedRound: Change = (value) => (Array.isArray(value) ? value.toReversed() : value);

const moment =
  (move: (ms: number) => number): Change =>
  (value) => {
    const ms = typeof value === 'string' ? Date.parse(value) : Number.NaN;
    return Number.isNaN(ms) ? value : new Date(move(ms)).toISOString();
  };

export const later = (by: number) => moment((ms) => ms + by);

/** As a database keeps a moment that has no room for milliseconds. */
export const wholeSeconds = moment((ms) => Math.floor(ms / 1000) * 1000);

/** The same by a database that rounds: the last millisecond of a day becomes the next midnight. */
export const roundedUp = moment((ms) => Math.ceil(ms / 1000) * 1000);
