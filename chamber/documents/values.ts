/*
 * Translates between plain data and the typed values of the document protocol, and merges masked
 * updates. `encodeFields` and `decodeFields` go through nested maps and lists by calling the value
 * functions, which call them back. `mergeFields` works on data that is decoded already.
 */
import { isRecord, type PlainRecord, readRecord } from '@/core/base/readers';

// The typed form in which document fields travel ({"stringValue": "…"}), and plain data.

function encodeValue(value: unknown): PlainRecord {
  // Reached with undefined from inside a list, where dropping it would shift the rest; as a field
  // it is left out instead.
  if (value === null || value === undefined) return { nullValue: null };
  if (typeof value === 'boolean') return { booleanValue: value };
  if (typeof value === 'string') return { stringValue: value };
  // 12345 becomes the text "12345" and 10500.5 stays a number. -0 goes as a double, since as text
  // it would lose its sign; NaN and the infinities have no JSON number and travel as text.
  if (typeof value === 'number')
    return Number.isSafeInteger(value) && !Object.is(value, -0)
      ? { integerValue: String(value) }
      : { doubleValue: Number.isFinite(value) ? value : String(value) };
  if (value instanceof Date) return { timestampValue: value.toISOString() };
  if (Array.isArray(value)) return { arrayValue: { values: value.map(encodeValue) } };
  return { mapValue: { fields: encodeFields(value as PlainRecord) } };
}

export const encodeFields = (data: PlainRecord): PlainRecord =>
  Object.fromEntries(
    Object.entries(data)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, encodeValue(value)]),
  );

function decodeValue(value: unknown): unknown {
  // A typed value has one key, its kind. An empty record gives undefined.
  const [kind, content] = Object.entries(readRecord(value))[0] ?? [];
  if (kind === 'integerValue' || kind === 'doubleValue') return Number(content);
  if (kind === 'timestampValue') return new Date(content as string);
  if (kind === 'mapValue') return decodeFields(readRecord(content).fields);
  if (kind === 'arrayValue') {
    const { values } = readRecord(content);
    return Array.isArray(values) ? values.map(decodeValue) : [];
  }
  return kind === 'nullValue' ? null : content;
}

export const decodeFields = (fields: unknown): PlainRecord =>
  Object.fromEntries(Object.entries(readRecord(fields)).map(([name, value]) => [name, decodeValue(value)]));

/** "a.b" and "`odd name`.b" as their names. */
const names = (path: string): string[] =>
  (path.match(/`(?:[^`\\]|\\.)*`|[^.]+/g) ?? []).map((part) =>
    part.startsWith('`') ? part.slice(1, -1).replace(/\\(.)/g, '$1') : part,
  );

export const topField = (path: string) => names(path)[0] ?? '';

/** Only the named paths change; a named path that the new data lacks is removed. */
export function mergeFields(old: PlainRecord, data: PlainRecord, paths: string[]): PlainRecord {
  // A copy, so the stored content stays as it is when the write is refused later.
  const result = structuredClone(old);
  for (const path of paths) {
    const parents = names(path);
    const last = parents.pop();
    // Assigning to `__proto__` would change the object's prototype instead of adding a field.
    if (last === undefined || [last, ...parents].includes('__proto__')) continue;
    let target = result;
    let source: unknown = data;
    for (const parent of parents) {
      // A parent that is missing or not a map is replaced, even for a removal: "a.b" without a
      // value turns {} into { a: {} }.
      if (!isRecord(target[parent])) target[parent] = {};
      target = target[parent] as PlainRecord;
      source = readRecord(source)[parent];
    }
    const values = readRecord(source);
    // With old { a: 1, b: 2 }, data { a: 3 } and paths "a" and "b", the result is { a: 3 }.
    if (Object.hasOwn(values, last)) target[last] = values[last];
    else delete target[last];
  }
  return result;
}
