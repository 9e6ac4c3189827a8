import { filledText, type PlainRecord } from '@/core/base/readers';

export type IdentifiedRecord = PlainRecord & { id: string };

export const newId = (now: number): string =>
  `${now}_${Math.random().toString(36).slice(2, 7).padEnd(5, '0')}`;

/** A restore lets in records without an id, or two with the same. They get one from their place: the same at every read. */
export function withOwnIds(records: readonly PlainRecord[]): IdentifiedRecord[] {
  const taken = new Set(records.map(({ id }) => id));
  const given = new Set<string>();
  return records.map((record, index) => {
    let id = filledText(record.id);
    if (id === null || given.has(id)) {
      id = `sira_${index}`;
      while (taken.has(id)) id += '_';
    }
    given.add(id);
    return { ...record, id };
  });
}
