// How a live currency is published: the provider's rate, plus a spread for each side, rounded to a step.
// A side that is no finite number is unknown, and passes every rule unchanged.
import { finiteNumber, positiveNumber } from '@/core/base/readers';
import { binde as round3 } from '@/core/bill/amounts';
import { sayiYaz } from '@/core/text/numbers';
import { trKucuk } from '@/core/text/turkish';
import type { DovizKuru } from './currencies';
import { kurYaz } from './format';

export { round3 };
export type KurCifti = DovizKuru;
export type KurYaDaYok = KurCifti | null | undefined;
export type Taraf = keyof KurCifti;

export const TARAFLAR: readonly Taraf[] = ['alis', 'satis'];
export const TARAF_ADLARI = { alis: 'Alış', satis: 'Satış' } as const;
/** The cap of a spread, and how far a published side may lie from the provider's. */
export const DOVIZ_FARK_ORAN = 0.05;
/** The cap, in lira, while the provider's side is unknown. */
const SABIT_TAVAN = 2.5;
export const DOVIZ_YUVARLA_ADIMLARI: readonly number[] = [0, 0.01, 0.05, 0.1];
export const TOLERANCE = 1e-9;

export const ikiTarafli = (kur: KurCifti) => Number.isFinite(kur.alis) && Number.isFinite(kur.satis);

export const farkVar = (fark: KurYaDaYok): boolean => !!(fark?.alis || fark?.satis);

export const ayniKur = (a: KurYaDaYok, b: KurYaDaYok): boolean =>
  a === b || (!!a && !!b && a.alis === b.alis && a.satis === b.satis);

/** "43,120 / 43,200" */
export const ciftYaz = (kur: Partial<KurCifti>): string => `${kurYaz(kur.alis)} / ${kurYaz(kur.satis)}`;

export function adimNormal(x: unknown): number {
  const number = finiteNumber(x) ?? 0;
  return DOVIZ_YUVARLA_ADIMLARI.find((adim) => Math.abs(adim - number) <= TOLERANCE) ?? 0;
}

export const adimYazi = (adim: number): string => (adim > 0 ? sayiYaz(adim, { enAz: 2 }) : 'Yok');

export const farkUygula = (deger: number, fark: number): number => (fark ? round3(deger + fark) : deger);

export function farkliKur(kur: KurCifti, fark: KurCifti): KurCifti {
  const result = { ...kur };
  for (const taraf of TARAFLAR)
    if (Number.isFinite(kur[taraf])) result[taraf] = farkUygula(kur[taraf], fark[taraf]);
  return result;
}

const alisSifirAlti = ({ alis }: KurCifti) => Number.isFinite(alis) && alis <= 0;
const ters = (kur: KurCifti) => ikiTarafli(kur) && kur.alis >= kur.satis;

export const kurGecerli = (kur: KurCifti): boolean => !alisSifirAlti(kur) && !ters(kur);

function bantDisi(ham: number | undefined, deger: number): boolean {
  const piyasa = positiveNumber(ham);
  return (
    piyasa !== null &&
    Number.isFinite(deger) &&
    Math.abs(deger - piyasa) > piyasa * DOVIZ_FARK_ORAN + TOLERANCE
  );
}

export const kurBantta = (ham: KurYaDaYok, kur: KurCifti): boolean =>
  !TARAFLAR.some((taraf) => bantDisi(ham?.[taraf], kur[taraf]));

/** Works on whole thousandths: dividing a rate by its step misses the halves. */
function yuvarlaIc(kur: KurCifti, adim: number, ham: KurYaDaYok): { kur: KurCifti; itildi: boolean } {
  const step = Math.round(adim * 1000);
  if (!(step > 0) || !kurGecerli(kur)) return { kur, itildi: false };
  const rounded = { ...kur };
  for (const taraf of TARAFLAR) {
    if (!Number.isFinite(kur[taraf])) continue;
    const steps = Math.round(kur[taraf] * 1000) / step;
    const byRule = (rule: (x: number) => number) => round3((rule(steps) * step) / 1000);
    const nearest = byRule(Math.round);
    const piyasa = ham?.[taraf] ?? Number.NaN;
    rounded[taraf] = bantDisi(piyasa, nearest) ? byRule(nearest > piyasa ? Math.floor : Math.ceil) : nearest;
  }
  const itildi = ters(rounded);
  if (itildi) rounded.satis = round3(rounded.alis + step / 1000);
  return kurGecerli(rounded) && kurBantta(ham, rounded) ? { kur: rounded, itildi } : { kur, itildi: false };
}

