import { DAY_MS } from '@/core/base/clock';
import type { Ground } from '../base/ground';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';

export type Permission = keyof JewelerRecord['yetkiler'];

/** Ends of memberships, and trying out what they and the chamber's permissions do to a panel. */
export class Memberships {
  /** The days that a switch has left a shop, by its id. */
  readonly daysLeft = new Map<number, number>();
  /** What the switches have changed, as it was before. */
  readonly #before = new Map<number, Partial<JewelerRecord>>();
  readonly #members: Members;
  readonly #now: () => number;
  #ended: string;

  constructor({ use, now }: Ground) {
    this.#members = use(Members);
    this.#now = now;
    this.#ended = this.#endedNow();
  }

  /** Null gives the shop its own end back. */
  endIn(jewelerId: number, days: number | null) {
    if (days === null) this.daysLeft.delete(jewelerId);
    else this.daysLeft.set(jewelerId, days);
    const end =
      days === null
        ? this.#before.get(jewelerId)?.membershipExpiresAt
        : new Date(this.#now() + days * DAY_MS).toISOString();
    if (end !== undefined) this.#change(jewelerId, 'membershipExpiresAt', end);
  }

  permit(jewelerId: number, permission: Permission, on: boolean) {
    const yetkiler = this.#members.jewelers.get(jewelerId)?.yetkiler;
    if (yetkiler) this.#change(jewelerId, 'yetkiler', { ...yetkiler, [permission]: on });
  }

  closeShowcases(closed: boolean) {
    this.#members.noShowcase = closed;
    this.#members.publishDirectory();
  }

  /** A premium leaves its place in the directory when it ends, without anybody writing anything. */
  followEnds() {
    const ended = this.#endedNow();
    if (ended !== this.#ended) this.#members.publishDirectory();
    this.#ended = ended;
  }

  reset() {
    for (const [id, fields] of this.#before) Object.assign(this.#members.jewelers.get(id) ?? {}, fields);
    this.#before.clear();
    this.daysLeft.clear();
    this.#members.olderServer = false;
    this.closeShowcases(false);
  }

  #change<Field extends keyof JewelerRecord>(id: number, field: Field, value: JewelerRecord[Field]) {
    const jeweler = this.#members.jewelers.get(id);
    if (!jeweler) return;
    this.#before.set(id, { [field]: jeweler[field], ...this.#before.get(id) });
    jeweler[field] = value;
    this.#members.publishDirectory();
  }

  #endedNow(): string {
    const ended = this.#members.jewelers.filter(
      (jeweler) => this.#members.tierOf(jeweler) !== jeweler.membership,
    );
    return ended.map(({ id }) => id).join();
  }
}
