import type { Ground } from '../base/ground';
import { Members } from '../members/members';
import type { ProductRecord } from '../members/record';
import { pictureUrl } from '../pictures/pictures';
import { SHOWCASES, WITH_LOGO } from './demo';

/** The members' shop windows. The products themselves lie in each member's record. */
export class Showcases {
  /** Likes are answered as repeats and not counted. A like names no phone, so only this switch can make one. */
  deduped = false;
  readonly #members: Members;
  #lastId = 0;

  constructor({ use, address }: Ground) {
    this.#members = use(Members);
    for (const jeweler of this.#members.jewelers.all()) {
      if (WITH_LOGO.includes(jeweler.id)) jeweler.logo = pictureUrl(address, `logo-${jeweler.id}.png`);
      jeweler.products = (SHOWCASES[jeweler.id] ?? []).map(({ photos, ...fields }) =>
        this.newProduct({ ...fields, images: photos.map((name) => pictureUrl(address, `urun-${name}.jpg`)) }),
      );
    }
    this.#members.publishDirectory();
  }

  /** Its id is new among all shops: a phone keeps its likes in one map. */
  newProduct(fields: Partial<Omit<ProductRecord, 'id'>> & { name: string }): ProductRecord {
    return {
      price: '',
      description: '',
      gram: null,
      baseCode: null,
      iscilik: 0,
      iscilikTip: 'tl',
      images: [],
      active: true,
      likes: 0,
      ...fields,
      id: ++this.#lastId,
    };
  }

  like(product: ProductRecord, delta: 1 | -1) {
    if (this.deduped) return { likes: product.likes, deduped: true };
    product.likes = Math.max(0, product.likes + delta);
    this.#members.publishDirectory();
    return { likes: product.likes };
  }
}
