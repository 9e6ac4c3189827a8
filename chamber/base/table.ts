/** The records of one kind, by their number. */
export class Table<T extends { id: number }> {
  readonly #rows = new Map<number, T>();
  #last = 0;

  constructor(rows: Iterable<T> = []) {
    for (const row of rows) {
      this.#rows.set(row.id, row);
      this.#last = Math.max(this.#last, row.id);
    }
  }

  /** A path or body value that names no record gives none. */
  get(id: unknown): T | undefined {
    return this.#rows.get(typeof id === 'string' && /^\d{1,15}$/.test(id) ? Number(id) : (id as number));
  }

  all(): T[] {
    return [...this.#rows.values()];
  }

  find(test: (row: T) => boolean): T | undefined {
    for (const row of this.#rows.values()) if (test(row)) return row;
    return undefined;
  }

  filter(test: (row: T) => boolean): T[] {
    return this.all().filter(test);
  }

  add(fields: Omit<T, 'id'>): T {
    const row = { ...fields, id: ++this.#last } as T;
    this.#rows.set(row.id, row);
    return row;
  }

  remove(id: number) {
    this.#rows.delete(id);
  }
}
