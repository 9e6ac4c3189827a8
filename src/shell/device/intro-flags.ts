import { sayiOku } from '@/core/base/readers';
import { storage } from '@/platform/storage';

/** "1" once the intro has opened. */
export const TANITIM_ANAHTAR = 'tavu_tanitim_gosterildi';
/** "1" once the intro of the first launch has been left. */
export const TANITIM_BITTI_ANAHTAR = 'tavu_tanitim_bitti';
/** "1" once the what's-new list of this version, or the intro, has opened. */
export const YENILIKLER_ANAHTAR = 'tavu_yenilikler_2.0';
/** Time of the first launch in ms; written by the launch counter. */
const ILK_ACILIS_ANAHTARI = 'tavu_ilk_acilis_at';

/** An intro that was cut off opens again when the app comes back this soon after the first launch. */
const TANITIM_PENCERESI_MS = 1_800_000;

/** Whether the intro opens by itself now. Rejects when the phone's storage fails. */
export async function tanitimGosterilmeli(now = Date.now()): Promise<boolean> {
  const kayit = await storage.getMany([TANITIM_ANAHTAR, TANITIM_BITTI_ANAHTAR, ILK_ACILIS_ANAHTARI]);
  if (!kayit[TANITIM_ANAHTAR]) return true;
  if (kayit[TANITIM_BITTI_ANAHTAR]) return false;
  const ilkAcilis = sayiOku(kayit[ILK_ACILIS_ANAHTARI]) ?? 0;
  return ilkAcilis > 0 && now - ilkAcilis < TANITIM_PENCERESI_MS;
}

let decision: Promise<boolean> | undefined;

/** The same, decided once for each run of the app: the start itself writes what the rule reads. */
export function introDueThisRun(): Promise<boolean> {
  decision ??= tanitimGosterilmeli();
  return decision;
}
