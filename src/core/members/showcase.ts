// A jeweler's showcase products, as the directory and the jeweler's own list carry them.
import { filledText, type PlainRecord, readFlag, readId, readRecords, sayiOku } from '@/core/base/readers';
import { COINS } from '@/core/products';
import { sayiYaz } from '@/core/text/numbers';
import { duzAd } from '@/core/text/server-text';

export const URUN_FOTO_EN_COK = 3;

export interface VitrinUrunu {
  /** A number by the server's word. It goes back as it came; maps are keyed by its text. */
  id: number | string;
  name: string;
  /** The jeweler's own price text, for a product without a live price. */
  price?: string;
  description?: string;
  gram?: number | null;
  /** The board product whose sell price the live price is made from. */
  baseCode?: string | null;
  iscilik?: number;
  /** Lira per gram unless it says "yuzde". */
  iscilikTip?: 'tl' | 'yuzde';
  /** The first is the cover. */
  images?: string[];
  image?: string;
  likes?: number;
  /** False: hidden by the jeweler. */
  active?: boolean;
  /** False: not published by the server. */
  yayinda?: boolean;
}

function urunOku(record: PlainRecord): VitrinUrunu[] {
  const id = readId(record.id);
  if (id === null) return [];
  const gram = sayiOku(record.gram);
  const likes = sayiOku(record.likes);
  const fields = {
    price: duzAd(record.price),
    description: duzAd(record.description),
    gram: gram !== null && gram > 0 ? gram : null,
    baseCode: filledText(record.baseCode),
    iscilik: sayiOku(record.iscilik),
    iscilikTip: record.iscilikTip === 'yuzde' || record.iscilikTip === 'tl' ? record.iscilikTip : null,
    images: Array.isArray(record.images) ? record.images.filter(filledText) : null,
    image: filledText(record.image),
    likes: likes === null ? null : Math.max(0, Math.trunc(likes)),
    active: readFlag(record.active),
    yayinda: readFlag(record.yayinda),
  };
  const readable = Object.entries(fields).filter(([, value]) => value !== null);
  return [{ id, name: duzAd(record.name) ?? '', ...Object.fromEntries(readable) }];
}

/** The products of a server list, in its order. A field that is empty or odd is left out, and so is a product without an id. */
export const vitrinUrunleriOku = (list: unknown): VitrinUrunu[] => (readRecords(list) ?? []).flatMap(urunOku);

/** Whether customers see a product: neither hidden by its jeweler nor held back by the server. */
export const yayindaMi = ({ active, yayinda }: Pick<VitrinUrunu, 'active' | 'yayinda'>): boolean =>
  active !== false && yayinda !== false;

/** The photos of a product, its cover first. Older records have a single one. */
export const urunFotolari = ({ images, image }: Pick<VitrinUrunu, 'images' | 'image'>): string[] =>
  (images?.length ? images : [image]).filter((address): address is string => !!address);

/** A coin's price is that of a piece: with one as the base, what stands in `gram` counts pieces. */
export const taneylaMi = (baseCode: string | null | undefined): boolean =>
  COINS.some((code) => code === baseCode);

/** "8,5 gr" or "1 adet"; "" for a product without either. */
export const miktarYazisi = ({ gram, baseCode }: Pick<VitrinUrunu, 'gram' | 'baseCode'>): string =>
  gram ? `${sayiYaz(gram, { enCok: 6, binlik: false })} ${taneylaMi(baseCode) ? 'adet' : 'gr'}` : '';
