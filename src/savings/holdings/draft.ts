// The holding editor without its sheet: what it offers, what its fields hold, and what they come to.
import { dayAtNoon, yerelIso } from '@/core/base/calendar';
import type { IdentifiedRecord } from '../ids';
import { digitsOf, kurMaliyetOku, miktarYaz, sayi, tutarOku } from '../numbers';
import {
  DOVIZ_VARLIK,
  dovizVarlikMi,
  EK_AYARLAR,
  kodunAyari,
  type PortfoyKalemi,
  type Urunler,
  varlikFiyati,
} from '../valuation';

export type Sekme = 'altin' | 'doviz';

export interface VarlikTaslagi {
  /** The holding that is being edited; null while one is being added. */
  kalem: PortfoyKalemi | null;
  sekme: Sekme;
  code: string | null;
  miktar: string;
  maliyet: string;
  tarih: string;
}

export function secenekler(sekme: Sekme, products: Urunler): { code: string; name: string }[] {
  if (sekme === 'doviz') return DOVIZ_VARLIK.map(({ kod, ad }) => ({ code: kod, name: ad }));
  const choices = products.map(({ code, name }) => ({ code, name }));
  for (const { kod, ad, ayar } of EK_AYARLAR) {
    if (choices.some(({ code }) => code === kod)) continue;
    const ayarlar = choices.map(({ code }) => kodunAyari(code));
    const lower = ayarlar.findIndex((other) => other !== undefined && other < ayar);
    const last = ayarlar.findLastIndex((other) => other !== undefined);
    const place = lower >= 0 ? lower : last >= 0 ? last + 1 : choices.length;
    choices.splice(place, 0, { code: kod, name: ad });
  }
  return choices;
}

const sekmesi = (code: string): Sekme => (dovizVarlikMi(code) ? 'doviz' : 'altin');

const varsayilan = (sekme: Sekme, products: Urunler) =>
  (sekme === 'doviz' ? DOVIZ_VARLIK[0]?.kod : products[0]?.code) ?? null;

export function taslakAc(kalem: PortfoyKalemi | null, sekme: Sekme, products: Urunler): VarlikTaslagi {
  if (!kalem) return { kalem, sekme, code: varsayilan(sekme, products), miktar: '', maliyet: '', tarih: '' };
  const { code, miktar, maliyet, tarih = '' } = kalem;
  return {
    kalem,
    sekme: sekmesi(code),
    code,
    miktar: miktarYaz(miktar),
    maliyet: maliyet === null ? '' : miktarYaz(maliyet),
    // What is no day stands there as it is, to be corrected or emptied.
    tarih: dayAtNoon(tarih) ? tarih.split('-').reverse().join('.') : tarih,
  };
}

export const sekmeDegistir = (draft: VarlikTaslagi, sekme: Sekme, products: Urunler): VarlikTaslagi => ({
  ...draft,
  sekme,
  code: draft.code !== null && sekmesi(draft.code) === sekme ? draft.code : varsayilan(sekme, products),
});

export function tarihBicimle(text: string): string {
  const digits = digitsOf(text, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('.');
}

/** The start of a day written DD.MM.YYYY; null when there is no such day. */
export function tarihCoz(text: string): Date | null {
  const [, gun = '', ay = '', yil = ''] = /^(\d{1,2})\.(\d{1,2})\.(\d{4})$/.exec(text.trim()) ?? [];
  const date = dayAtNoon(`${yil}-${ay.padStart(2, '0')}-${gun.padStart(2, '0')}`);
  date?.setHours(0);
  return date;
}

/** Name and unit of the chosen product: the board's, or else those that the holding was entered with. */
export function adVeBirim(
  { code, kalem }: VarlikTaslagi,
  products: Urunler,
): { ad?: string; birim?: string } {
  const source =
    (code !== null && varlikFiyati(code, products, null)) || (kalem?.code === code ? kalem : null);
  return { ad: source?.ad, birim: source?.birim };
}

type KalemAlanlari = Omit<PortfoyKalemi, 'id'>;

export function taslakCoz(
  draft: VarlikTaslagi,
  products: Urunler,
  now: number,
): { fields: KalemAlanlari } | { refusal: [title: string, message: string] } {
  const { code } = draft;
  const miktar = sayi(draft.miktar);
  if (code === null || miktar <= 0) return { refusal: ['Eksik bilgi', 'Ürün seç ve miktar gir.'] };
  const maliyetOku = dovizVarlikMi(code) ? kurMaliyetOku : tutarOku;
  const maliyet = draft.maliyet.trim() ? maliyetOku(draft.maliyet) : null;
  let tarih = draft.kalem ? undefined : yerelIso(now);
  if (draft.tarih.trim()) {
    const date = tarihCoz(draft.tarih);
    if (!date) return { refusal: ['Tarih hatalı', 'Tarihi GG.AA.YYYY biçiminde gir ya da boş bırak.'] };
    if (date.getTime() > now) return { refusal: ['Tarih ileride', 'Alım tarihi bugünden sonra olamaz.'] };
    tarih = yerelIso(date);
  }
  return { fields: { code, miktar, maliyet, tarih, ...adVeBirim(draft, products) } };
}

/** Changes the record of that id in its place, or adds one. Unknown fields stay; an undefined one is not stored. */
export const kalemYaz = (
  records: readonly IdentifiedRecord[],
  id: string,
  fields: KalemAlanlari,
): IdentifiedRecord[] =>
  records.some((record) => record.id === id)
    ? records.map((record) => (record.id === id ? { ...record, ...fields } : record))
    : [...records, { id, ...fields }];
