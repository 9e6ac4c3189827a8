import { urunFotolari } from '@/core/members/showcase';
import type { RehberKuyumcusu } from '@/core/members/types';

const EN_COK_FOTO = 8;

export interface Slayt {
  anahtar: string;
  shop: RehberKuyumcusu;
  /** Null for a shop without photos. */
  foto: string | null;
}

export function karistir<T>(list: readonly T[]): T[] {
  const copy = [...list];
  for (let i = copy.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [copy[i], copy[j]] = [copy[j] as T, copy[i] as T];
  }
  return copy;
}

/** Each product's cover. */
const resimler = ({ products }: RehberKuyumcusu) => (products ?? []).map((urun) => urunFotolari(urun)[0]);

/** A new shuffle at every call, in which every shop is shown once before any is shown again. */
export function slaytKur(shops: readonly RehberKuyumcusu[]): Slayt[] {
  const hands = karistir(shops).map((shop) => {
    const fotolar = karistir(resimler(shop).filter((foto): foto is string => !!foto));
    return { shop, fotolar: fotolar.length > 0 ? fotolar : [null] };
  });
  const slides: Slayt[] = [];
  for (let pass = 0; pass < EN_COK_FOTO; pass++)
    for (const { shop, fotolar } of hands) {
      const foto = fotolar[pass];
      if (foto !== undefined) slides.push({ anahtar: `${shop.id}-${pass}`, shop, foto });
    }
  return slides;
}

/** All that slides show of these shops. A like changes the shops but not this, and so reshuffles nothing. */
export const contentKey = (shops: readonly RehberKuyumcusu[]): string =>
  shops
    .map((shop) =>
      [shop.id, shop.name, shop.tier, shop.tel, shop.whatsapp, shop.logo, ...resimler(shop)].join('|'),
    )
    .join('\n');
