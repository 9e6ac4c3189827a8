import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { TIMED_OUT, withTimeLimit } from '@/core/base/async';

/** Far longer than a phone needs to make a large photo smaller. */
const LIMIT_MS = 30_000;

/**
 * A photo that was chosen, and that the phone still makes ready after its library has closed. A save waits for it: sent at
 * once, it would go out without the photo.
 */
export function useComingPhoto(take: (uri: string) => void) {
  const [coming, setComing] = useState<Promise<string | null> | null>(null);
  const focused = useIsFocused();
  // An iPhone takes its library away for a screen that a push opens over this one, and never answers.
  useEffect(() => {
    if (!focused) setComing(null);
  }, [focused]);
  return {
    coming: coming !== null,
    async choose(pick: () => Promise<string | null>): Promise<void> {
      const photo = pick();
      // A double tap's second one ends at once.
      setComing((earlier) => earlier ?? photo);
      const uri = await photo;
      if (uri) take(uri);
      setComing((current) => (current === photo ? null : current));
    },
    /** The photo that the form didn't have yet when it was sent, if there is one. */
    async arrived(): Promise<string | null> {
      const uri = coming && (await withTimeLimit(coming, LIMIT_MS));
      if (uri !== TIMED_OUT) return uri;
      setComing(null);
      throw new Error('Fotoğraf hazırlanamadı. Yeniden seç.');
    },
  };
}

export type ComingPhoto = ReturnType<typeof useComingPhoto>;
