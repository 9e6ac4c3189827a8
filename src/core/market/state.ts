// What the live market list shows: its state, moved on by each answer, and the words that follow from it.

import type { PiyasaSonucu, PiyasaVerisi } from '@/core/api/market';
import { twoDigits } from '@/core/base/clock';
import { withStop } from '@/core/text/joined';
import { trIlkBuyuk } from '@/core/text/turkish';
import { CANLI_ESIK_SN, canliDamgasi, type TazelikOzeti, tazelikOzeti, yasMetni } from './freshness';

export const PIYASA_NOTU = 'Piyasa verisidir; odanın tavsiye fiyatı değildir.';

/** A good answer with the moment of its receipt; all moments here are of the clock that never runs backwards. */
export interface AlinanPiyasa {
  veri: PiyasaVerisi;
  alindi: number;
}

export interface PiyasaDurumu {
  hal: 'bekliyor' | PiyasaSonucu['tur'];
  alinan: AlinanPiyasa | null;
  /** End of the wait that the server asked for; 0 for none. */
  bitis: number;
  /** The server's words of refusal. */
  mesaj: string;
  neden: 'baglanti' | 'sunucu';
}

/** The state of a new list, from what the last one left behind. */
export const piyasaBaslangici = (alinan: AlinanPiyasa | null, bitis: number): PiyasaDurumu => ({
  hal: bitis > 0 ? 'sinir' : alinan ? 'tamam' : 'bekliyor',
  alinan,
  bitis,
  mesaj: '',
  neden: 'baglanti',
});

export function piyasaYaniti(eski: PiyasaDurumu, sonuc: PiyasaSonucu, simdi: number): PiyasaDurumu {
  const durum = { ...eski, hal: sonuc.tur, mesaj: '' };
  switch (sonuc.tur) {
    case 'tamam':
      return { ...durum, alinan: { veri: sonuc.veri, alindi: simdi } };
    case 'sinir':
      return { ...durum, bitis: simdi + sonuc.bekleSn * 1000 };
    case 'oturum':
      return { ...durum, alinan: null };
    case 'yetki':
      return { ...durum, alinan: null, mesaj: sonuc.mesaj };
    case 'ag':
      return { ...durum, neden: sonuc.neden };
    case 'yok':
      return durum;
  }
}

/** Asking again would bring the same refusal. */
export const piyasaDurdu = ({ hal }: PiyasaDurumu): boolean =>
  hal === 'oturum' || hal === 'yetki' || hal === 'yok';

// ---- What is on screen

export interface PiyasaEkrani {
  ozet: TazelikOzeti;
  /** Stands in place of the groups; null while they are shown. */
  mesaj: string | null;
  soluk: boolean;
  sinirli: boolean;
  beklemeMetni: string;
  canli: boolean;
  /** Moment of the live quotes in milliseconds. */
  damga: number | null;
}

export function piyasaEkrani(durum: PiyasaDurumu, simdi: number, etkin: boolean): PiyasaEkrani {
  const { hal, alinan, bitis } = durum;
  const ozet = tazelikOzeti(alinan?.veri ?? null, alinan?.alindi ?? 0, simdi);
  const soluk = hal === 'ag';
  const sinirli = hal === 'sinir';
  const kalanSn = sinirli ? Math.max(0, Math.ceil((bitis - simdi) / 1000)) : 0;
  const beklemeMetni =
    kalanSn > 0 ? `Çok sık yenilendi; ${kalanSn} sn sonra yeniden denenecek.` : 'Yeniden deneniyor…';
  const canli = etkin && !soluk && !sinirli && ozet.durumYasi !== null && ozet.durumYasi <= CANLI_ESIK_SN;
  return {
    ozet,
    mesaj: listeYerine(durum, ozet.kalemSayisi, beklemeMetni),
    soluk,
    sinirli,
    beklemeMetni,
    canli,
    damga: canli && alinan ? canliDamgasi(alinan.veri, ozet.onemli) : null,
  };
}

function listeYerine({ hal, mesaj, neden }: PiyasaDurumu, kalemSayisi: number, beklemeMetni: string) {
  if (hal === 'oturum') return 'Oturum süresi doldu, yeniden giriş yap.';
  if (hal === 'yetki') return withStop(mesaj.trim() || 'Canlı piyasa bu hesaba açık değil.');
  if (hal === 'yok') return 'Canlı piyasa henüz kullanıma açılmadı.';
  if (kalemSayisi > 0) return null;
  if (hal === 'bekliyor') return 'Piyasa verisi yükleniyor…';
  if (hal === 'sinir') return beklemeMetni;
  if (hal === 'tamam') return 'Piyasa verisi alınamadı.';
  return neden === 'baglanti'
    ? 'Bağlantı kurulamadı; yeniden denenecek.'
    : 'Piyasa verisi şu an alınamıyor; yeniden denenecek.';
}

export const agSeridi = ({ neden }: PiyasaDurumu): string =>
  `${neden === 'baglanti' ? 'Bağlantı kurulamadı' : 'Sunucu yanıt vermedi'}; son alınan değerler gösteriliyor.`;

/** HH:MM:SS on the phone's clock. */
function saniyeliSaat(an: number): string {
  const t = new Date(an);
  return `${twoDigits(t.getHours())}:${twoDigits(t.getMinutes())}:${twoDigits(t.getSeconds())}`;
}

export interface DurumSatiri {
  canli: boolean;
  metin: string;
  /** Follows the text in a fainter colour. */
  damga: string | null;
  okunan: string;
  /** Whether a dot stands before the text. */
  nokta: boolean;
}

export function durumSatiri({ mesaj, canli, damga, ozet }: PiyasaEkrani): DurumSatiri {
  const satir = (metin: string, okunan = metin): DurumSatiri => ({
    canli: false,
    metin,
    okunan,
    damga: null,
    nokta: false,
  });
  if (mesaj !== null) return satir('Canlı piyasa');
  if (canli) {
    const saat = damga === null ? null : saniyeliSaat(damga);
    const okunan = saat ? `Canlı piyasa, ${saat}` : 'Canlı piyasa';
    return { canli, metin: 'Canlı', damga: saat, okunan, nokta: true };
  }
  if (ozet.durumYasi === null) return satir('Güncelleme zamanı bilinmiyor', 'Piyasa verisi alınamadı');
  const yas = yasMetni(ozet.durumYasi);
  return { ...satir(`Son veri ${yas}`, `Son piyasa verisi ${yas}`), nokta: true };
}

export function piyasaDipnotu({ mesaj, ozet: { degisimVar, ydVar } }: PiyasaEkrani): string {
  const notlar = [
    degisimVar && 'değişim günün ilk kaydına göredir',
    ydVar && 'Y / D gün içi en yüksek ve en düşük değerdir',
  ].filter(Boolean);
  const bas = notlar.join('; ');
  return mesaj === null && bas ? `${trIlkBuyuk(bas)}. ${PIYASA_NOTU}` : PIYASA_NOTU;
}
