import { kendi, type PlainRecord } from '@/core/base/readers';

// The cloud documents: their contents, who may touch them, and the faults that can be put on them.

export interface StoredDocument {
  data: PlainRecord;
  createTime: string;
  updateTime: string;
}

export type WriteKind = 'set' | 'update' | 'delete';

export interface DocumentWrite {
  kind: WriteKind;
  path: string;
  /** The whole new content; absent for a deletion. */
  data?: PlainRecord;
  /** Top-level fields that this write sets. */
  fields: string[];
  /** Top-level fields that its mask names: it can make or remove them without giving a value. */
  masked: string[];
}

export interface WriteRefusal {
  /** Refuse only writes that set one of these fields. */
  fields?: string[];
  /** Refuse only these kinds of writes. */
  kinds?: WriteKind[];
}

/** What apps may write: their own device's records, with these fields. They may read none of them back. */
const WRITABLE: Record<string, readonly string[]> = {
  pushTokens: [
    'token',
    'tip',
    'duyuru',
    'fiyat',
    'gunluk',
    'hikaye',
    'takip',
    'platform',
    'updatedAt',
    'alarmlar',
    'alarmVar',
    'kuyumcu',
    'kanallar',
    'dovizAlarmVar',
    'dovizOzet',
    'kuyumcuAnahtar',
  ],
  cihazlar: ['platform', 'surum', 'lastSeen', 'ag'],
  takipler: ['kuyumcular', 'updatedAt'],
};

/** A fault put on "pushTokens" holds for every document of that collection. */
const touches = (place: string, path: string) => path === place || path.startsWith(`${place}/`);

let last = 0;
/** Always later than the one before: clients keep what they have when a version does not rise. */
export function stamp(): string {
  last = Math.max(Date.now() * 1000, last + 1);
  const micros = String(last % 1000).padStart(3, '0');
  return new Date(Math.floor(last / 1000)).toISOString().replace('Z', `${micros}Z`);
}

export class DocumentStore {
  readonly #documents = new Map<string, StoredDocument>();
  readonly #derived = new Map<string, () => PlainRecord>();
  readonly #watchers = new Set<(path: string) => void>();
  readonly #refusals = new Map<string, WriteRefusal>();
  readonly #failing = new Map<string, string>();
  readonly #held = new Set<string>();

  /** The document as it is read now; undefined when missing. */
  read(path: string): StoredDocument | undefined {
    const make = this.#derived.get(path);
    if (!make) return this.#documents.get(path);
    const time = stamp();
    return { data: make(), createTime: time, updateTime: time };
  }

  get(path: string): PlainRecord | undefined {
    return this.read(path)?.data;
  }

  paths(): string[] {
    return [...this.#documents.keys(), ...this.#derived.keys()];
  }

  /** Writes the whole document, and tells everyone who listens to it. */
  set(path: string, data: PlainRecord) {
    const time = stamp();
    const createTime = this.#documents.get(path)?.createTime ?? time;
    this.#documents.set(path, { data: structuredClone(data), createTime, updateTime: time });
    this.#tell(path);
  }

  update(path: string, fields: PlainRecord) {
    this.set(path, { ...this.get(path), ...fields });
  }

  remove(path: string) {
    this.#documents.delete(path);
    this.#tell(path);
  }

  /** A document whose content is made afresh at each read. */
  derive(path: string, make: () => PlainRecord) {
    this.#derived.set(path, make);
  }

  /** Told the path of every document whose content or readability changed; "" when faults were taken away. */
  watch(watcher: (path: string) => void): () => void {
    this.#watchers.add(watcher);
    return () => this.#watchers.delete(watcher);
  }

  #tell(path: string) {
    for (const watcher of this.#watchers) watcher(path);
  }

  // ---- rights and faults, as clients meet them

  /** The error code that a reader or listener of this document gets, or null. */
  readError(path: string): string | null {
    for (const [place, code] of this.#failing) if (touches(place, path)) return code;
    return /^app\/[^/]+$/.test(path) ? null : 'PERMISSION_DENIED';
  }

  mayWrite({ kind, path, fields, masked }: DocumentWrite): boolean {
    const [collection = '', id = '', ...rest] = path.split('/');
    const allowed = kendi(WRITABLE, collection);
    if (!allowed || rest.length > 0 || !/^[\w-]{1,300}$/.test(id)) return false;
    if (![...fields, ...masked].every((field) => allowed.includes(field))) return false;
    for (const [place, refusal] of this.#refusals)
      if (
        touches(place, path) &&
        (refusal.kinds?.includes(kind) ?? true) &&
        (refusal.fields?.some((field) => fields.includes(field)) ?? true)
      )
        return false;
    return true;
  }

  refusalOf(path: string): WriteRefusal | undefined {
    return this.#refusals.get(path);
  }

  isHeld(path: string): boolean {
    return [...this.#held].some((place) => touches(place, path));
  }

  /** Refuses clients' writes to a document or collection with "permission-denied". */
  refuseWrites(path: string, refusal: WriteRefusal = {}) {
    this.#refusals.set(path, refusal);
  }

  /** Clients' writes there are neither done nor answered until `restore`. */
  holdWrites(path: string) {
    this.#held.add(path);
  }

  /** Ends the listeners of a document with an error; reading it fails too until `restore`. */
  failListeners(path: string, code = 'PERMISSION_DENIED') {
    this.#failing.set(path, code);
    for (const each of this.paths()) if (touches(path, each)) this.#tell(each);
  }

  /** Takes the faults of one place away, or all of them. Held writes go on. */
  restore(path?: string) {
    for (const faults of [this.#refusals, this.#failing, this.#held])
      if (path === undefined) faults.clear();
      else faults.delete(path);
    this.#tell('');
  }
}
