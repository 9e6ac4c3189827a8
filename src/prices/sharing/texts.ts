// What is shared as a text when the picture can't be.

import { finiteNumber } from '@/core/base/readers';
import { kaynakMetinSatirlari, odaKaynakliMi } from '@/core/feed/feed';
import type { FiyatUrunu } from '@/core/feed/types';
import { type DovizSatiri, dovizPaylasimSatirlari } from '@/core/rates/currencies';
import { DOVIZ_ESKI_NOTU, type DovizDurumu } from '@/core/rates/document';
import { kurTL } from '@/core/rates/format';
import { UYGULAMA_ADI } from '@/core/settings';
import { formatTL } from '@/core/text/numbers';
import { fiyatAni, gunluSaat, tarihliZaman, yayinEtiketi } from '@/core/text/times';
import { paylasimImzasi } from '@/shell/invites/sharing';
import type { AppDegerleri } from '@/shell/state/app-state';

/** Whoever is logged in may share prices; customers may where the chamber lets everybody. */
export const paylasabilirMi = ({ role, odaInfo }: Pick<AppDegerleri, 'role' | 'odaInfo'>): boolean =>
  role !== null || odaInfo?.mobil?.paylasimHerkese === true;

/** The lines of a shared text and its signature. A customer's link carries the customer's own invite code. */
export const imzali = (satirlar: string[], rol: AppDegerleri['role']): string => {
  const imza = paylasimImzasi(rol === null);
  return [...satirlar, ...(imza ? [imza] : [])].join('\n');
};

const satir = (ad: string, alis: string, satis: string) => `${ad}: Alış ${alis} / Satış ${satis}`;

/** "ATA LİRA: Alış 49.000 ₺ / Satış 49.500 ₺" */
export function urunMetni({ name, alis, note, satis }: FiyatUrunu): string {
  return satir(name, finiteNumber(alis) === null ? (note ?? '—') : formatTL(alis), formatTL(satis));
}

/** The moment and the kind of the board's prices. */
export function panoAni(app: Pick<AppDegerleri, 'yayin' | 'updatedAtIso' | 'lastUpdate' | 'degisimAtIso'>) {
  const { yayin, updatedAtIso, lastUpdate, degisimAtIso } = app;
  return {
    ...fiyatAni(yayin, updatedAtIso, lastUpdate, degisimAtIso),
    etiket: yayinEtiketi(yayin, updatedAtIso)?.ad ?? null,
  };
}

export function altinMetni(app: AppDegerleri, simdi = Date.now()): string | null {
  if (app.yayin.durum === 'durduruldu' || app.products.length === 0) return null;
  const { iso, saat, etiket } = panoAni(app);
  const zaman = etiket ? `${etiket} (${tarihliZaman(iso, saat, simdi)})` : gunluSaat(iso, saat, simdi);
  const odadan = odaKaynakliMi({ kaynak: app.fiyatKaynagi, mode: app.mode });
  return imzali(
    [
      `${UYGULAMA_ADI} — ${zaman}`,
      ...kaynakMetinSatirlari(app.kuyumcuMu && app.jeweler !== null, odadan),
      ...app.products.map(urunMetni),
    ],
    app.role,
  );
}

export function dovizMetni(
  { kurlar, elle, saat, updatedAt, eski }: DovizDurumu,
  rol: AppDegerleri['role'],
  simdi = Date.now(),
): string | null {
  const satirlar: DovizSatiri[] = dovizPaylasimSatirlari(kurlar, elle, simdi);
  if (satirlar.length === 0) return null;
  return imzali(
    [
      `${UYGULAMA_ADI} — Döviz ${tarihliZaman(updatedAt, saat, simdi)}`,
      ...(eski ? [DOVIZ_ESKI_NOTU] : []),
      ...satirlar.map(({ tanim, kur }) => satir(tanim.ad, kurTL(kur.alis), kurTL(kur.satis))),
    ],
    rol,
  );
}
