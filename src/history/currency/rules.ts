// What the currency sheet says. Its days are Turkish days.

import { DAY_MS } from '@/core/base/clock';
import { kendi, positiveNumber } from '@/core/base/readers';
import { type DovizKuru, elleListeMetni } from '@/core/rates/currencies';
import {
  DOVIZ_ESKI_NOTU,
  type DovizDurumu,
  type DunkuKurlar,
  degisimOkunan,
  degisimYonu,
  gunlukDegisim,
  trGunu,
} from '@/core/rates/document';
import { sonFiyatZamani } from '@/core/text/times';
import { uclariBul } from '@/history/chart/geometry';
import { degisimHesapla, seriKur } from '@/history/chart/series';
import { baslamaMetni, fiyatOkunan } from './texts';

export interface DovizGecmisVerisi {
  /** The server's today; empty when it named none. */
  bugun: string;
  /** The first day that the server holds at all. */
  baslangic: string | null;
  /** Oldest first. */
  gunler: (DovizKuru & { date: string })[];
}

export interface GuncelKur {
  kur: DovizKuru | null;
  /** Since yesterday's closing. */
  degisim: { yuzde: number; yon: -1 | 0 | 1; oncekiKapanis: number | null } | null;
  /** How old the rate is. */
  durum: { metin: string; bayat: boolean } | null;
}

export function guncelKur(
  kod: string,
  doviz: DovizDurumu,
  dunku: DunkuKurlar | null,
  now: number,
): GuncelKur {
  const elle = kendi(doviz.elle, kod);
  const not = elle ? elleListeMetni(elle, now) : null;
  const listed = kendi(doviz.kurlar ?? {}, kod);
  // A manual rate that has dropped out is nobody's price, and a sell of 0 would be drawn as a crash.
  const kur = listed && positiveNumber(listed.satis) !== null && (!elle || not) ? listed : null;
  const yuzde = doviz.eski || elle ? null : gunlukDegisim(kod, kur, doviz.updatedAt, dunku, now);
  const oncekiKapanis = kendi(dunku?.kurlar ?? {}, kod)?.satis ?? null;
  return {
    kur,
    degisim: yuzde === null ? null : { yuzde, yon: degisimYonu(yuzde), oncekiKapanis },
    durum: kur && not ? not : guncellemeNotu(doviz, now),
  };
}

function guncellemeNotu({ eski, updatedAt }: DovizDurumu, now: number): GuncelKur['durum'] {
  const saat = sonFiyatZamani(updatedAt, now);
  const metin = [eski && DOVIZ_ESKI_NOTU, saat && `Son güncelleme ${saat}.`].filter(Boolean).join(' ');
  return metin ? { metin, bayat: false } : null;
}

/** The price row as a screen reader says it. */
export function kurSatiriOkunan(kod: string, kur: DovizKuru, degisim: GuncelKur['degisim']): string {
  const fiyatlar = `Alış ${fiyatOkunan(kur.alis, kod)}, satış ${fiyatOkunan(kur.satis, kod)}`;
  return degisim ? `${fiyatlar}, ${degisimOkunan(degisim.yuzde)}` : fiyatlar;
}

/** The server's today has not closed yet. */
const kapanislar = ({ bugun, gunler }: DovizGecmisVerisi) =>
  gunler.filter(({ date }) => !bugun || date < bugun).map(({ date, satis }) => ({ date, sell: satis }));

/** Null without any closing to draw. */
export function kurGrafigi(gecmis: DovizGecmisVerisi | undefined, satis: number | null) {
  const gunler = gecmis ? kapanislar(gecmis) : [];
  if (gunler.length === 0) return null;
  const seri = seriKur(
    gunler.map(({ sell }) => sell),
    satis,
  );
  return { seri, uclar: uclariBul(seri), donemDegisim: degisimHesapla(gunler, satis) };
}

interface Reading {
  /** Undefined while it loads. */
  gecmis: DovizGecmisVerisi | undefined;
  failed: boolean;
  days: number;
  satis: number | null;
  /** The rate is one that nobody has renewed for long. */
  old: boolean;
}

/** The line above the chart. */
export function gecmisSatiri({ gecmis, failed, days, satis, old }: Reading, now: number): string {
  if (failed) return 'Fiyat geçmişi şu an alınamadı.';
  if (!gecmis) return 'Fiyat geçmişi yükleniyor…';
  const { baslangic } = gecmis;
  const count = kapanislar(gecmis).length;
  if (count === 0) {
    return baslangic
      ? `${baslamaMetni(baslangic, now)}; grafik her günün kapanışıyla dolacak.`
      : 'Günlük kapanış verisi henüz birikmedi — grafik veri geldikçe dolacak.';
  }
  const ilkGun = trGunu(now - (days - 1) * DAY_MS);
  const baslama = baslangic && baslangic > ilkGun ? ` · ${baslamaMetni(baslangic, now)}` : '';
  const last = satis === null ? '' : old ? ' + son fiyat' : ' + güncel fiyat';
  return `Son ${count} günün kapanış fiyatları${last}${baslama}`;
}
