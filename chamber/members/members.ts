import { type PaketAyari, VARSAYILAN } from '@/core/members/packages';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { demoJewelers } from './demo';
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
      .filter((jeweler) => !jeweler.rehberdeGizli)
      .slice(0, this.listLimit)
      .map(publicJeweler);
  }

  /** Call after every change of `jewelers` that customers may see. */
  publishDirectory() {
    this.#ground.documents.set('app/rehber', { jewelers: this.publicJewelers() });
  }
}
