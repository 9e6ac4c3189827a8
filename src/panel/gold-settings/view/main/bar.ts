// The bar under the tool: which of its four forms it takes, and the notice of a save.

import { saatDk } from '@/core/gold/texts';
import type { DuzenlemeDurumu } from '@/panel/gold-settings/state/types';

const WAITS = ' · piyasa açılınca yayına girer';

export const waitsForOpening = (notice: string): boolean => notice.endsWith(WAITS);

/** The notice of such a list once the market is open. */
export const withoutWaiting = (notice: string): string => notice.replace(WAITS, '');

export function kayitBildirimi(
  sonuc: string | null | undefined,
  zaman: number | string | null | undefined,
  now = Date.now(),
): string {
  const ms = typeof zaman === 'number' ? zaman : Date.parse(zaman ?? '');
  const saat = saatDk(Number.isFinite(ms) ? ms : now);
  if (sonuc === 'yedek') return `Kaydedildi · ${saat} · müşteriye gitmedi`;
  if (sonuc === 'piyasa-kapali') return `Kaydedildi · ${saat}${WAITS}`;
  return `Yayına alındı · ${saat}`;
}

export function cubukVerisi(
  { bildirim, vazgecSor }: DuzenlemeDurumu,
  temiz: boolean,
  degisiklikSayisi: number,
  now: number,
) {
  return {
    barDegisiklik: !temiz && !vazgecSor,
    barSor: !temiz && vazgecSor,
    barBildirim: temiz && !!bildirim,
    barBos: temiz && !bildirim,
    gozdenYazi: degisiklikSayisi > 0 ? `Gözden geçir (${degisiklikSayisi})` : 'Gözden geçir',
    bildirimYazi: bildirim?.metin ?? '',
    geriAlVar: !!bildirim?.geriAl && !!bildirim.id && now < (bildirim.son ?? Number.POSITIVE_INFINITY),
  };
}
