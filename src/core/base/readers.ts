// Tolerant readers of values that come from outside: they never throw and never guess.

export type PlainRecord = Record<string, unknown>;

/** A plain record: not null, not a list. */
export const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const readRecord = (value: unknown): PlainRecord => (isRecord(value) ? value : {});

/** A map by codes or ids; null when there is none. Some servers write an empty one as an empty list. */
export const readMap = (value: unknown): PlainRecord | null =>
  isRecord(value) ? value : Array.isArray(value) && value.length === 0 ? {} : null;

/** The records of a list; whatever else stands in it is skipped. Null when there is no list at all. */
export const readRecords = (value: unknown): PlainRecord[] | null =>
  Array.isArray(value) ? value.filter(isRecord) : null;

/** A finite number that came as a number. */
export const finiteNumber = (value: unknown): number | null =>
  typeof value === 'number' && Number.isFinite(value) ? value : null;

/** A price or the like: a finite number above 0. */
export function positiveNumber(value: unknown): number | null {
  const number = finiteNumber(value);
  return number !== null && number > 0 ? number : null;
}

/** A finite number that came as a number or as a numeric text; true, "", null and lists are none. */
export function sayiOku(value: unknown): number | null {
  if (typeof value === 'string' && value.trim() !== '') return finiteNumber(Number(value));
  return finiteNumber(value);
}

/** A counter or the like: 0 when it is no number. */
export const readCount = (value: unknown): number => sayiOku(value) ?? 0;

/** A whole number within a range, as a number. */
export function wholeNumber(value: unknown, min = Number.MIN_SAFE_INTEGER, max = Number.MAX_SAFE_INTEGER) {
  return Number.isInteger(value) && (value as number) >= min && (value as number) <= max
    ? (value as number)
    : null;
}

/** Yes or no, also as a database writes it: 1, 0, "1" or "0". Null for anything else. */
export function readFlag(value: unknown): boolean | null {
  if (typeof value === 'boolean') return value;
  const number = sayiOku(value);
  return number === 1 || number === 0 ? number === 1 : null;
}

/** Any text, also an empty one. */
export const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);

/** A text that is not blank, exactly as received. */
export const filledText = (value: unknown): string | null =>
  typeof value === 'string' && value.trim() !== '' ? value : null;

/** A record's id: a finite number or a text that is not blank, as it came. */
export const readId = (value: unknown): number | string | null => finiteNumber(value) ?? filledText(value);

/** A name, phone number or the like as text: some servers send one of digits, like "1453", as a number. */
export const textOrNumber = (value: unknown): string | null => readId(value)?.toString() ?? null;

/** Any value as text of at most `max` UTF-16 units; anything but a text is "". */
export const readText = (value: unknown, max = Number.POSITIVE_INFINITY): string =>
  typeof value === 'string' ? (value.length > max ? value.slice(0, max) : value) : '';

/** Look-up by own key only: "constructor" is no product. */
export function kendi<T>(table: Readonly<Record<string, T>>, key: string): T | undefined {
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

/** The parsed JSON value, or undefined when the text is no JSON. */
export function parseJson(text: string | null | undefined): unknown {
  if (text === null || text === undefined) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
