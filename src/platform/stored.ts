// What the user keeps on the phone and nowhere else: savings, bills, gold days, marks. A change is applied to what is
// stored at that moment, one after another, and a read that failed is never taken for "nothing stored".
import { serialQueue } from '@/core/base/async';
import { parseJson, readRecords } from '@/core/base/readers';
import { storage } from './storage';

/** Each step fails when the phone's storage does, and leaves what is stored as it was. */
export interface StoredSteps<T> {
  read(): Promise<T>;
  /** Reads, writes what `apply` makes of it, and gives what is stored then. Null from `apply` writes nothing. */
  change(apply: (current: T) => T | null | Promise<T | null>): Promise<T>;
  /** Replaces everything unread, as a restore does. */
  write(value: T): Promise<void>;
  clear(): Promise<void>;
}

export interface Stored<T> extends StoredSteps<T> {
  /** Other work that no change may come between. Inside it use `direct`: a queued step would wait for ever. */
  enqueue<R>(job: () => Promise<R> | R): Promise<R>;
  /** The same steps without the queue. */
  direct: StoredSteps<T>;
}

interface StoredForm<K extends string, T> {
  keys: readonly K[];
  /** A missing key's text is null. */
  parse(texts: Record<K, string | null>): T;
  /** The keys given here are written together or not at all; one left out stays as it is. */
  print(value: T): Partial<Record<K, string>>;
}

/** One value over several keys. Make it once, at the top of the module that owns them: the queue is its own. */
export function createStored<const K extends string, T>({ keys, parse, print }: StoredForm<K, T>): Stored<T> {
  const enqueue = serialQueue();
  const direct: StoredSteps<T> = {
    read: async () => parse(await storage.getMany(keys)),
    async change(apply) {
      const current = await direct.read();
      const next = await apply(current);
      if (next === null) return current;
      await direct.write(next);
      return next;
    },
    async write(value) {
      const texts = Object.entries(print(value)).filter(([, text]) => text !== undefined);
      // The phone's store refuses a write of nothing.
      if (texts.length > 0) await storage.setMany(Object.fromEntries(texts) as Record<string, string>);
    },
    clear: () => storage.removeMany(keys),
  };
  return {
    read: () => enqueue(direct.read),
    change: (apply) => enqueue(() => direct.change(apply)),
    write: (value) => enqueue(() => direct.write(value)),
    clear: () => enqueue(direct.clear),
    enqueue,
    direct,
  };
}

/** One key that holds JSON. `read` gets undefined for a missing key and for a text that doesn't parse. */
export const storedJson = <T>(key: string, read: (json: unknown) => T): Stored<T> =>
  createStored({
    keys: [key],
    parse: (texts) => read(parseJson(texts[key])),
    print: (value) => ({ [key]: JSON.stringify(value) }),
  });

/** One key that holds a list of records, whose fields are not checked. Whatever is no list reads as an empty one. */
export const storedList = <T extends object>(key: string): Stored<T[]> =>
  storedJson(key, (json) => (readRecords(json) ?? []) as T[]);
