import { type ElleHaritasi, elleHesapNotu } from '@/core/rates/currencies';
import { dovizVarlik, type Kurlar, type Urunler } from './valuation';

/** What a screen calculates with. */
export interface Fiyatlar {
  products: Urunler;
  /** Without the manual rates that have dropped out. */
  kurlar: Kurlar;
  elle: ElleHaritasi;
  /** The rates have not been renewed for a while. */
  eski: boolean;
  /** The moment at which the age of a manual rate is judged. */
  now: number;
}

export const kurNotu = (code: string, { elle, now }: Fiyatlar) =>
  dovizVarlik(code) ? elleHesapNotu(elle, code, now) : null;

/** "Dolar son fiyat · 5 Nis", once for each of these currencies whose manual rate is stale. */
export const adliKurNotlari = (codes: readonly string[], fiyatlar: Fiyatlar): string[] =>
  [...new Set(codes)].flatMap((code) => {
    const not = kurNotu(code, fiyatlar);
    return not ? `${dovizVarlik(code)?.ad} ${not.metin}` : [];
  });