export const kurYuvarla = (kur: KurCifti, adim: number, ham?: KurYaDaYok): KurCifti =>
  yuvarlaIc(kur, adim, ham).kur;

/** A spread that would turn the rate over or leave the band is suspended whole, never clipped. */
export function yayinKuru(ham: KurCifti, fark: KurYaDaYok, adim: number) {
  const counts = fark && TARAFLAR.some((taraf) => fark[taraf] && Number.isFinite(ham[taraf]));
  const farkli = counts ? farkliKur(ham, fark) : null;
  const farkUygulandi = farkli !== null && kurGecerli(farkli) && kurBantta(ham, farkli);
  const { kur, itildi } = yuvarlaIc(farkUygulandi ? farkli : ham, adim, ham);
  return { kur, farkUygulandi, farkAskida: farkli !== null && !farkUygulandi, satisItildi: itildi };
}

/** Why a spread can't be saved. `strict` refuses what can't be checked against the market. */
export function farkSiniri(
  ham: KurYaDaYok,
  fark: KurCifti,
  strict = false,
): { mesaj: string; taraflar: Taraf[] } | null {
  for (const taraf of TARAFLAR) {
    if (!fark[taraf]) continue;
    const ad = TARAF_ADLARI[taraf];
    const piyasa = positiveNumber(ham?.[taraf]);
    if (piyasa === null && strict) {
      const mesaj = `Piyasa fiyatı şu an alınamıyor: %5 sınırı denetlenemediği için ${trKucuk(ad)} farkı piyasa verisi gelince değiştirilebilir.`;
      return { mesaj, taraflar: [taraf] };
    }
    const tavan = (piyasa === null ? SABIT_TAVAN : piyasa * DOVIZ_FARK_ORAN) + TOLERANCE;
    if (Math.abs(fark[taraf]) > tavan) {
      const tutar = kurYaz(Math.floor(tavan * 1000) / 1000);
      const mesaj = `${ad} farkı en fazla ±${tutar} ₺ olabilir${piyasa === null ? '' : " (fiyatın %5'i)"}.`;
      return { mesaj, taraflar: [taraf] };
    }
  }
  if (!ham || !farkVar(fark)) return null;
  const kur = farkliKur(ham, fark);
  if (alisSifirAlti(kur)) return { mesaj: 'Alış sıfırın altına düşüyor.', taraflar: ['alis'] };
  if (ters(kur)) return { mesaj: 'Alış, satışa eşit ya da ondan yüksek olamaz.', taraflar: [...TARAFLAR] };
  return null;
}

/** The gap between buy and sell is narrower than the step, so that both could be rounded to one figure. */
export function aralikSorunu(ham: KurYaDaYok, fark: KurCifti, adim: number, duzenlendi: boolean) {
  if (!(adim > 0) || !duzenlendi || !ham || !ikiTarafli(ham)) return null;
  const kur = [farkliKur(ham, fark), ham].find(kurGecerli);
  if (!kur) return null;
  const aralik = round3(kur.satis - kur.alis);
  if (aralik + TOLERANCE >= adim) return null;
  const eksik = kurYaz(round3(adim - aralik));
  const mesaj = `Piyasa aralığı (${kurYaz(aralik)} ₺) seçilen yuvarlama adımından (${adimYazi(adim)} ₺) dar — kur oynadıkça alış ile satış aynı rakama yuvarlanabilir. Daha küçük bir adım seçin ya da farkla aralığı en az ${adimYazi(adim)} ₺'ye açın (${eksik} ₺ daha; ör. alış −${eksik}).`;
  return { aralik, mesaj };
}
