import { type DigerSira, type PremiumSira, rehberSiralari } from '@/core/members/directory-order';
import type { Ground } from '../base/ground';
import { Follows } from '../follows/follows';
import { ChamberInfo } from '../info/info';
import { fillerJeweler } from '../members/demo';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';

const LARGEST = 2000;

/** How the chamber lays its directory out: the featured strip, the orders, and how many shops it has. */
export class Directory {
  /** Every shop carries its `rehberSira`; otherwise the phones order by themselves. */
  placesByServer = true;
  readonly #now: () => number;
  readonly #members: Members;
  readonly #info: ChamberInfo;
  readonly #follows: Follows;
  #fillers: number[] = [];

  constructor({ now, use }: Ground) {
    this.#now = now;
    this.#members = use(Members);
    this.#info = use(ChamberInfo);
    this.#follows = use(Follows);
    this.#place();
  }

  showFeatured(oneCikanSerit: boolean) {
    this.#info.change('mobil', { oneCikanSerit });
  }

  order(orders: { premiumSira?: PremiumSira; digerSira?: DigerSira }) {
    this.#info.change('paketOzet', orders);
    this.followPlaces();
  }

  givePlaces(on: boolean) {
    this.placesByServer = on;
    this.#place();
  }

  /** The places follow the day, the followers and the members. */
  followPlaces() {
    if (this.placesByServer) this.#place();
  }

  /** So many shops: the first of the demo's, or all of them and made-up ones. Without a number, the demo's own. */
  resize(size?: number) {
    const members = this.#members;
    for (const id of this.#fillers) members.jewelers.remove(id);
    members.listLimit = size === undefined ? undefined : Math.min(LARGEST, Math.max(0, Math.floor(size)));
    const missing = (members.listLimit ?? 0) - members.publicJewelers().length;
    this.#fillers = Array.from({ length: missing }, (_, i) => members.jewelers.add(fillerJeweler(i + 1)).id);
    this.followPlaces();
    members.publishDirectory();
  }

  reset() {
    this.givePlaces(true);
    this.showFeatured(true);
    this.order({ premiumSira: 'sabit', digerSira: 'alfabetik' });
    this.resize();
  }

  /** The followers that count for a shop's place. */
  followersOf({ id, takipSiraDisi }: JewelerRecord): number {
    return takipSiraDisi ? 0 : (this.#follows.counts[id] ?? 0);
  }

  /** Today's places by id, under the orders in force or under `orders`. */
  places(orders: object = {}): Map<string, number> {
    const listed = this.#members.listed();
    const items = listed.map((jeweler) => {
      const { id, name, sortOrder } = jeweler;
      return { id, name, sortOrder, paket: this.#members.tierOf(jeweler) };
    });
    const takipciSira = Object.fromEntries(listed.map((jeweler) => [jeweler.id, this.followersOf(jeweler)]));
    return rehberSiralari(items, this.#now(), { ...this.#info.get('paketOzet'), ...orders, takipciSira });
  }

  /** Call after the admin has changed a member or the packages. */
  publish() {
    this.followPlaces();
    this.#members.publishDirectory();
    this.#info.change('paketOzet', this.#members.packageLimits);
  }

  #place() {
    const places = this.placesByServer ? this.places() : new Map<string, number>();
    const placeOf = (id: number) => places.get(String(id)) ?? null;
    const moved = this.#members.jewelers.filter(({ id, rehberSira }) => rehberSira !== placeOf(id));
    for (const jeweler of moved) jeweler.rehberSira = placeOf(jeweler.id);
    if (moved.length > 0) this.#members.publishDirectory();
  }
}
