// Editing the closed-hours spreads: the draft, its limits and checks, and what a refresh does to it.

import { finiteNumber } from '@/core/base/readers';
import {
  farkYaz,
  herKod,
  type KapaliMakas,
  kuralCoz,
  MAKAS_KODLARI,
  type MakasKodu,
  type MakasKurali,
  type MakasKurallari,
  type MakasSatiri,
  type MakasYonu,
} from './closed-spreads';

/** A product without an entry has no difference. */
type MakasTaslagi = Partial<MakasKurallari>;

const DIRECTIONS: readonly MakasYonu[] = ['alis', 'satis'];

const plain = (kural: MakasKurali | undefined): MakasKurali => ({
  alis: kural?.alis ?? 0,
  satis: kural?.satis ?? 0,
});

/** An editable copy of the saved rules; from empty rules, a draft of zeros. */
export const taslakKur = (durum: { kurallar: MakasTaslagi }): MakasKurallari =>
  herKod((kod) => plain(durum.kurallar[kod]));

/** The difference cut to whole lira and to the side's limit. */
export function kirp(yon: MakasYonu, deger: unknown, sinir: number): number {
  const enCok = Math.max(0, Math.floor(sinir) || 0);
  const tam = Math.trunc(finiteNumber(deger) ?? 0);
  const clipped = yon === 'alis' ? Math.min(0, Math.max(-enCok, tam)) : Math.max(0, Math.min(enCok, tam));
  return clipped || 0;
}

/** One press of − (`isaret` -1) or + (1). */
export const adimAt = (yon: MakasYonu, deger: unknown, isaret: -1 | 1, adim: number, sinir: number): number =>
  kirp(yon, (finiteNumber(deger) ?? 0) + isaret * Math.abs(adim), sinir);

/** The difference from a field that shows its magnitude only. */
export function metindenDeger(yon: MakasYonu, metin: string, sinir: number): number {
  const size = Number(metin.replace(/[^0-9]/g, '').slice(0, 9));
  return kirp(yon, yon === 'alis' ? -size : size, sinir);
}

/** The prices that a rule would give today. */
export function onizle(
  satir: MakasSatiri,
  kural: MakasKurali | undefined,
): { alis: number | null; satis: number | null } {
  const { kapanisAlis, kapanisSatis, sinir } = satir;
  return {
    alis: kapanisAlis === null ? null : kapanisAlis + kirp('alis', kural?.alis, sinir.alis),
    satis: kapanisSatis === null ? null : kapanisSatis + kirp('satis', kural?.satis, sinir.satis),
  };
}

export function degistiMi(durum: KapaliMakas, acik: boolean, taslak: MakasTaslagi): boolean {
  if (acik !== durum.acik) return true;
  return MAKAS_KODLARI.some((kod) => {
    const yeni = plain(taslak[kod]);
    const eski = plain(durum.kurallar[kod]);
    return yeni.alis !== eski.alis || yeni.satis !== eski.satis;
  });
}

export const farkVarMi = (taslak: MakasTaslagi): boolean =>
  Object.values(taslak).some((kural) => DIRECTIONS.some((yon) => plain(kural)[yon] !== 0));

function yonHatasi(satir: MakasSatiri, yon: MakasYonu, deger: number, kayitli: number): string | null {
  const etiket = `${satir.ad} ${yon === 'alis' ? 'alış' : 'satış'}`;
  if (!Number.isInteger(deger)) return `${etiket} farkı tam lira olmalı`;
  if (yon === 'alis' ? deger > 0 : deger < 0) return `${etiket} farkı yalnız makası açabilir`;
  // A saved value stays valid even when today's limit is smaller.
  if (deger === 0 || deger === kayitli) return null;
  if (satir.kapanisSatis === null) return `${satir.ad}: Oda fiyatı şu an okunamıyor — fark girilemez`;
  if (yon === 'alis' && satir.kapanisAlis === null) {
    return `${satir.ad}: alışta fiyat yerine not var — alış farkı girilemez`;
  }
  const sinir = satir.sinir[yon];
  if (Math.abs(deger) <= sinir) return null;
  return `${etiket} farkı en çok ${farkYaz(yon === 'alis' ? -sinir : sinir)} ₺ olabilir (%5)`;
}

/** The first thing that keeps the draft from being saved, or null. */
export function taslakHatasi(durum: KapaliMakas, acik: boolean, taslak: MakasTaslagi): string | null {
  for (const satir of durum.satirlar) {
    const yeni = plain(taslak[satir.code]);
    const eski = plain(durum.kurallar[satir.code]);
    for (const yon of DIRECTIONS) {
      const hata = yonHatasi(satir, yon, yeni[yon], eski[yon]);
      if (hata) return hata;
    }
  }
  return acik && !farkVarMi(taslak) ? 'Açmak için en az bir üründe alış ya da satış farkı girin' : null;
}

interface MakasGovdesi {
  acik: boolean;
  kurallar: MakasTaslagi;
  _surum: number;
}

/** The body of a save; products without a difference are left out. */
export function govdeKur(acik: boolean, taslak: MakasTaslagi, surum: number): MakasGovdesi {
  const kurallar: MakasTaslagi = {};
  for (const kod of MAKAS_KODLARI) {
    const kural = kuralCoz(taslak[kod]);
    if (kural.alis !== 0 || kural.satis !== 0) kurallar[kod] = kural;
  }
  return { acik, kurallar, _surum: surum };
}

interface TazeDurum {
  taban: KapaliMakas;
  /** Null: the user's own draft and switch stay. */
  taslak: Record<MakasKodu, MakasKurali> | null;
  acik: boolean | null;
  uyari: string | null;
}

/** What a background refresh changes while the user is editing; null when the answer is older than the state. */
export function tazeDurumUygula(
  durum: KapaliMakas,
  taze: KapaliMakas,
  acik: boolean,
  taslak: MakasTaslagi,
): TazeDurum | null {
  if (taze.surum < durum.surum) return null;
  if (taze.surum === durum.surum) return { taban: taze, taslak: null, acik: null, uyari: null };
  return {
    taban: taze,
    taslak: taslakKur(taze),
    acik: taze.acik,
    uyari: degistiMi(durum, acik, taslak)
      ? 'Bu arada aynı mağazanın başka bir hesabı kaydetti; güncel ayar yüklendi. Değişikliğini yeniden yap.'
      : null,
  };
}
