import {
  EKSTRA_ALANI,
  etkinSinir,
  type PaketAyari,
  type Sinir,
  type SinirAlani,
  VARSAYILAN,
} from '@/core/members/packages';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { demoJewelers } from './demo';
import { publicProducts } from './products';
import type { JewelerRecord } from './record';
import { publicJeweler } from './views';

/** How customers see a premium that has ended. */
const ORDINARY = {
  membership: 'standart',
  featured: false,
  oneCikan: false,
  website: '',
  instagram: '',
} as const;

/** The chamber's members, and the directory that it makes of them. */
export class Members {
  readonly jewelers: Table<JewelerRecord>;
  packageLimits: PaketAyari = VARSAYILAN;
  /** The directory ends after so many shops. */
  listLimit: number | undefined;
  /** No package has a showcase. */
  noShowcase = false;
  /** Answers the panel as a server that knows neither packages nor temporary closures. */
  olderServer = false;
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    this.jewelers = new Table(demoJewelers(ground.now()));
    this.publishDirectory();
  }

  publicJewelers() {
    return this.listed()
      .slice(0, this.listLimit)
      .map((jeweler) => ({
        ...publicJeweler(jeweler),
        ...(this.tierOf(jeweler) !== jeweler.membership && ORDINARY),
        products: publicProducts(jeweler, this.showcaseLimit(jeweler)),
      }));
  }

  /** The package in force. `membership` stays what was sold: a premium that has ended goes on as a standard one. */
  tierOf({ membership, membershipExpiresAt }: JewelerRecord): JewelerRecord['membership'] {
    const ended = membershipExpiresAt !== null && Date.parse(membershipExpiresAt) < this.#ground.now();
    return membership === 'premium' && ended ? 'standart' : membership;
  }

  /** The package's limit with the member's extra, under the limits in force or under `limits`. */
  limitOf(jeweler: JewelerRecord, alan: SinirAlani, limits = this.packageLimits): Sinir {
    const tier = this.tierOf(jeweler);
    return tier === 'yok' ? 0 : etkinSinir(limits[tier][alan], jeweler[EKSTRA_ALANI[alan]], alan);
  }

  showcaseLimit(jeweler: JewelerRecord): Sinir {
    return this.noShowcase ? 0 : this.limitOf(jeweler, 'vitrin');
  }

  /** Those whom the directory shows. */
  listed(): JewelerRecord[] {
    return this.jewelers.filter((jeweler) => jeweler.active && !jeweler.rehberdeGizli);
  }

  /** Call after every change of `jewelers` that customers may see. */
  publishDirectory() {
    this.#ground.documents.set('app/rehber', { jewelers: this.publicJewelers() });
  }
}
