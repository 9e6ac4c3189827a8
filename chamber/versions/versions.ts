import type { Ground } from '../base/ground';

/** The app's version gate. */
export class Versions {
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    this.surumAyari();
  }

  /** What is asked of installed versions; nothing, when nothing is given. */
  surumAyari({ minVersion = '', latestVersion = '', guncellemeNotu = '' } = {}) {
    this.#ground.documents.set('app/config', { minVersion, latestVersion, guncellemeNotu });
  }
}
