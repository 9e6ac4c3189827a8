// A saved bill: what a save writes, and the fields that every reader needs.
import { gecerliTarih } from '@/core/base/clock';
import { finiteNumber, type PlainRecord } from '@/core/base/readers';
import { kurus } from '@/core/bill/amounts';
import { ozetHesapla } from '@/core/bill/bill';
import type { HesapKalemi } from '@/core/bill/types';
import { trKucuk } from '@/core/text/turkish';
import { fiyatMetni, yeniId } from '../numbers';
import { type AdisyonDetayi, type DetaySecenekleri, kayitDetayiKur } from './detail';
import { type AdisyonKalemi, adisyonKalemleri } from './lines';

export type Adisyon = {
  id: string;
  zaman: string;
  kalemSayisi: number;
  satisToplam: number;
  alisToplam: number;
  nakitAlinan: number;
  nakitVerilen: number;
  net: number;
  ozet: string;
  makbuzNo: number;
  /** The owner. */
  kuyumcu?: number;
  kalemler?: AdisyonKalemi[];
  ikram?: number;
  detay?: AdisyonDetayi;
  /** Too long when it was saved, or given up later for room. */
  detayYok?: 'uzun' | 'yer';
};

/** A bill as storage gives it. Earlier versions and restores write there too: no field can be trusted. */
export type SakliAdisyon = PlainRecord;

export const OZET_AZAMI = 120;

export interface AdisyonGirdisi extends DetaySecenekleri {
  /** Newest first. */
  kalemler: readonly HesapKalemi[];
  now: number;
}

const ozetParcasi = ({ nakit, yon, ad, miktar }: HesapKalemi) =>
  nakit ? `${yon === 'satis' ? '+' : '−'}${trKucuk(ad)}` : `${fiyatMetni(miktar)} ${ad}`;

export function adisyonKur(girdi: AdisyonGirdisi, makbuzNo: number, kuyumcu: number | null): Adisyon {
  const { kalemler, now } = girdi;
  const toplam = ozetHesapla(kalemler);
  const oldestFirst = [...kalemler].reverse();
  const merged = adisyonKalemleri(
    oldestFirst.map(({ ad, miktar, birimAd, yon, tutar, nakit }) => ({
      ad,
      miktar,
      birim: birimAd,
      yon,
      tutar,
      odeme: nakit,
    })),
  );
  const detay = kayitDetayiKur(kalemler, girdi);
  return {
    id: yeniId(now),
    zaman: new Date(now).toISOString(),
    kalemSayisi: kalemler.length,
    satisToplam: toplam.satisToplam,
    alisToplam: toplam.alisToplam,
    nakitAlinan: toplam.nakitAlinan,
    nakitVerilen: toplam.nakitVerilen,
    net: toplam.net,
    ozet: oldestFirst.map(ozetParcasi).join(', ').slice(0, OZET_AZAMI),
    makbuzNo,
    ...(kuyumcu !== null && { kuyumcu }),
    ...(merged && { kalemler: merged }),
    ...(toplam.ikramliKalem > 0 && { ikram: toplam.ikramToplam }),
    ...(detay ? { detay } : { detayYok: 'uzun' }),
  };
}

export const kayitAni = ({ zaman }: SakliAdisyon): Date | null =>
  typeof zaman === 'string' ? gecerliTarih(zaman) : null;

/** The stored totals; one that is no number counts as 0. */
export function kayitToplamlari(kayit: SakliAdisyon) {
  const satisToplam = finiteNumber(kayit.satisToplam) ?? 0;
  const alisToplam = finiteNumber(kayit.alisToplam) ?? 0;
  const nakitAlinan = finiteNumber(kayit.nakitAlinan) ?? 0;
  const nakitVerilen = finiteNumber(kayit.nakitVerilen) ?? 0;
  const net = finiteNumber(kayit.net) ?? kurus(satisToplam + nakitVerilen - alisToplam - nakitAlinan);
  const ikramToplam = finiteNumber(kayit.ikram) ?? 0;
  return { satisToplam, alisToplam, nakitAlinan, nakitVerilen, net, ikramToplam };
}
