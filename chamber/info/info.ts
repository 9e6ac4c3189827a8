import type { PlainRecord } from '@/core/base/readers';
import { ODA_ADI } from '@/core/settings';
import type { Ground } from '../base/ground';

/** The document `app/oda`. Several subjects own fields of it; each changes and resets its own. */
export class ChamberInfo {
  readonly #ground: Ground;
  readonly #sections: Record<'mobil' | 'paketOzet', PlainRecord> = {
    mobil: { paylasimHerkese: true, oneCikanSerit: true, nisapGram: 80.18 },
    paketOzet: { premiumSira: 'sabit', digerSira: 'alfabetik', takipciSira: {} },
  };

  constructor(ground: Ground) {
    this.#ground = ground;
    this.#publish();
  }

  get(section: 'mobil' | 'paketOzet'): Readonly<PlainRecord> {
    return this.#sections[section];
  }

  /** Publishes these fields beside the others; `undefined` takes one away. */
  change(section: 'mobil' | 'paketOzet', fields: PlainRecord) {
    const entries = Object.entries({ ...this.#sections[section], ...fields });
    this.#sections[section] = Object.fromEntries(entries.filter(([, value]) => value !== undefined));
    this.#publish();
  }

  #publish() {
    this.#ground.documents.set('app/oda', { info: { ad: ODA_ADI, ...this.#sections } });
  }
}
