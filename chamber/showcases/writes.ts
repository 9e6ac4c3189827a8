// A jeweler's changes to the shop's own showcase.
import { finiteNumber, type PlainRecord } from '@/core/base/readers';
import { uygulananSayi } from '@/core/members/packages';
import { URUN_FOTO_EN_COK } from '@/core/members/showcase';
import { permittedCaller } from '../accounts/callers';
import type { Call, Handler, Routes } from '../http/call';
import { Repeats } from '../http/repeats';
import { refuse } from '../http/reply';
import { Members } from '../members/members';
import type { JewelerRecord, ProductRecord } from '../members/record';
import { Pictures } from '../pictures/pictures';
import { text } from '../shops/changes';
import { namedProduct } from './find';
import { Showcases } from './showcases';

function photos(call: Call, images: unknown): string[] {
  if (!Array.isArray(images) || images.length > URUN_FOTO_EN_COK)
    refuse(400, `Bir üründe en çok ${URUN_FOTO_EN_COK} fotoğraf olabilir`);
  const known = (url: unknown) => typeof url === 'string' && call.use(Pictures).holds(url);
  return images.every(known) ? images : refuse(400, 'Önce fotoğrafı yükle');
}

const weight = (gram: unknown) => {
  const value = finiteNumber(gram);
  return gram === null || (value !== null && value > 0) ? value : refuse(400, 'Gram geçersiz');
};

/** The fields that were sent, all checked. */
function productFields(call: Call, body: PlainRecord): Partial<ProductRecord> {
  const { name, price, description, gram, baseCode, iscilik, iscilikTip, images, active } = body;
  const fields: Partial<ProductRecord> = {};
  if (name !== undefined) fields.name = text(name, 'Ürün adı', 120).trim() || refuse(400, 'Ürün adı gerekli');
  if (price !== undefined) fields.price = text(price, 'Fiyat notu', 120).trim();
  if (description !== undefined) fields.description = text(description, 'Açıklama', 1000).trim();
  if (gram !== undefined) fields.gram = weight(gram);
  if (baseCode !== undefined)
    fields.baseCode = baseCode === null ? null : text(baseCode, 'Baz ürün', 40) || null;
  if (iscilik !== undefined) fields.iscilik = finiteNumber(iscilik) ?? refuse(400, 'İşçilik geçersiz');
  if (iscilikTip !== undefined)
    fields.iscilikTip =
      iscilikTip === 'tl' || iscilikTip === 'yuzde' ? iscilikTip : refuse(400, 'İşçilik geçersiz');
  if (images !== undefined) fields.images = photos(call, images);
  if (active !== undefined)
    fields.active = typeof active === 'boolean' ? active : refuse(400, 'Yayın durumu geçersiz');
  return fields;
}

const write =
  (change: (call: Call, jeweler: JewelerRecord, body: PlainRecord) => void): Handler =>
  async (call) => {
    const { jeweler } = permittedCaller(call, 'vitrin');
    // Read first: nothing may come between the look at the limit and the change.
    const body = call.method === 'DELETE' ? {} : await call.json();
    if (call.use(Members).showcaseLimit(jeweler) === 0) refuse(403, 'Vitrin paketinde yok');
    change(call, jeweler, body);
    call.use(Members).publishDirectory();
  };

export const productWrites: Routes = {
  'POST /api/jeweler/products': write((call, jeweler, body) =>
    call.use(Repeats).once(call, [call.token, body], () => {
      const limit = uygulananSayi(call.use(Members).showcaseLimit(jeweler), 'vitrin');
      if (jeweler.products.length >= limit) refuse(409, `Vitrin sınırına ulaştın (${limit} ürün).`);
      const fields = productFields(call, body);
      const name = fields.name ?? refuse(400, 'Ürün adı gerekli');
      jeweler.products.push(call.use(Showcases).newProduct({ ...fields, name }));
    }),
  ),

  'PUT /api/jeweler/products/sira': write((_, jeweler, { sira }) => {
    if (!Array.isArray(sira)) refuse(400, 'Sıra geçersiz');
    // An id that is gone is passed over, and a product that the list misses comes last.
    const ids = sira.map(String);
    const place = ({ id }: ProductRecord) => ids.indexOf(String(id)) + 1 || ids.length + 1;
    jeweler.products.sort((a, b) => place(a) - place(b));
  }),

  'PUT /api/jeweler/products/:id': write((call, jeweler, body) => {
    Object.assign(namedProduct(jeweler, call.params.id), productFields(call, body));
  }),

  'DELETE /api/jeweler/products/:id': write((call, { products }) => {
    products.splice(products.indexOf(namedProduct({ products }, call.params.id)), 1);
  }),
};
