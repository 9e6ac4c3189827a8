// How far a jeweler widens the spread while the chamber's prices are closed: the record, and what the screens say.

import {
  filledText,
  finiteNumber,
  isRecord,
  kendi,
  positiveNumber,
  readRecord,
  readRecords,
  wholeNumber,
} from '@/core/base/readers';
import { PRODUCT_CODES, type ProductCode, perCode } from '@/core/products';
import { sayiYaz } from '@/core/text/numbers';

export const MAKAS_KODLARI = PRODUCT_CODES;

export type MakasKodu = ProductCode;
export type MakasYonu = 'alis' | 'satis';

export const MAKAS_ADI: Readonly<Record<MakasKodu, string>> = perCode(({ ad }) => ad);

/** Step of the − and + buttons, in lira. */
export const MAKAS_ADIM: Readonly<Record<MakasKodu, number>> = perCode(({ makasAdimi }) => makasAdimi);

export const makasAdimi = (kod: string): number => kendi(MAKAS_ADIM, kod) ?? 10;

/** Whole lira: the buy price only falls (0 or below), the sell price only rises (0 or above). */
export interface MakasKurali {
  alis: number;
  satis: number;
}

export type MakasKurallari = Record<MakasKodu, MakasKurali>;

export interface MakasSatiri {
  code: MakasKodu;
  ad: string;
  kapanisSatis: number | null;
  kapanisAlis: number | null;
  not: string | null;
  /** Today's largest difference of each side. */
  sinir: MakasKurali;
  /** The saved difference is beyond today's limit, so the board applies the limit. */
  sinirli: boolean;
}

export interface KapaliMakas {
  acik: boolean;
  kurallar: MakasKurallari;
  surum: number;
  guncelleme: { zaman: string; kim: string | null } | null;
  yayinDurumu: 'acik' | 'kapali' | 'durduruldu' | 'bilinmiyor';
  uygulaniyor: boolean;
  tvPanosu: boolean;
  tvNeden: 'paket' | 'gorunurluk' | null;
  kapanis: string | null;
  satirlar: MakasSatiri[];
}

/** A value for every product, in the fixed order. */
export function herKod<T>(deger: (kod: MakasKodu) => T): Record<MakasKodu, T> {
  return Object.fromEntries(MAKAS_KODLARI.map((kod) => [kod, deger(kod)])) as Record<MakasKodu, T>;
}

/** A rule as it may be applied: a side that is no whole lira, or of the wrong sign, is 0. */
export function kuralCoz(deger: unknown): MakasKurali {
  const { alis, satis } = readRecord(deger);
  return { alis: wholeNumber(alis, undefined, 0) || 0, satis: wholeNumber(satis, 0) || 0 };
}

function satirCoz(code: MakasKodu, deger: unknown): MakasSatiri {
  const kayit = readRecord(deger);
  const sinir = readRecord(kayit.sinir);
  const kapanisSatis = positiveNumber(kayit.kapanisSatis);
  const alis = positiveNumber(kayit.kapanisAlis);
  const kapanisAlis = alis !== null && kapanisSatis !== null && alis < kapanisSatis ? alis : null;
  return {
    code,
    ad: filledText(kayit.ad) ?? code,
    kapanisSatis,
    kapanisAlis,
    not: filledText(kayit.not),
    sinir: {
      alis: (kapanisAlis !== null && wholeNumber(sinir.alis, 0)) || 0,
      satis: (kapanisSatis !== null && wholeNumber(sinir.satis, 0)) || 0,
    },
    sinirli: kayit.sinirli === true,
  };
}

