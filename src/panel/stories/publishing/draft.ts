// The story that a jeweler is writing: its checks, its request, and what the form says of tag and quota.

import { esit } from '@/core/base/equal';
import type { FiyatUrunu } from '@/core/feed/types';
import { hikayeHakYazi } from '@/core/members/packages';
import { SMALL_COINS_FIRST } from '@/core/products';
import type { HikayeDugmesi } from '@/core/stories/feed';
import type { KuyumcuHikayeCevabi, YeniHikayeIstegi } from '@/core/stories/lists';
import { formatTL } from '@/core/text/numbers';

export interface Draft {
  /** The picked photo's address on the phone. */
  photo: string | null;
  baslik: string;
  aciklama: string;
  kampanya: string;
  /** In the order in which they were switched on. */
  dugmeler: HikayeDugmesi[];
  /** The tag's product; the three after it are kept while there is none. */
  kod: string | null;
  miktar: string;
  sign: 1 | -1;
  fark: string;
}

/** What a published story takes with it; the sign and the buttons stay. */
export const CLEARED = {
  photo: null,
  baslik: '',
  aciklama: '',
  kampanya: '',
  kod: null,
  miktar: '',
  fark: '',
};
export const NEW_DRAFT: Draft = { ...CLEARED, dugmeler: ['wa', 'ara'], sign: -1 };

export const isEmpty = (draft: Draft): boolean => esit(draft, { ...draft, ...CLEARED });

export const TAG_PRODUCTS = ['22_AYAR', '14_AYAR', '24_AYAR', 'GRAM_24', ...SMALL_COINS_FIRST];

/** A second comma makes it no number. */
const amountOf = ({ miktar }: Draft) => Number(miktar.replace(',', '.'));
const differenceOf = ({ sign, fark }: Draft) => sign * Number(fark);

/** The first thing that stands in the way of sending, as an alert's title and text. */
export function objection(draft: Draft, products: FiyatUrunu[]): [string, string] | null {
  if (!draft.photo) return ['Eksik', 'Bir fotoğraf seç.'];
  if (draft.baslik.trim() === '') return ['Eksik', 'Kısa bir başlık yaz.'];
  if (!draft.kod) return null;
  if (!(amountOf(draft) > 0))
    return ['Miktar eksik', 'Fiyat etiketi için gram ya da adet gir — ya da etiketi kaldır.'];
  const satis = products.find(({ code }) => code === draft.kod)?.satis;
  if (satis && satis + differenceOf(draft) < satis * 0.5)
    return ['Fark çok büyük', 'Birim fiyattan en fazla yarısı kadar indirim yazılabilir.'];
  return null;
}

export function storyRequest(draft: Draft, gorsel: string): YeniHikayeIstegi {
  const fark = differenceOf(draft);
  return {
    baslik: draft.baslik.trim(),
    aciklama: draft.aciklama.trim(),
    gorsel,
    dugmeler: draft.dugmeler,
    etiket: draft.kod ? { kod: draft.kod, miktar: amountOf(draft), ...(fark !== 0 && { fark }) } : null,
    kampanya: draft.kampanya.trim(),
  };
}

/** The product may have left the board. `label` says that its price is not current. */
export function tagEditorTexts(draft: Draft, product: FiyatUrunu | undefined, label: string | null) {
  const [unit, noun] = product?.unit === 'gram' ? ['gram', 'gramı'] : ['adet', 'adedi'];
  const [amount, fark] = [amountOf(draft), differenceOf(draft)];
  const unitPrice = product ? product.satis + fark : 0;
  const total = formatTL(amount * unitPrice);
  const estimate = label ? ` · ≈ ${total} (${label})` : ` · şu an ≈ ${total}`;
  return {
    unit,
    afterAmount: product && amount > 0 ? unit + estimate : unit,
    market: `Fiyat farkı (isteğe bağlı): ${noun} piyasada ${formatTL(product?.satis)}`,
    afterDifference: fark === 0 ? '₺' : `₺ → ${noun} ${formatTL(unitPrice)}`,
  };
}

export const storiesAllowed = ({ acik, premium }: KuyumcuHikayeCevabi) => acik ?? premium === true;

export function quotaTexts(answer: KuyumcuHikayeCevabi, now?: number) {
  const { kalanHak, sinir } = answer;
  const hak = hikayeHakYazi(answer, now);
  const full = kalanHak !== undefined && kalanHak <= 0;
  if (!hak || hak.sinirsiz) return { full, warning: null, line: 'Paylaştığın hikâye 24 saat yayında kalır' };
  if (!full) return { full, warning: null, line: `${hak.metin} · paylaşınca 24 saat yayında` };
  const limit = typeof sinir === 'number' ? ` (24 saatte ${sinir})` : '';
  return { full, warning: `Hikâye hakkın doldu${limit}. ${hak.metin}.`, line: hak.metin };
}
