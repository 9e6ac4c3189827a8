import { type Sinir, TAVAN } from '@/core/members/packages';
import type { JewelerRecord, ProductRecord } from './record';

// Who sees which of a shop's products. `sinir` is what its package allows.

const limitOf = (sinir: Sinir) => (sinir === 'sinirsiz' ? TAVAN.vitrin : sinir);

/** A hidden product takes up no place. */
const published = ({ products }: JewelerRecord, sinir: Sinir) =>
  products.filter(({ active }) => active).slice(0, limitOf(sinir));

const shown = (product: ProductRecord) => ({
  id: product.id,
  name: product.name,
  price: product.price,
  description: product.description,
  gram: product.gram,
  baseCode: product.baseCode,
  iscilik: product.iscilik,
  iscilikTip: product.iscilikTip,
  images: [...product.images],
  image: product.images[0],
  likes: product.likes,
});

export const publicProducts = (jeweler: JewelerRecord, sinir: Sinir) => published(jeweler, sinir).map(shown);

/** The whole list, for the shop itself. */
export function ownShowcase(jeweler: JewelerRecord, sinir: Sinir) {
  const live = new Set(published(jeweler, sinir));
  return {
    products: jeweler.products.map((product) => ({
      ...shown(product),
      active: product.active,
      // A closed showcase is still its owner's to preview.
      yayinda: sinir === 0 ? undefined : live.has(product),
    })),
    limit: limitOf(sinir),
    acik: sinir !== 0,
    sinir,
    sinirsiz: sinir === 'sinirsiz',
  };
}
