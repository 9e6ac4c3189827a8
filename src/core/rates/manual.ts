// A rate typed by hand: what is refused, what is asked about, and how its text is read.
import { finiteNumber, positiveNumber } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';
import { trKucuk } from '@/core/text/turkish';
import { kurGirdiMetni, kurYaz } from './format';
import {
  ikiTarafli,
  type KurCifti,
  type KurYaDaYok,
  round3,
  TARAF_ADLARI,
  TARAFLAR,
  type Taraf,
  TOLERANCE,
} from './spreads';

export const ELLE_TAVAN = 1000;
/** Sell over buy. */
export const ELLE_MAKAS_RET = 1.5;
export const ELLE_MAKAS_ONAY = 1.25;
export const CANLI_MAKAS_TAVAN = 1.5;
/** The typed middle over the provider's sell. */
export const ELLE_PIYASA_RET = [0.2, 5] as const;
export const ELLE_PIYASA_ONAY = [0.5, 1.5] as const;
/** A side's move against the manual rate before it. */
export const ELLE_SICRAMA_ONAY = 0.25;

/** A typed side's distance from the one on air. */
const YAYIN_FARKI_ONAY = 0.05;

export interface ElleUyarisi {
  neden: 'makas' | 'piyasa' | 'sicrama';
  oran?: number;
  kat?: number;
  taraf?: Taraf;
}

const katYaz = (kat: number) => sayiYaz(kat, { enAz: 2 });
const yuzde = (oran: number) => `%${sayiYaz(oran * 100, { enAz: 1 })}`;
const outside = (x: number, [low, high]: readonly [number, number]) => x < low || x > high;

function bicimHatasi(kur: KurCifti): string | null {
  const { alis, satis } = kur;
  if (!ikiTarafli(kur)) return 'Alış ve satış sayı olmalı.';
  if (alis <= 0 || satis <= 0) return 'Alış ve satış sıfırdan büyük olmalı.';
  if (alis >= ELLE_TAVAN || satis >= ELLE_TAVAN) return "Kur 1.000 ₺'nin altında olmalı.";
  if ([alis, satis].some((x) => Math.abs(x * 1000 - Math.round(x * 1000)) >= 0.000001))
    return 'Virgülden sonra en çok 3 hane yazılabilir.';
  if (alis >= satis) return 'Alış, satıştan düşük olmalı.';
  if (satis > ELLE_MAKAS_RET * alis + TOLERANCE)
    return `Satış, alışın 1,5 katını aşamaz (şu an ${katYaz(satis / alis)} katı).`;
  return null;
}

/** `ret` blocks a save; what stands in `onay` only wants a second look. */
export function elleDenetle(
  kur: KurCifti,
  onceki: KurYaDaYok,
  ham: KurYaDaYok,
): { ret: string | null; onay: ElleUyarisi[] } {
  const ret = bicimHatasi(kur);
  if (ret) return { ret, onay: [] };
  const onay: ElleUyarisi[] = [];
  if (kur.satis > ELLE_MAKAS_ONAY * kur.alis + TOLERANCE)
    onay.push({ neden: 'makas', oran: kur.satis / kur.alis });
  const piyasa = positiveNumber(ham?.satis);
  if (piyasa !== null) {
    const kat = (kur.alis + kur.satis) / 2 / piyasa;
    // An inconsistent provider is no measure, and just then the currency needs a rate by hand.
    if (outside(kat, ELLE_PIYASA_RET) && canliYayinlanir(ham))
      return {
        ret: `Girilen fiyat sağlayıcı verisinin (${kurYaz(piyasa)} ₺) ${katYaz(kat)} katı — virgülü kontrol edin.`,
        onay: [],
      };
    if (outside(kat, ELLE_PIYASA_ONAY)) onay.push({ neden: 'piyasa', kat });
  }
  if (onceki && onceki.alis > 0 && onceki.satis > 0)
    for (const taraf of TARAFLAR) {
      const oran = kur[taraf] / onceki[taraf] - 1;
      if (Math.abs(oran) > ELLE_SICRAMA_ONAY + TOLERANCE) onay.push({ neden: 'sicrama', taraf, oran });
    }
  return { ret: null, onay };
}

/** Begins in lower case. */
export function elleUyariMetni(uyari: ElleUyarisi, kur: KurCifti, onceki: KurYaDaYok, ham: KurYaDaYok) {
  if (uyari.neden === 'makas')
    return `satış alıştan ${yuzde((uyari.oran ?? kur.satis / kur.alis) - 1)} yüksek`;
  if (uyari.neden === 'piyasa') {
    const piyasa = finiteNumber(ham?.satis);
    return `girilen fiyat sağlayıcı verisinin${piyasa ? ` (${kurYaz(piyasa)} ₺)` : ''} ${katYaz(uyari.kat ?? 0)} katı`;
  }
  const { taraf = 'alis', oran = 0 } = uyari;
  const eski = finiteNumber(onceki?.[taraf]);
  const yon = oran > 0 ? 'yükseliyor' : 'düşüyor';
  const values = eski === null ? '' : ` (${kurYaz(eski)} → ${kurYaz(kur[taraf])})`;
  return `${trKucuk(TARAF_ADLARI[taraf])} önceki fiyata göre ${yuzde(Math.abs(oran))} ${yon}${values}`;
}

/** "alış 33,363 → 38,363 (+%15)" for each side that lies far from the one on air: one slipped digit looks like any rate. */
export const yayindanUzak = (kur: KurCifti, yayinda: KurYaDaYok): string[] =>
  TARAFLAR.flatMap((taraf) => {
    const eski = positiveNumber(yayinda?.[taraf]);
    if (eski === null) return [];
    const oran = kur[taraf] / eski - 1;
    if (Math.abs(oran) <= YAYIN_FARKI_ONAY + TOLERANCE) return [];
    const yuzdesi = `${oran > 0 ? '+' : '−'}%${sayiYaz(Math.abs(oran) * 100, { enCok: 0 })}`;
    return `${trKucuk(TARAF_ADLARI[taraf])} ${kurYaz(eski)} → ${kurYaz(kur[taraf])} (${yuzdesi})`;
  });

/** A typed dot is the decimal comma: some keypads have no other. */
export function elleMetinTemizle(metin: string): string {
  const [tam = '', ...kesir] = metin.replace(/[^\d.,]/g, '').split(/[.,]/);
  return kesir.length > 0 ? `${tam},${kesir.join('').slice(0, 3)}` : tam;
}

/** Null for an empty text, NaN for one that is no number. */
export function elleMetniSayi(metin: string): number | null {
  if (metin.trim() === '') return null;
  const number = Number(metin.replace(',', '.'));
  return Number.isFinite(number) ? round3(number) : Number.NaN;
}

export const elleMetni = kurGirdiMetni;

/** The provider's rate is sound enough to switch a currency to. */
export const hamSaglam = (ham: KurYaDaYok): boolean =>
  !!ham &&
  ikiTarafli(ham) &&
  ham.alis > 0 &&
  ham.alis < ham.satis &&
  ham.satis <= CANLI_MAKAS_TAVAN * ham.alis + TOLERANCE;

export const canliYayinlanir = (ham: KurYaDaYok): boolean =>
  !(ham && ikiTarafli(ham) && ham.alis > 0 && ham.satis > CANLI_MAKAS_TAVAN * ham.alis);
