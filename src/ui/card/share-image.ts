import { quietly, sleep, TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { canShareFiles, shareFile, shareText } from '@/platform/share';

/** A share is under way. One mark for the whole app, as a phone has one share sheet. */
export const paylasiliyor = createStore(false);

/** A picture that takes longer counts as failed: nothing could be shared any more while it is awaited. */
export const CEKIM_SINIRI_MS = 15_000;

export interface ImageShare {
  /** Makes the picture and gives its address, most often by `captureView`. */
  resim(): Promise<string>;
  /** The title of the share sheet, where it has one. */
  baslik: string;
  /** Whether this may still be shared, by the latest state. It is asked again after each wait. */
  izinli?(): boolean;
  /** What is shared when the picture can't be; without a text nothing is. */
  metin?(): string | null;
  /** The picture has been handed over: the place for `degerliEylem`. */
  paylasildi?(): unknown;
  /** Time for a sheet that has just been closed to be gone. Over one that still is closing, no share sheet opens. */
  onceBekle?: number;
}

/** What went to the share sheet; null when nothing did. */
export type ShareResult = 'resim' | 'metin' | null;

/**
 * Shares a picture, or its text when the picture fails. Does nothing while another share is under way. Never fails, and a
 * share sheet that the user dismisses counts as a share.
 */
export async function shareImage(istek: ImageShare): Promise<ShareResult> {
  if (paylasiliyor.get()) return null;
  paylasiliyor.set(true);
  try {
    return await paylas(istek);
  } catch {
    return null;
  } finally {
    paylasiliyor.set(false);
  }
}

async function paylas({ resim, baslik, izinli = () => true, metin, paylasildi, onceBekle }: ImageShare) {
  if (onceBekle) await sleep(onceBekle);
  if (!izinli()) return null;
  if (await canShareFiles()) {
    try {
      const adres = await withTimeLimit(resim(), CEKIM_SINIRI_MS);
      if (!izinli()) return null;
      if (adres !== TIMED_OUT) {
        await shareFile(adres, { type: 'image/png', title: baslik });
        quietly(Promise.resolve().then(paylasildi));
        return 'resim';
      }
    } catch {
      // The text goes in its place.
    }
  }
  const yazi = izinli() ? metin?.() : null;
  if (!yazi) return null;
  await shareText(yazi);
  return 'metin';
}
