import { quietly, serialQueue } from '@/core/base/async';
import { storage } from '@/platform/storage';

const BEKLEME_MS = 200;

/**
 * Keeps the latest value of something under a storage key. It writes a moment later, when the screen has drawn the
 * value, once for a burst of changes, and never an older value over a newer one. A failed write is let go.
 */
export function cacheWriter<T>(anahtar: string) {
  const kuyruk = serialQueue();
  let bekleyen: { deger: T; zamanlayici: ReturnType<typeof setTimeout> } | null = null;
  const bitir = () => {
    if (!bekleyen) return;
    const { deger, zamanlayici } = bekleyen;
    clearTimeout(zamanlayici);
    bekleyen = null;
    quietly(kuyruk(() => storage.set(anahtar, JSON.stringify(deger))));
  };
  return {
    yaz(deger: T) {
      bekleyen = { deger, zamanlayici: bekleyen?.zamanlayici ?? setTimeout(bitir, BEKLEME_MS) };
    },
    /** Writes at once what still waits. */
    bitir,
  };
}
