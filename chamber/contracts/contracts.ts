import { DAY_MS } from '@/core/base/clock';
import type { Paket } from '@/core/members/packages';
import type { Ground } from '../base/ground';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';
import { ARTICLES, FIRM } from './articles';

export type ContractText = ReturnType<Contracts['textFor']>;

export interface Approval {
  jewelerId: number;
  at: string;
  ip: string;
  /** As it stood then, with its version, package and fee. */
  text: ContractText;
}

const FIRST_VERSION = 3;
/** The demo shop whose owner has not logged in yet, and the one whose package a switch changes. */
const [NEWCOMER, UPGRADED] = [9, 5];
/** The demo shop that has approved only the version before. */
const BEHIND = 10;

/** The membership contract, and who has approved what. */
export class Contracts {
  version = FIRST_VERSION;
  /** By the year; null where none is set. */
  listPrices: Record<Paket, number | null> = { standart: 6000, premium: 15_000 };
  kdvDahil = true;
  /** In percent, by shop. */
  readonly discounts = new Map([[1, 20]]);
  readonly withoutFee = new Set([2]);
  /** Oldest first. None is ever replaced. */
  readonly approvals: Approval[] = [];
  /** So many of the first approvals are taken for lost. */
  mislaid = 0;
  upgraded = false;
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    for (const jeweler of ground.use(Members).jewelers.all())
      if (jeweler.membership !== 'yok' && !jeweler.rehberdeGizli && jeweler.id !== NEWCOMER)
        this.approve(jeweler, '127.0.0.1', ground.now() - 200 * DAY_MS);
    const behind = this.latest(BEHIND);
    if (behind) behind.text.surum -= 1;
  }

  textFor({ id, name, membership }: JewelerRecord) {
    const paket: Paket = membership === 'premium' ? 'premium' : 'standart';
    const listeFiyat = this.withoutFee.has(id) ? null : this.listPrices[paket];
    const indirim = this.discounts.get(id) ?? 0;
    return {
      uyeAd: name,
      surum: this.version,
      ek: {
        paket,
        listeFiyat,
        listeFiyatTanimsiz: listeFiyat === null,
        indirim,
        bedel: listeFiyat === null ? null : Math.round((listeFiyat * (100 - indirim)) / 100),
        bedelTanimsiz: listeFiyat === null,
        kdvDahil: this.kdvDahil,
        odeme: 'Yıllık peşin, havale ya da EFT ile',
        fiyatKilidi: 'Bedel, üyelik yılı boyunca değişmez',
      },
      maddeler: ARTICLES,
      firmaUnvan: FIRM,
    };
  }

  approve(jeweler: JewelerRecord, ip: string, now = this.#ground.now()) {
    this.approvals.push({
      jewelerId: jeweler.id,
      at: new Date(now).toISOString(),
      ip,
      text: this.textFor(jeweler),
    });
  }

  latest(jewelerId: number): Approval | undefined {
    return this.approvals.slice(this.mislaid).findLast((approval) => approval.jewelerId === jewelerId);
  }

  /** Whether the approval on record still holds, and why not. A management account needs none. */
  standing(jeweler: JewelerRecord): { sozlesmeGuncel: boolean; sozlesmeNeden?: 'paket' | 'surum' | 'yok' } {
    if (jeweler.rehberdeGizli) return { sozlesmeGuncel: true };
    const approved = this.latest(jeweler.id)?.text;
    if (!approved) return { sozlesmeGuncel: false, sozlesmeNeden: 'yok' };
    if (approved.ek.paket !== this.textFor(jeweler).ek.paket)
      return { sozlesmeGuncel: false, sozlesmeNeden: 'paket' };
    return approved.surum < this.version
      ? { sozlesmeGuncel: false, sozlesmeNeden: 'surum' }
      : { sozlesmeGuncel: true };
  }

  newVersion() {
    this.version = Math.max(this.version, ...this.approvals.map(({ text }) => text.surum)) + 1;
  }

  /** Makes a standard demo shop premium, or takes that back. */
  upgrade(on: boolean) {
    const members = this.#ground.use(Members);
    const jeweler = members.jewelers.get(UPGRADED);
    if (!jeweler || on === this.upgraded) return;
    this.upgraded = on;
    jeweler.membership = on ? 'premium' : 'standart';
    members.publishDirectory();
  }

  reset() {
    this.version = FIRST_VERSION;
    this.mislaid = 0;
    this.upgrade(false);
  }
}
