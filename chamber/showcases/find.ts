import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import type { JewelerRecord } from '../members/record';

/** The shop that a customer's call names in its `:id`. */
export function namedShop({ use, params }: Call): JewelerRecord {
  const jeweler = use(Members).jewelers.get(params.id);
  return jeweler?.active && !jeweler.rehberdeGizli ? jeweler : refuse(404, 'Kuyumcu bulunamadı');
}

export const namedProduct = ({ products }: Pick<JewelerRecord, 'products'>, id: unknown) =>
  products.find((product) => product.id === id || String(product.id) === id) ??
  refuse(404, 'Ürün bulunamadı');
