// The treats and the 14-karat fineness as they are typed, and what they would do to today's prices.
import { milyemYaz, sayi } from '@/calculator/numbers';
import { kendi, positiveNumber } from '@/core/base/readers';
import { birimYuvarla, ikramDegeri, ikramHanesi, ikramliBirim, ikramliGecerli } from '@/core/bill/amounts';
import { DOVIZ_GUMUS, dovizMi, URUN_ADI } from '@/core/bill/products';
import { type HesapAyarlari, MILYEM_ALT, MILYEM_UST, ondortAlisOnizle } from '@/core/bill/quick-settings';
import type { IkramTablosu, Yon } from '@/core/bill/types';
import type { FiyatUrunu } from '@/core/feed/types';
import { kurTL } from '@/core/rates/format';
import { formatTL } from '@/core/text/numbers';
import { unlessFull } from '@/core/text/typed';

export interface IkramGirdisi {
  isaret: -1 | 1;
  /** Digits with at most one comma. */
  metin: string;
}

export type IkramTaslagi = Record<string, Record<Yon, IkramGirdisi>>;

export interface IkramSatiri {
  code: string;
  name: string;
  birim: string;
  satis: number | null;
  alis: number | null;
}

export const IKRAM_VARSAYILAN_ISARET = { satis: -1, alis: 1 } as const;
export const DIRECTIONS = ['satis', 'alis'] as const;

export const milyemMetni = (milyem: number | null): string => (milyem === null ? '' : milyemYaz(milyem));
export const fiyatYaz = (code: string, fiyat: number): string =>
  dovizMi(code) ? kurTL(fiyat) : formatTL(fiyat);
export const onizlemeYaz = (code: string, fiyat: number): string => fiyatYaz(code, fiyat).replace(/\s₺$/, '');
export const metinYap = (tutar: number): string => (tutar ? String(Math.abs(tutar)).replace('.', ',') : '');

type Kurlar = Readonly<Record<string, { alis: number; satis: number } | undefined>> | null;

export function satirlariKur(products: readonly FiyatUrunu[], kurlar: Kurlar): IkramSatiri[] {
  const rate = (kod: string, yon: Yon) => positiveNumber(birimYuvarla(kod, kurlar?.[kod]?.[yon] ?? 0));
  return [
    ...products.map(({ code, name, unit, satis, alis }) => ({
      code,
      name: kendi(URUN_ADI, code) ?? name,
      birim: unit === 'gram' ? 'gram başına' : 'adet başına',
      satis,
      alis,
    })),
    ...DOVIZ_GUMUS.map(({ kod, ad, gumus }) => ({
      code: kod,
      name: ad,
      birim: gumus ? 'gram başına' : 'birim başına',
      satis: rate(kod, 'satis'),
      alis: rate(kod, 'alis'),
    })),
  ];
}

/** Stored codes that no row shows are in the draft too: they travel back. */
export function taslakKur(ikram: IkramTablosu, codes: readonly string[]): IkramTaslagi {
  const cell = (code: string, yon: Yon): IkramGirdisi => {
    const tutar = ikramDegeri(ikram, code, yon);
    return {
      isaret: tutar === 0 ? IKRAM_VARSAYILAN_ISARET[yon] : tutar < 0 ? -1 : 1,
      metin: metinYap(tutar),
    };
  };
  return Object.fromEntries(
    [...codes, ...Object.keys(ikram)].map((code) => [
      code,
      { satis: cell(code, 'satis'), alis: cell(code, 'alis') },
    ]),
  );
}

const hucre = (taslak: IkramTaslagi, code: string, yon: Yon): IkramGirdisi =>
  kendi(taslak, code)?.[yon] ?? { isaret: IKRAM_VARSAYILAN_ISARET[yon], metin: '' };

export const hucreKoy = (
  taslak: IkramTaslagi,
  code: string,
  yon: Yon,
  girdi: IkramGirdisi,
): IkramTaslagi => ({
  ...taslak,
  [code]: { satis: hucre(taslak, code, 'satis'), alis: hucre(taslak, code, 'alis'), [yon]: girdi },
});

export function hucreDegeri(taslak: IkramTaslagi, code: string, yon: Yon): number {
  const { isaret, metin } = hucre(taslak, code, yon);
  return birimYuvarla(code, isaret * sayi(metin)) || 0;
}

/** A typed "." is the decimal comma. */
const digitsAndCommas = (typed: string) => typed.replace('.', ',').replace(/[^\d,]/g, '');

