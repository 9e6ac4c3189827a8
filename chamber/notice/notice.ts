import type { Ground } from '../base/ground';

/** The notice strip above the prices. */
export class Notice {
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
    this.bildiri('Yarın çarşı içi yol çalışması nedeniyle dükkânlara Saathane girişinden ulaşılabilir.');
  }

  /** Null takes it away. */
  bildiri(metin: string | null, tur: 'bilgi' | 'uyari' = 'bilgi') {
    this.#ground.documents.set('app/bildiri', { acik: metin !== null, metin: metin ?? '', tur });
  }
}
