// What is shared as a text when the picture can't be.

import { finiteNumber } from '@/core/base/readers';
import { kaynakMetinSatirlari, odaKaynakliMi } from '@/core/feed/feed';
import type { FiyatUrunu } from '@/core/feed/types';
import { type DovizSatiri, dovizPaylasimSatirlari } from '@/core/rates/currencies';
import { DOVIZ_ESKI_NOTU, type DovizDurumu } from '@/core/rates/document';
import { kurTL } from '@/core/rates/format';
import { UYGULAMA_ADI } from '@/core/settings';
import { formatTL } from '@/core/text/numbers';
import { fiyatAni, tahtaEtiketi, tarihliZaman } from '@/core/text/times';
import { paylasimImzasi } from '@/shell/invites/sharing';
import type { AppDegerleri } from '@/shell/state/app-state';

/** Whoever is logged in may share prices; customers may where the chamber lets everybody. */
export const paylasabilirMi = ({ role, odaInfo }: Pick<AppDegerleri, 'role' | 'odaInfo'>): boolean =>
  role !== null || odaInfo?.mobil?.paylasimHerkese === true;

/** The lines of a shared text and its signature. A customer's link carries the customer's own invite code. */
export const imzali = (lines: string[], role: AppDegerleri['role']): string => {
  const signature = paylasimImzasi(role === null);
  return [...lines, ...(signature ? [signature] : [])].join('\n');
};

const line = (ad: string, alis: string, satis: string) => `${ad}: Alış ${alis} / Satış ${satis}`;

/** "ATA LİRA: Alış 49.000 ₺ / Satış 49.500 ₺" */
export function urunMetni({ name, alis, note, satis }: FiyatUrunu): string {
  return line(name, finiteNumber(alis) === null ? (note ?? '—') : formatTL(alis), formatTL(satis));
}

/** The moment and the kind of the board's prices. */
export function panoAni(app: AppDegerleri, now: number) {
  const { yayin, updatedAtIso, lastUpdate, degisimAtIso } = app;
  return {
    ...fiyatAni(yayin, updatedAtIso, lastUpdate, degisimAtIso),
    etiket: tahtaEtiketi(app, now)?.ad ?? null,
  };
}

export function altinMetni(app: AppDegerleri, now = Date.now()): string | null {
  if (app.yayin.durum === 'durduruldu' || app.products.length === 0) return null;
  const { iso, saat, etiket } = panoAni(app, now);
  // Such a list is forwarded for days.
  const zaman = tarihliZaman(iso, saat, now);
  const fromChamber = odaKaynakliMi({ kaynak: app.fiyatKaynagi, mode: app.mode });
  return imzali(
    [
      `${UYGULAMA_ADI} — ${etiket ? `${etiket} (${zaman})` : zaman}`,
      ...kaynakMetinSatirlari(app.kuyumcuMu && app.jeweler !== null, fromChamber),
      ...app.products.map(urunMetni),
    ],
    app.role,
  );
}

export function dovizMetni(
  { kurlar, elle, saat, updatedAt, eski }: DovizDurumu,
  role: AppDegerleri['role'],
  now = Date.now(),
): string | null {
  const lines: DovizSatiri[] = dovizPaylasimSatirlari(kurlar, elle, now);
  if (lines.length === 0) return null;
  return imzali(
    [
      `${UYGULAMA_ADI} — Döviz ${tarihliZaman(updatedAt, saat, now)}`,
      ...(eski ? [DOVIZ_ESKI_NOTU] : []),
      ...lines.map(({ tanim, kur }) => line(tanim.ad, kurTL(kur.alis), kurTL(kur.satis))),
    ],
    role,
  );
}
