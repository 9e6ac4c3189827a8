import { type PlainRecord, readRecord } from '@/core/base/readers';
import { documents } from '@/platform/documents/documents';

/** Followers by jeweler id, as the server counted them. Read one with `takipciSayisi`. */
export type TakipciSayilari = PlainRecord;

/** A smaller count is not shown: it would speak against the shop. */
export const EN_AZ_TAKIPCI = 3;

/** Without `onError` a listener that fails gives no counts. */
export function takipciSayilariniDinle(
  onCounts: (sayilar: TakipciSayilari) => void,
  onError?: () => void,
): () => void {
  try {
    if (documents)
      return documents.listen(
        'app/takipci',
        (data) => onCounts(readRecord(data?.sayilar)),
        () => (onError ? onError() : onCounts({})),
      );
  } catch {
    // As good as having no cloud.
  }
  onError?.();
  return () => undefined;
}
