// A product as it is typed, and the body that is sent for it.
import { esit } from '@/core/base/equal';
import { urunFotolari, type VitrinUrunu } from '@/core/members/showcase';

export interface UrunFormu {
  /** Null for a new product. */
  id: VitrinUrunu['id'] | null;
  name: string;
  price: string;
  description: string;
  /** Addresses on the server, or files on the phone. */
  images: string[];
  gram: string;
  baseCode: string | null;
  iscilik: string;
  iscilikTip: 'tl' | 'yuzde';
}

export function urunFormu(urun: VitrinUrunu | null): UrunFormu {
  const iscilikTip = urun?.iscilikTip ?? 'tl';
  const iscilik = String(urun?.iscilik || '');
  return {
    id: urun?.id ?? null,
    name: urun?.name ?? '',
    price: urun?.price ?? '',
    description: urun?.description ?? '',
    images: urun ? urunFotolari(urun) : [],
    gram: String(urun?.gram || ''),
    baseCode: urun?.baseCode ?? null,
    // With a point, 1.125 lira would be read back as a thousand and more.
    iscilik: iscilikTip === 'tl' ? iscilik.replace('.', ',') : iscilik,
    iscilikTip,
  };
}

/** What the user has changed of a form. The workmanship and its unit are one thing: 10 % is no 10 lira. */
export function changedFields(start: UrunFormu, form: UrunFormu): (keyof UrunFormu)[] {
  const keys = (Object.keys(form) as (keyof UrunFormu)[]).filter((key) => !esit(form[key], start[key]));
  return keys.some((key) => key.startsWith('iscilik')) ? [...keys, 'iscilik', 'iscilikTip'] : keys;
}

/** "%10", "₺250" and "− 100" begin with a number, too: so a jeweler writes them. */
const withoutMarks = (text: string) =>
  text.replace(/^[\s%₺]*([-−–+]?)[\s%₺]*/, (_, sign) => (sign && sign !== '+' ? '-' : ''));

function leadingNumber(text: string): number {
  const number = Number.parseFloat(text.replace(',', '.'));
  return Number.isFinite(number) ? number || 0 : 0;
}

/** In lira, points or blanks that group digits in threes are thousands marks. */
const withoutThousands = (text: string) =>
  text.replace(/^-?[1-9]\d{0,2}([.\s]\d{3})+(?!\d)/, (grouped) => grouped.replace(/[.\s]/g, ''));

/** The form's own price line and the save both read the numbers here. */
export function urunGovdesi(form: UrunFormu) {
  const gram = leadingNumber(form.gram);
  const iscilik = withoutMarks(form.iscilik);
  const iscilikTip = form.iscilik.includes('%') ? 'yuzde' : form.iscilikTip;
  return {
    name: form.name.trim(),
    price: form.price.trim(),
    description: form.description.trim(),
    gram: gram > 0 ? gram : null,
    baseCode: form.baseCode,
    iscilik: leadingNumber(iscilikTip === 'tl' ? withoutThousands(iscilik) : iscilik),
    iscilikTip,
    images: form.images,
  };
}

export type UrunGovdesi = ReturnType<typeof urunGovdesi>;
