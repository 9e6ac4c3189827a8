import { turkishDayNumber } from '@/core/base/clock';
import { kuralTemiz } from '@/core/gold/rule-set';
import type { FiyatKurali } from '@/core/gold/types';
import type { Ground } from '../base/ground';
import { DEFAULT_STEP, LiveHas } from './has';
import type { Deed, RuleRecord } from './records';

const KEPT = 1000;
export const UNDO_MS = 10 * 60_000;

/** The stored rule set, its version and its history. */
export class RuleBook {
  /** Newest first. */
  records: RuleRecord[] = [];
  /** What is wrong with the stored set: the chamber finds it invalid, or it has a form that no app knows. */
  damage: 'gecersiz' | 'okunmaz' | null = null;
  #kural: FiyatKurali | null = null;
  #previous: FiyatKurali | null = null;
  #dayStart: { day: number; kural: FiyatKurali | null } | null = null;
  #version = 0;
  #lastId = 0;
  readonly #has: LiveHas;
  readonly #now: () => number;

  constructor({ use, now }: Ground) {
    this.#has = use(LiveHas);
    this.#now = now;
  }

  /** Null before the migration. */
  get kural() {
    return this.#kural;
  }

  get usable() {
    return this.damage ? null : this.#kural;
  }

  /** The rules before the last change. */
  get previous() {
    return this.#previous;
  }

  get surum() {
    return `s${this.#version}`;
  }

  /** The rules that the Turkish day began with, or those of today's migration. */
  get dayStart() {
    return this.#dayStart?.day === turkishDayNumber(this.#now()) ? this.#dayStart.kural : this.#kural;
  }

  /** Writes down what has happened beside the rules. */
  note(deed: Deed, zaman = this.#now()): RuleRecord {
    const record = { ...deed, id: `k${++this.#lastId}`, zaman };
    this.records = [record, ...this.records.slice(0, KEPT - 1)];
    return record;
  }

  /** A new version; null takes the rules away. */
  store(kural: FiyatKurali | null, deed: Deed, zaman = this.#now()): RuleRecord {
    const record = this.note(kural ? { ...deed, kural: kuralTemiz(kural) } : deed, zaman);
    const day = turkishDayNumber(zaman);
    if (this.#dayStart?.day !== day || !this.#kural) this.#dayStart = { day, kural: this.#kural ?? kural };
    this.#previous = this.#kural;
    this.#kural = kural && { ...kuralTemiz(kural), guncelleme: { id: record.id } };
    this.#version++;
    this.#has.roundBy(kural?.kaynakAdim ?? DEFAULT_STEP);
    return record;
  }

  /** Why a record can't be undone; null when it can. */
  undoObstacle({ id, tur, zaman }: RuleRecord): string | null {
    if (tur !== 'elle') return 'Yalnız elle yapılan kayıtlar geri alınabilir.';
    if (id !== this.usable?.guncelleme?.id) return 'Liste bu kayıttan sonra değişti; geri alınamaz.';
    return this.#now() < zaman + UNDO_MS ? null : 'Geri alma süresi (10 dakika) doldu.';
  }

  /** Versions and ids count on, so that no phone takes an old one for a new one. */
  clear() {
    this.records = [];
    this.damage = this.#kural = this.#previous = this.#dayStart = null;
    this.#version++;
  }
}
