import { quietly, sleep, TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { oneShare } from '@/platform/one-share';
import { atRest } from '@/platform/screen/at-rest';
import { canShareFiles, shareFile, shareText } from '@/platform/share';

/** A picture that takes longer counts as failed: nothing could be shared any more while it is awaited. */
export const CAPTURE_LIMIT_MS = 15_000;

export interface ImageShare {
  /** Makes the picture and gives its address, most often by `captureView`. */
  capture(): Promise<string>;
  /** The title of the share sheet, where it has one. */
  title: string;
  /** The name that the receiver sees, with its ".png". */
  fileName?: string;
  /** Whether this may still be shared, by the latest state. It is asked again after each wait. */
  izinli?(): boolean;
  /** What is shared when the picture can't be; without a text nothing is. */
  metin?(): string | null | Promise<string | null>;
  /** The picture has been handed over: the place for `degerliEylem`. */
  paylasildi?(): unknown;
  /** Time for a sheet that has just been closed to be gone. Over one that still is closing, no share sheet opens. */
  delayMs?: number;
}

/** What went to the share sheet, or why nothing did. */
export type ShareResult =
  'image' | 'text' | 'busy' | 'no-sheet' | 'no-picture' | 'sheet-failed' | 'not-allowed';

/**
 * Shares a picture, or its text when the picture fails. Does nothing while another share is under way. Never fails, and a
 * share sheet that the user dismisses counts as a share.
 */
export async function shareImage(request: ImageShare): Promise<ShareResult> {
  return oneShare(async () => {
    try {
      const result = await sendPicture(request);
      if (result === 'image' || result === 'not-allowed') return result;
      return (await sendText(request)) ?? result;
    } catch {
      return 'sheet-failed';
    }
  });
}

async function sendPicture(request: ImageShare): Promise<ShareResult> {
  const { capture, title, fileName, izinli = always, paylasildi, delayMs } = request;
  if (delayMs) await sleep(delayMs);
  if (!izinli()) return 'not-allowed';
  if (!(await canShareFiles())) return 'no-sheet';
  const uri = await inTime(capture);
  await atRest();
  if (!izinli()) return 'not-allowed';
  if (!uri) return 'no-picture';
  try {
    await shareFile(uri, { type: 'image/png', title, name: fileName });
  } catch {
    return 'sheet-failed';
  }
  quietly(Promise.resolve().then(paylasildi));
  return 'image';
}

/** Null when there is no text to send. */
async function sendText({ metin, izinli = always }: ImageShare): Promise<ShareResult | null> {
  if (!izinli()) return 'not-allowed';
  const text = metin && (await inTime(metin));
  if (!text) return null;
  await atRest();
  if (!izinli()) return 'not-allowed';
  await shareText(text);
  return 'text';
}

const always = () => true;

/** Null for what fails or takes too long. */
async function inTime(make: () => string | null | Promise<string | null>): Promise<string | null> {
  try {
    const made = await withTimeLimit(Promise.resolve(make()), CAPTURE_LIMIT_MS);
    return made === TIMED_OUT ? null : made;
  } catch {
    return null;
  }
}
