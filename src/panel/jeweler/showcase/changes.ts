import type { VitrinUrunu } from '@/core/members/showcase';

/** Made again on a list that has it already, it changes nothing: so one sees whether a write without an answer went through. */
export type Change = (products: VitrinUrunu[]) => VitrinUrunu[];

export type Adim = -1 | 1 | 'ust';

/** Beside a neighbour rather than at a place: the list may be another one by the time it is sent. */
export const moveBeside =
  (id: VitrinUrunu['id'], neighbour: VitrinUrunu['id'], step: Adim): Change =>
  (products) => {
    const moved = products.filter((product) => product.id === id);
    const others = products.filter((product) => product.id !== id);
    const place = step === 'ust' ? 0 : others.findIndex((product) => product.id === neighbour);
    if (place < 0) return products;
    others.splice(step === 1 ? place + 1 : place, 0, ...moved);
    return others;
  };

/** `holds`: the product has these values already, perhaps written in another way. */
export const changeOne =
  (id: VitrinUrunu['id'], fields: Partial<VitrinUrunu>, holds: (product: VitrinUrunu) => boolean): Change =>
  (products) =>
    products.map((product) => (product.id === id && !holds(product) ? { ...product, ...fields } : product));
