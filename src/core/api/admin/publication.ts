// When the chamber's prices are on air: its hours, and the admin's stop.
import { api } from '@/core/api/client';
import { filledText, isRecord, type PlainRecord, readRecord, readText } from '@/core/base/readers';
import { type FiyatSaatleri, fiyatSaatleriCoz, fiyatSaatleriMi } from '@/core/feed/hours';

const HOURS = '/api/admin/price-hours';

export async function getFiyatSaatleri(token: string): Promise<FiyatSaatleri> {
  const { priceHours } = await api(HOURS, 'Fiyat saatleri alınamadı', {
    token,
    sekil: { priceHours: fiyatSaatleriMi },
  });
  return fiyatSaatleriCoz(readRecord(priceHours));
}

export const setFiyatSaatleri = (token: string, priceHours: FiyatSaatleri) =>
  api(HOURS, 'Fiyat saatleri kaydedilemedi', { token, method: 'PUT', body: { priceHours }, sekil: {} });

export interface DurdurmaKaydi {
  durduruldu: boolean;
  neden: string;
  /** Empty: the reason's ready text. */
  mesaj: string;
  siteTv: boolean;
  alarmDurdur: boolean;
  baslangic: string | null;
  otomatikAc: string | null;
}

export interface FiyatYayiniDurumu {
  fiyatYayini: DurdurmaKaydi;
  kapaliTabela: boolean;
  /** "kapali" outside the price hours. */
  durum: string;
}

/** The server changes only the fields that are given. */
export type FiyatYayiniGovdesi = Partial<
  Omit<DurdurmaKaydi, 'baslangic' | 'otomatikAc'> & { otomatikDk: number; kapaliTabela: boolean }
>;

export function fiyatYayiniCoz(reply: PlainRecord): FiyatYayiniDurumu {
  const stop = readRecord(reply.fiyatYayini);
  return {
    fiyatYayini: {
      durduruldu: stop.durduruldu === true,
      neden: readText(stop.neden),
      mesaj: readText(stop.mesaj),
      siteTv: stop.siteTv !== false,
      alarmDurdur: stop.alarmDurdur !== false,
      baslangic: filledText(stop.baslangic),
      otomatikAc: filledText(stop.otomatikAc),
    },
    kapaliTabela: reply.kapaliTabela !== false,
    durum: readText(reply.durum),
  };
}

const FEED = '/api/admin/fiyat-yayini';
const sekil = { fiyatYayini: isRecord };

export const getFiyatYayini = async (token: string) =>
  fiyatYayiniCoz(await api(FEED, 'Fiyat yayını durumu alınamadı', { token, sekil }));

export const setFiyatYayini = async (token: string, body: FiyatYayiniGovdesi) =>
  fiyatYayiniCoz(await api(FEED, 'Fiyat yayını ayarı kaydedilemedi', { token, method: 'PUT', body, sekil }));
