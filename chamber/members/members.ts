import { type PaketAyari, type Sinir, VARSAYILAN } from '@/core/members/packages';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { demoJewelers } from './demo';
import { publicProducts } from './products';
import type { JewelerRecord } from './record';
import { publicJeweler } from './views';

/** The chamber's members, and the directory that it makes of them. */
export class Members {
  readonly jewelers: Table<JewelerRecord>;
  packageLimits: PaketAyari = VARSAYILAN;
  /** The directory ends after so many shops. */
  listLimit: number | undefined;
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    this.jewelers = new Table(demoJewelers(ground.now()));
    this.publishDirectory();
  }

  publicJewelers() {
    return this.jewelers
      .filter((jeweler) => jeweler.active && !jeweler.rehberdeGizli)
      .slice(0, this.listLimit)
      .map((jeweler) => ({
        ...publicJeweler(jeweler),
        products: publicProducts(jeweler, this.showcaseLimit(jeweler)),
      }));
  }

  showcaseLimit({ membership }: JewelerRecord): Sinir {
    return membership === 'yok' ? 0 : this.packageLimits[membership].vitrin;
  }

  /** Call after every change of `jewelers` that customers may see. */
  publishDirectory() {
    this.#ground.documents.set('app/rehber', { jewelers: this.publicJewelers() });
  }
}