export function hucreyeYaz(
  code: string,
  { isaret, metin: before }: IkramGirdisi,
  typed: string,
): IkramGirdisi {
  const [whole = '', ...rest] = digitsAndCommas(typed).split(',');
  const decimals = ikramHanesi(code);
  const metin = rest.length > 0 && decimals > 0 ? `${whole},${rest.join('').slice(0, decimals)}` : whole;
  return {
    isaret: /^[-−]/.test(typed) ? -1 : typed.startsWith('+') ? 1 : isaret,
    metin: unlessFull(before, typed, metin.slice(0, 9)),
  };
}

export const milyemeYaz = (typed: string): string => digitsAndCommas(typed).slice(0, 6);

export function taslaktanListe(taslak: IkramTaslagi): IkramTablosu {
  const liste: IkramTablosu = {};
  for (const code of Object.keys(taslak)) {
    const cells = { satis: hucreDegeri(taslak, code, 'satis'), alis: hucreDegeri(taslak, code, 'alis') };
    if (cells.satis !== 0 || cells.alis !== 0) liste[code] = cells;
  }
  return liste;
}

export const listeAyni = (a: IkramTablosu, b: IkramTablosu): boolean =>
  Object.keys({ ...a, ...b }).every((code) =>
    DIRECTIONS.every((yon) => ikramDegeri(a, code, yon) === ikramDegeri(b, code, yon)),
  );

function ondortDurumu(stored: HesapAyarlari['ondortAlis'], text: string, rows: readonly IkramSatiri[]) {
  const milyem = text.trim() === '' ? null : sayi(text);
  const changed = milyem !== stored.milyem;
  const outOfRange = milyem !== null && (milyem < MILYEM_ALT || milyem > MILYEM_UST);
  const has = stored.hasAlis ?? rows.find(({ code }) => code === '24_AYAR')?.alis ?? null;
  const adim = stored.adim ?? 10;
  const satis = rows.find(({ code }) => code === '14_AYAR')?.satis ?? null;
  const onizleme =
    milyem === null || outOfRange || has === null
      ? null
      : { has, adim, fiyat: ondortAlisOnizle(has, milyem, adim) };
  const tooHigh = onizleme !== null && satis !== null && onizleme.fiyat >= satis;
  const usable = onizleme && !tooHigh ? onizleme.fiyat : null;
  const hata = outOfRange
    ? '0,300 ile 0,700 arası olmalı (boş = kapalı)'
    : changed && tooHigh
      ? `14 ayar alışı (≈ ${formatTL(onizleme.fiyat)}) 14 ayar satışından (${formatTL(satis)}) düşük olmalı; milyemi küçült`
      : null;
  const alis = milyem === null ? null : changed ? usable : (stored.fiyat ?? usable);
  return { milyem, changed, outOfRange, onizleme, hata, alis };
}

/** Everything that the sheet shows of a draft. Only what differs from the stored record can be at fault. */
export function degerlendir(
  stored: HesapAyarlari,
  taslak: IkramTaslagi,
  milyemText: string,
  rows: IkramSatiri[],
) {
  const ondort = ondortDurumu(stored.ondortAlis, milyemText, rows);
  const liste = taslaktanListe(taslak);

  function cell(row: IkramSatiri, yon: Yon) {
    const { code } = row;
    const isOndortAlis = code === '14_AYAR' && yon === 'alis';
    const resmi = row[yon] ?? (isOndortAlis ? ondort.alis : null);
    const deger = hucreDegeri(taslak, code, yon);
    const judged = deger !== ikramDegeri(stored.ikram, code, yon) || (isOndortAlis && ondort.changed);
    const hatali = judged && !ikramliGecerli(code, resmi, deger);
    const caption = () => {
      if (hatali) return 'fiyat sıfırın altına düşemez';
      if (resmi === null) return isOndortAlis ? 'alış kapalı' : 'fiyat yok';
      if (deger === 0) return fiyatYaz(code, resmi);
      return `${onizlemeYaz(code, resmi)} → ${onizlemeYaz(code, ikramliBirim(code, resmi, deger))} ₺`;
    };
    return { ...hucre(taslak, code, yon), deger, hatali, caption: caption() };
  }

  return {
    ondort,
    liste,
    cell,
    changed: ondort.changed || !listeAyni(liste, stored.ikram),
    faulty: ondort.hata !== null || rows.some((row) => DIRECTIONS.some((yon) => cell(row, yon).hatali)),
  };
}

export type IkramHucresi = ReturnType<ReturnType<typeof degerlendir>['cell']>;

export function ayarOzeti({ ikram, ondortAlis: { milyem, fiyat } }: HesapAyarlari): string {
  const count = Object.keys(ikram).length;
  const ondort =
    milyem === null ? 'kapalı' : milyemMetni(milyem) + (fiyat === null ? '' : ` (${formatTL(fiyat)})`);
  return `${count > 0 ? `${count} üründe ikram tanımlı` : 'İkram tanımlı değil'} · 14 ayar alış ${ondort}`;
}