/** Reads the server's record; whatever is missing or malformed takes its default. */
export function kapaliMakasCoz(cevap: unknown): KapaliMakas {
  const kayit = readRecord(cevap);
  const kurallar = readRecord(kayit.kurallar);
  const guncelleme = readRecord(kayit.guncelleme);
  const zaman = filledText(guncelleme.zaman);
  const simdi = readRecord(kayit.simdi);
  const yayin = simdi.yayinDurumu;
  const kapanis = readRecord(kayit.kapanis).updatedAt;
  const onizleme = readRecords(kayit.onizleme) ?? [];
  const tvPanosu = kayit.tvPanosu === true;
  return {
    acik: kayit.acik === true,
    kurallar: herKod((kod) => kuralCoz(kendi(kurallar, kod))),
    surum: wholeNumber(finiteNumber(kayit._surum) ?? kayit.surum, 0) || 0,
    guncelleme:
      zaman === null ? null : { zaman, kim: typeof guncelleme.kim === 'string' ? guncelleme.kim : null },
    yayinDurumu: yayin === 'acik' || yayin === 'kapali' || yayin === 'durduruldu' ? yayin : 'bilinmiyor',
    uygulaniyor: simdi.uygulaniyor === true,
    tvPanosu,
    tvNeden: tvPanosu ? null : kayit.tvNeden === 'gorunurluk' ? 'gorunurluk' : 'paket',
    kapanis: typeof kapanis === 'string' ? kapanis : null,
    satirlar: MAKAS_KODLARI.map((kod) =>
      satirCoz(
        kod,
        onizleme.find((item) => item.code === kod),
      ),
    ),
  };
}

/** A difference with its sign; "0" for none. */
export function farkYaz(deger: unknown): string {
  const sayi = finiteNumber(deger) || 0;
  return sayi === 0 ? '0' : `${sayi < 0 ? '−' : '+'}${sayiYaz(Math.abs(sayi))}`;
}

/** The line under the card's title: what the store's board shows right now. */
export function durumSatiri(durum: KapaliMakas): { metin: string; ton: 'isletme' | 'oda' | 'ara' } {
  const place = durum.tvPanosu ? 'panonuzda' : "Hızlı Hesap'ınızda";
  switch (durum.yayinDurumu) {
    case 'kapali':
      return durum.uygulaniyor
        ? { metin: `Şu an kapalı saat — ${place} bu fiyatlar`, ton: 'isletme' }
        : { metin: `Şu an kapalı saat — makas kapalı, ${place} Oda'nın kapanış fiyatları`, ton: 'oda' };
    case 'acik':
      return { metin: `Şu an Oda yayını açık — ${place} Oda fiyatları`, ton: 'oda' };
    case 'durduruldu':
      return { metin: 'Şu an Fiyat Arası — makas uygulanmaz, Kısa Bir Ara tabelası geçerli', ton: 'ara' };
    default:
      return { metin: 'Oda yayın durumu okunamadı — makas şu an uygulanmıyor', ton: 'ara' };
  }
}

/** True when the store's permission for closed-hours spreads was taken away. */
export function erisimKalktiMi(hata: unknown): boolean {
  const { durum, kod } = readRecord(hata);
  return durum === 403 && (kod === 'YETKI_YOK' || kod === 'IZIN_YOK');
}

/** The one-line summary in the admin's list of jewelers. */
export function kayitOzeti(
  ozet: unknown,
): { acik: boolean; metin: string; zaman: string | null; kim: string | null } | null {
  if (!isRecord(ozet)) return null;
  const kurallar = readRecord(ozet.kurallar);
  const guncelleme = readRecord(ozet.guncelleme);
  const urunler = MAKAS_KODLARI.flatMap((kod) => {
    const { alis, satis } = kuralCoz(kendi(kurallar, kod));
    const directions = [alis && `alış ${farkYaz(alis)}`, satis && `satış ${farkYaz(satis)}`].filter(Boolean);
    return directions.length > 0 ? [`${MAKAS_ADI[kod]} ${directions.join(' / ')}`] : [];
  });
  return {
    acik: ozet.acik === true,
    metin: urunler.join(' · ') || 'fark yok',
    zaman: filledText(guncelleme.zaman),
    kim: filledText(guncelleme.kim),
  };
}
